// The panel of the level, where orders are served and the level ends, and what follows.
#include "base/PlayGameTimeManager.h"
#include "game/mainline/panels/orders/Item_Task.h"
#include "game/mainline/panels/orders/UIPanel_Task.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiBar.h"

struct LevelPanelTest : MainlineTest {
    LevelPanelTest() { TopResourceManager::Make(); }
    void open()
    {
        panels.ShowUI(UIPanelDataBase("UIPanel_Task", UIShowLayer::Popup));
        run(1.2); // a panel that opens by itself takes no touches at first
        panel = panels.TryGetUI<UIPanel_Task>("UIPanel_Task");
        ASSERT_TRUE(panel);
    }
    QList<Item_Task*> rows() const // from top to foot
    {
        QList<Item_Task*> found;
        for (auto* child : panel->itemGrid->column->childItems())
            if (auto* row = qobject_cast<Item_Task*>(child))
                found << row;
        std::sort(found.begin(), found.end(), [](auto* a, auto* b) { return a->y() < b->y(); });
        return found;
    }
    static void serveAll(int level)
    {
        line().SetSaveDataFromFirestore(
            Json::Object { { "level", level }, { "finalTask", QString("%1_final").arg(level) }, { "idList", "[]" } });
    }

    UISystem& panels = UISystem::Instance();
    QPointer<UIPanel_Task> panel;
};

TEST_F(LevelPanelTest, OrdersAreServedFromTheList)
{
    emptyBoard();
    const QString last = line().leftTaskIdList().last();
    bring(last);
    open();
    picture("level"); // lays out the rows
    run(.1);          // the lesson's light follows them
    ASSERT_EQ(rows().size(), 4);
    EXPECT_EQ(rows().first()->taskId(), last) << "what can be served comes first";

    const int coins = Currencies::Instance().Coins();
    const QPointF serve = centerOf(rows().first()->btn_Complete);
    click(serve);
    click(serve);
    EXPECT_EQ(line().YellowStarNum(), 1);
    EXPECT_GT(Currencies::Instance().Coins(), coins);
    run(.5);
    picture("level-served");
    run(2);
    EXPECT_EQ(rows().size(), 3);
    EXPECT_EQ(panel->slider->text(), "1/4");
}

TEST_F(LevelPanelTest, QuickHandsServeEachOrderAsItGetsThere)
{
    emptyBoard();
    for (const auto& id : line().leftTaskIdList())
        bring(id);
    open();
    picture(); // lays out the rows
    ASSERT_EQ(rows().size(), 4);
    const QPointF serve = centerOf(rows().first()->btn_Complete);
    int tenths = 0;
    for (int served = 0; served < 4 && tenths < 30; ++tenths) {
        click(serve);
        if (line().YellowStarNum() > served) {
            ++served;
            EXPECT_LT(rows().first()->y(), 1) << "it was still on its way";
        }
        for (int i = 0; i < 2; ++i, picture())
            run(.05);
    }
    EXPECT_LT(tenths, 25);
    EXPECT_EQ(line().YellowStarNum(), 4);
}

TEST_F(LevelPanelTest, FromTheLastOrderToTheChaptersPicture)
{
    BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
    run(2);
    while (line().leftTaskIdList().size() > 1) {
        emptyBoard();
        bring(line().leftTaskIdList().first());
        line().CompleteTask(line().leftTaskIdList().first());
    }
    emptyBoard();
    bring(line().leftTaskIdList().first());
    open();
    EXPECT_FALSE(panel->completeBtn->isVisible());
    click(rows().first()->btn_Complete);
    run(3);
    picture("level-done");
    ASSERT_TRUE(panel->completeBtn->isVisible());
    const QPointF end = centerOf(panel->completeBtn);
    click(end);
    click(end);
    EXPECT_EQ(line().curLevelIndex(), 2);
    run(2);
    EXPECT_FALSE(panel);
    picture("level-reward");
    const QPointF home = centerOf(panels.TryGetUI<UIPanel_Merge>("UIPanel_Merge")->btn_Close);
    click(findItem(stage().canvas, "collect"));
    while (panels.TryGetUI("UIPanel_Merge")) { // quick taps don't lead out of the board
        run(.1);
        click(home);
    }
    run(1);
    EXPECT_TRUE(panels.IsFirstUI("UIPanel_Jigsaw"));
    EXPECT_FALSE(panels.TryGetUI("UI_MainMenu"));
}

