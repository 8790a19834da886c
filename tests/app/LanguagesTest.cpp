#include "app/savegame/UIPanel_EmailLogin.h"
#include "app/savegame/UI_NewFiling.h"
#include "app/start/UIPanel_Download.h"
#include "base/Localization.h"
#include "game/board/controller/MergeController.h"
#include "game/board/controller/UIPanelData_MergeItemSecondConfirm.h"
#include "game/board/controller/UIPanel_OpenCardPakageData.h"
#include "game/cards/album/UIPanel_CardTipData_Vorl.h"
#include "game/cards/album/UIPanel_CollectCardData_Vorl.h"
#include "game/cards/jokers/UIPanelData_ChooseNow_Vorl.h"
#include "game/cards/jokers/UIPanel_FixChooseData.h"
#include "game/cards/jokers/UIPanel_JokerCardChooseData.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/cards/prizes/UIPanel_CompleteCardGroupData.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/events/daily/UIPanelData_DungeonTask.h"
#include "game/events/daily/UI_Panel_Daily.h"
#include "game/events/signin/UIPanelData_DressNpcPreview.h"
#include "game/items/UIPanelData_ShowCollectCard.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/panels/NewContainerItemData.h"
#include "game/mainline/panels/lessons/UIPanelData_Tutorial.h"
#include "game/mainline/panels/orders/UIPanelData_RefreshOrder.h"
#include "game/mainline/panels/questions/UIPanelData_FixSell.h"
#include "game/mainline/screen/UI_TaskItem.h"
#include "game/menu/HVPageView.h"
#include "game/menu/book/BookSaveSystem.h"
#include "game/menu/book/MergeItemBookType.h"
#include "game/menu/book/UIPanelData_Collection.h"
#include "game/menu/panels/UIPanel_Suggest.h"
#include "game/menu/wallpapers/UIPanelData_CollectStoryView.h"
#include "game/shell/player/UIPanel_NewAvatarTips.h"
#include "game/shell/rewards/UIPanelData_GetjokerCard_Vorl.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shell/tips/UIPanelData_TopNoticeBar.h"
#include "game/shell/wallet/InternalShopData.h"
#include "game/shell/wallet/TopPopupData.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "tests/app/Tour.h"
#include "ui/tutorial/UI_TutorDialog.h"

// Each language in each of its screens: ./test languages, or for one alone ./test languages_de. Its pictures are in
// build/pictures/de. "long" is English with longer words; "tablet" and "notch" are English on other phones.
struct Languages : Tour, testing::WithParamInterface<Tour::Way> {
    Languages() : Tour(GetParam()) {}

    static UISystem& panels() { return UISystem::Instance(); }
    void openOnly(const char* panel)
    {
        panels().ShowUI(UIPanelDataBase(panel, UIShowLayer::Popup));
        run(2);
    }
};

TEST_P(Languages, HaveRoomOnEveryPage)
{
    for (const auto& [page, name] : { std::pair { HVPageView::Shop, "shop" }, { HVPageView::Book, "book" },
             { HVPageView::Team, "team" }, { HVPageView::Events, "events" }, { HVPageView::Home, "home" } }) {
        HVPageView::SkipToPage(page);
        look(QString("page-") + name);
    }
    expectRoomForEach({ "Obj/Banner/Text6", "Obj/Banner/Order", "Obj/Banner/Suitcase", "Obj/Banner/Text1",
        "Obj/Banner/Text3", "Obj/Banner/Text4", "Obj/Banner/Text5", "Obj/Chain/WatchVideo_Ready" });
    for (const auto* item : MergeItemDefinition::All())
        if (item->NeedJoinCollection) {
            BookSaveSystem::Instance().TryNewDiscoveryItem(item->PrefabName);
            BookSaveSystem::Instance().OpenGift(item->PrefabName, stage().center());
        }
    run(3);
    for (const auto& shelf : MergeItemBookType::All())
        for (const auto& volume : shelf.groups)
            show(UIPanelData_Collection(volume.id), '-' + volume.id);
    HVPageView::SkipToPage(HVPageView::Book);
    run(1);
    does("touch UI_MainMenu/sections/tab1");
    look("page-book-stories");
    for (const auto& chapter : ChapterData::All())
        show(UIPanelData_CollectStoryView(chapter.picture), '-' + chapter.picture);
}

