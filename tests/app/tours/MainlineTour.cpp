/*
 * Checks the main board and the panels around it. Rather than take a picture of each item, order
 * or lesson, the first test puts them one after another into the same place, has the room checked
 * each time, and takes a picture now and then. The second test opens the panels by request and
 * lets one open dialog say every lesson. Both depend on the state they build up: an open board, a
 * card, a dialog.
 */
#include "base/Localization.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIPanelData_MergeItemSecondConfirm.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/panels/NewContainerItemData.h"
#include "game/mainline/panels/lessons/UIPanelData_Tutorial.h"
#include "game/mainline/panels/orders/UIPanelData_RefreshOrder.h"
#include "game/mainline/panels/questions/UIPanelData_FixSell.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "game/seasons/orders/UI_SpecialTaskItem.h"
#include "game/shell/panels/UIPanelData_TopNoticeBar.h"
#include "game/shell/tips/ItemTips.h"
#include "tests/app/tours/Languages.h"
#include "ui/tutorial/UI_TutorDialog.h"

TEST_P(Languages, HaveRoomOnTheBoard)
{
    does("open mainLine");
    // All that follows reads the open board, so the test stops here if it doesn't come.
    ASSERT_TRUE(waitFor(isPlaying));
    run(3);
    look("board");
    const auto& items = MergeItemDefinition::All();
    for (const auto* item : items)
        if (item->IsForBoards()) {
            const auto one = MergeItemData::Create(item->PrefabName);
            // Each item takes the place of the one before in the same cell, so the board never
            // fills up. The selection must follow, as the text below the board is about the
            // selected item.
            MergeMapData::Open()->ChangeItemData({ 4, 3 }, one);
            MergeController::CurrentController()->SetCurrentSelectData(one);
            expectRoomFor({}, "below the board");
        }
    look("board-item");

    // One card on the screen says the orders of all levels, so these needn't be played. Without a
    // card there is nothing to speak, and the pointer would be null.
    auto* card = findItem<UI_TaskItem>(stage().canvas, "UI_TaskItem");
    ASSERT_TRUE(card);
    // Levels count up from 1 until Find gives null, so a gap in the numbers would end the loop
    // early.
    for (int level = 1; const auto* orders = TaskLevelData::Find(level); ++level)
        for (const QString& id : orders->taskIdList) {
            card->speech->Say(Localization::Translate(TaskGoalsDefinition::Find(id)->Text), 5);
            run(.3);
            // The text is read back from the bubble, so the check is about the words that are
            // really shown, not about the key.
            expectRoomFor(card->speech->t_Speech->text(), "an order on the board");
        }
    look("board-order", 0);
    auto* collector = findItem<UI_SpecialTaskItem>(stage().canvas, "UI_SpecialTaskItem");
    ASSERT_TRUE(collector);
    // Makes the keys Obj/Collector/Thanks1 to Thanks4; a fifth text would need a higher limit
    // here.
    for (int thanks = 1; thanks <= 4; ++thanks) {
        collector->speech->Say(Localization::Translate(QString("Obj/Collector/Thanks%1").arg(thanks)), 5);
        run(.3);
        expectRoomFor(collector->speech->t_Speech->text(), "a collector's thanks");
    }
    openOnly("UIPanel_Store");
    look("storage");
    does("touch UIPanel_Store/tabs/tab1");
    look("storage-tools");
    close();
    // The panel is opened anew at each level, after the level is set, so it can show what belongs
    // to that level.
    for (int level = 1; TaskLevelData::Find(level); ++level) {
        does(QString("level %1").arg(level));
        show("UIPanel_Task");
    }
    // The kinds of tip that have a picture already. The room is checked for every item, but only
    // the first item of each kind is pictured: if ten items share a kind, that is ten checks and
    // one picture.
    QSet<int> kinds;
    for (const auto* item : items)
        if (item->IsForBoards()) {
            ShowItemTip(*item);
            run(.5);
            expectRoomFor({}, "the tip of " + item->PrefabName);
            if (const int kind = int(item->WindowType); !kinds.contains(kind)) {
                kinds << kind;
                look("tip-" + item->PrefabName);
            }
            // Without this the tips would pile up, and the next check would meet the old one as
            // well.
            panels().HideAllUI();
            run(.5);
        }
}

TEST_P(Languages, HaveRoomAroundTheBoard)
{
    show("UIPanel_NeedleTutor");
    show("UIPanel_CompleteLevel");
    for (const char* panel : { "UIPanel_Jigsaw", "UIPanel_LevelRewards", "UIPanel_StarRewards" })
        show(UIPanelDataBase(panel, UIShowLayer::TopPopup)); // these cover the counters at the top
    const auto& item = *MergeItemDefinition::Find("Blender_9");
    show(NewContainerItemData("Lamp_7"));
    show(UIPanelData_FixSell(item.PrefabName, true, {}), "-wanted");
    show(UIPanelData_FixSell(item.PrefabName, false, {}), "-rare");
    show(UIPanelData_MergeItemSecondConfirm(SecondConfirmType::MagicWand, item, {}), "-wand");
    show(UIPanelData_MergeItemSecondConfirm(SecondConfirmType::UniversalPrefb, item, {}), "-mask");
    show(UIPanelData_RefreshOrder([] { return true; }, [] {}));
    show(UIPanelData_Tutorial(TutorialType::merge), "-merge");
    show(UIPanelData_Tutorial(TutorialType::store), "-store");
    // The four notices share one panel, so the notice's number is added to tell their pictures
    // apart.
    for (const auto notice : { TopNoticeType::CompleteDailyTask, TopNoticeType::PlayerLevelRewardReady,
             TopNoticeType::StarRewardReady, TopNoticeType::LevelRewardReady })
        show(UIPanelData_TopNoticeBar(notice), QString::number(int(notice)));

    auto* guide = open<UI_TutorDialog>("UI_TutorDialog");
    // The keys are taken from the English texts whatever the language of the tour is, so the same
    // lessons are said in each. The dialog gets the key, and what it then shows is measured.
    const Json texts = Json::parse(catalogue().read("texts/en.json"));
    for (const auto& [key, text] : texts.object())
        if (key.starts_with("Lesson/")) {
            guide->Say(QString::fromStdString(key));
            run(.3);
            expectRoomFor(guide->dialogText->text(), "a lesson");
        }
}