// While the prizes still fly, every button answers.
TEST_F(LevelPanelTest, BetweenPrizesAndPictureNothingIsDead)
{
    for (const bool toStorage : { false, true }) {
        serveAll(4);
        BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
        run(2);
        open();
        click(panel->completeBtn);
        run(2);
        click(findItem(stage().canvas, "collect"));
        run(.9);
        const auto* board = panels.TryGetUI<UIPanel_Merge>("UIPanel_Merge");
        click(toStorage ? board->btn_OpenStore : board->btn_Close);
        run(.2);
        if (toStorage) {
            run(3);
            EXPECT_TRUE(panels.IsFirstUI("UIPanel_Store"));
            panels.HideUI("UIPanel_Store");
            run(.5);
        }
        EXPECT_TRUE(panels.TryGetUIOnlyOpen("UIPanel_Jigsaw")) << toStorage;
        run(3);
        EXPECT_EQ(panels.TryGetUIList({ "UIPanel_Jigsaw", "UIPanel_Merge" }).size(), 1);
        panels.HideUI("UIPanel_Jigsaw");
        run(1);
        EXPECT_FALSE(panels.HasUI());
    }
}

TEST_F(LevelPanelTest, AnAdvertDoublesTheRewardAndAFailedOneLosesNothing)
{
    serveAll(4);
    const int gems = Currencies::Instance().Gems(), prize = gemsIn(TaskGoalsDefinition::Find("4_final")->GetMyReward());
    open();
    picture("level-choice");
    for (const char* ending : { "cancel", "fail" }) {
        adverts(ending);
        click(panel->doubleCompleteBtn);
        click(panel->completeBtn);
        run(10);
        EXPECT_EQ(line().curLevelIndex(), 4) << ending;
    }
    adverts("succeed");
    click(panel->doubleCompleteBtn);
    run(10);
    picture("level-doubled");
    EXPECT_EQ(line().curLevelIndex(), 5);
    EXPECT_FALSE(panel);
    click(findItem(stage().canvas, "collect"));
    run(4);
    EXPECT_EQ(Currencies::Instance().Gems(), gems + 2 * prize);
}

// The panel is closed and opened again before the phone tells that the advert was watched.
TEST_F(LevelPanelTest, AWatchedAdvertPaysWhateverHappensToThePanelMeanwhile)
{
    for (const bool endsMeanwhile : { false, true }) {
        serveAll(4);
        const int gems = Currencies::Instance().Gems();
        const int prize = gemsIn(TaskGoalsDefinition::Find("4_final")->GetMyReward());
        phone().settings.Set("advertSeconds", 5);
        adverts("succeed");
        open();
        click(panel->doubleCompleteBtn);
        panels.HideUI("UIPanel_Task");
        run(1);
        open();
        if (endsMeanwhile)
            click(panel->completeBtn);
        run(10);
        EXPECT_FALSE(panel);
        for (int popups = 0; popups < 2; ++popups) {
            if (auto* collect = findItem(stage().canvas, "collect"))
                click(collect);
            run(5);
            panels.HideUI("UIPanel_Jigsaw");
            run(3);
        }
        EXPECT_EQ(line().curLevelIndex(), 5);
        EXPECT_EQ(Currencies::Instance().Gems(), gems + 2 * prize) << endsMeanwhile;
        EXPECT_FALSE(panels.HasUI());
    }
}

TEST_F(LevelPanelTest, TheFirstDayPushesNoAdvertAndLaterOnesMoveNothingForIt)
{
    serveAll(4);
    open();
    picture();
    ASSERT_TRUE(panel->doubleCompleteBtn->isVisible());
    const QPointF end = centerOf(panel->completeBtn);
    panels.HideUI("UIPanel_Task");
    run(1);
    PlayGameTimeManager::Instance().SetFirstGame();
    open();
    picture("level-first-day");
    EXPECT_FALSE(panel->doubleCompleteBtn->isVisible());
    EXPECT_EQ(centerOf(panel->completeBtn), end);
    click(panel->completeBtn);
    EXPECT_EQ(line().curLevelIndex(), 5);
}

TEST_F(LevelPanelTest, ACheerLeadsToTheChaptersPicture)
{
    serveAll(4);
    panels.ShowUI(UIPanelDataBase("UIPanel_CompleteLevel", UIShowLayer::Popup));
    run(2);
    picture("level-cheer");
    EXPECT_FALSE(panels.TryGetUI("UIPanel_Jigsaw"));
    run(3);
    EXPECT_TRUE(panels.IsFirstUI("UIPanel_Jigsaw"));
    EXPECT_FALSE(panels.TryGetUI("UIPanel_CompleteLevel"));
}