TEST_P(Languages, HaveRoomInEveryPanel)
{
    for (const char* panel : { "UIPanel_AccountLogin", "UIPanel_ADGift", "UIPanel_ChangeDoubleEnergy",
             "UIPanel_ChangeName", "UIPanel_ChooseLanguage", "UIPanel_DailyTask", "UIPanel_DownloadFail",
             "UIPanel_DressNpcPage", "UIPanel_Evaluate", "UIPanel_ExitGame", "UIPanel_FollowFaceBook",
             "UIPanel_InviteFriends", "UIPanel_Jigsaw", "UIPanel_LevelRewards", "UIPanel_Mail", "UIPanel_MoreGame",
             "UIPanel_NeedleTutor", "UIPanel_RewardCode", "UIPanel_Setting", "UIPanel_SignIn", "UIPanel_StarRewards" })
        show(panel);
    const auto& item = *MergeItemDefinition::Find("Blender_9");
    show(TopPopupData());
    show(InternalShopData());
    show(NewContainerItemData("Lamp_7"));
    show(UIPanelData_DressNpcPreview("Rozez_1"));
    show(UIPanelData_Download(30'000'000, "preload", {}, {}));
    show(UIPanelData_EmailLogin());
    show(UIPanelData_FixSell(item.PrefabName, true, {}), "-wanted");
    show(UIPanelData_FixSell(item.PrefabName, false, {}), "-rare");
    show(UIPanelData_MergeItemSecondConfirm(SecondConfirmType::MagicWand, item, {}), "-wand");
    show(UIPanelData_MergeItemSecondConfirm(SecondConfirmType::UniversalPrefb, item, {}), "-mask");
    show(UIPanelData_NewAvatarTips("Avatar_BP1"));
    show(UIPanelData_NewFiling());
    show(UIPanelData_PreviewSkin(MergeLevelType::none));
    show(UIPanelData_RefreshOrder({}));
    show(UIPanelData_Suggest(3));
    show(UIPanelData_Tutorial(TutorialType::merge), "-merge");
    show(UIPanelData_Tutorial(TutorialType::store), "-store");
    for (const auto notice : { TopNoticeType::CompleteDailyTask, TopNoticeType::PlayerLevelRewardReady,
             TopNoticeType::StarRewardReady, TopNoticeType::LevelRewardReady })
        show(UIPanelData_TopNoticeBar(notice), QString::number(int(notice)));

    auto* guide = open<UI_TutorDialog>("UI_TutorDialog");
    const Json texts = Json::parse(catalogue().read("texts/en.json"));
    for (const auto& [key, text] : texts.object())
        if (key.starts_with("Lesson/")) {
            guide->Say(QString::fromStdString(key));
            run(.3);
            expectRoomFor(guide->dialogText->text(), "a lesson");
        }
}

TEST_P(Languages, HaveRoomInEveryOffer)
{
    for (const char* panel :
        { "UIPanel_CheckPointGrowthFund", "UIPanel_CombinatieGift", "UIPanel_CycleGift", "UIPanel_CycleGift3",
            "UIPanel_CycleGift4", "UIPanel_DailyGift", "UIPanel_LevelGrowthFund", "UIPanel_MonthCard",
            "UIPanel_NewComerGift", "UIPanel_OneAddOneGift", "UIPanel_SavingPot", "UIPanel_SavingPot_tutor" })
        show(panel);
    auto& packages = GiftPackageManager::Instance();
    for (const auto& package : GiftPackageDefinition::All())
        if (package.Unlock) {
            packages.SetSaveDataFromFirestore(Json::Object {
                { "indexList", QString("[%1]").arg(package.GiftId) }, { "endTime", "3/2/2026 9:00:00 AM +00:00" } });
            packages.OpenGiftPackageView(false);
            look(QString("package-%1").arg(package.GiftId));
            close();
        }
}

TEST_P(Languages, HaveRoomInTheAlbum)
{
    openOnly("UIPanel_CollectCardGuide");
    for (int page = 1; page <= 6; ++page) {
        look(QString("album-guide%1").arg(page));
        if (page < 6)
            does("touch UIPanel_CollectCardGuide/next");
    }
    close();
    auto& album = CollectCardSystem::Instance();
    album.AddCardByNameAndCount("Season1_Town_1", 120);
    for (const char* joker : { "Joker_Card", "Joker_GoldenCard" }) {
        album.AddCardByNameAndCount(joker, 1);
        show(UIPanelData_GetjokerCard_Vorl(joker), joker);
        show(UIPanel_JokerCardChooseData(joker), joker);
    }
    show(UIPanelData_ChooseNow_Vorl());
    show(UIPanel_CardTipData_Vorl("Season1_Town_1"));
    show(UIPanel_FixChooseData(false, "Season1_Wild_1", false));
    show(UIPanel_OpenCardPakageData("Season_Pack3", [] { return true; }));
    show("UIPanel_CardGroup");
    show("UIPanel_CardShop");
    for (const auto* group : album.Groups()) {
        for (const auto* card : group->cardList) {
            album.AddCardByNameAndCount(card->cardName, 1);
            panels().ShowUI(UIPanel_CardTipData_Vorl(card->cardName));
            run(1);
            expectRoomFor({}, "the postcard " + card->cardName);
            close();
        }
        show(UIPanel_CollectCardData_Vorl(group->groupName), '-' + group->groupName);
        show(UIPanel_CompleteCardGroupData(group->groupName));
        album.ClaimGroupReward(group->groupName, {});
    }
    show("UIPanel_CompleteTotal");
}

TEST_P(Languages, HaveRoomAtTheFair)
{
    const auto today = DailyActiveSystem::Instance().Daily_Type();
    show(UIPanelData_DungeonTask(today));
    panels().ShowUI(UIPanelData_Daily(DailyOpenType::NORMAL));
    run(2);
    auto* panel = panels().TryGetUI<UI_Panel_Daily>("UI_Panel_Daily");
    ASSERT_TRUE(panel);
    for (int day = int(MergeLevelType::daily1); day <= int(MergeLevelType::daily8); ++day)
        if (const auto type = MergeLevelType(day); DailyDefinition::Find(type)) {
            panel->text_title->SetText(DailyDefinition::TitleOf(type));
            panel->speech->SetText(Localization::Translate("Obj/Host/" + GetName(type)));
            look("day-" + GetName(type), .1);
        }
}

TEST_P(Languages, HaveRoomOnTheBoard)
{
    does("open mainLine");
    ASSERT_TRUE(waitFor(isPlaying));
    run(3);
    look("board");
    const auto& items = MergeItemDefinition::All();
    for (const auto* item : items)
        if (item->IsForBoards()) {
            const auto one = MergeItemData::Create(item->PrefabName);
            MergeMapData::Open()->ChangeItemData({ 4, 3 }, one);
            MergeController::CurrentController()->SetCurrentSelectData(one);
            expectRoomFor({}, "below the board");
        }
    look("board-item");

    auto* card = findItem<UI_TaskItem>(stage().canvas, "UI_TaskItem");
    ASSERT_TRUE(card);
    for (int level = 1; const auto* orders = TaskLevelData::Find(level); ++level)
        for (const QString& id : orders->taskIdList) {
            card->speech->Say(Localization::Translate(TaskGoalsDefinition::Find(id)->Text), 5);
            run(.3);
            expectRoomFor(card->speech->t_Speech->text(), "an order on the board");
        }
    look("board-order", 0);
    openOnly("UIPanel_Store");
    look("storage");
    does("touch UIPanel_Store/tabs/tab1");
    look("storage-tools");
    close();
    for (int level = 1; TaskLevelData::Find(level); ++level) {
        does(QString("level %1").arg(level));
        show("UIPanel_Task");
    }
    for (const auto* item : items)
        if (item->IsForBoards()) {
            ShowItemTip(*item);
            run(.5);
            expectRoomFor({}, "the tip of " + item->PrefabName);
            panels().HideAllUI();
            run(.5);
        }
}

static QList<Tour::Way> ways()
{
    QList<Tour::Way> all { { "long", "long" }, { "tablet", "en", { 768, 1024 } },
        { "notch", "en", { 540, 1200 }, 40 } };
    for (const auto& [name, code] : Localization::Languages())
        if (Localization::HasTexts(code))
            all << Tour::Way { QString(code).replace('-', '_'), code };
    return all;
}
INSTANTIATE_TEST_SUITE_P(
    , Languages, testing::ValuesIn(ways()), [](const auto& info) { return info.param.name.toStdString(); });
