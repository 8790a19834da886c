#include "tests/app/Languages.h"
#include "app/savegame/UIPanel_EmailLogin.h"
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
#include "ui/tutorial/UI_TutorDialog.h"

TEST_P(Languages, HaveRoomOnEveryPage)
{
    for (const auto& [page, name] : { std::pair { HVPageView::Shop, "shop" }, { HVPageView::Book, "book" },
             { HVPageView::Team, "team" }, { HVPageView::Events, "events" }, { HVPageView::Home, "home" } }) {
        HVPageView::SkipToPage(page);
        look(QString("page-") + name);
    }
    for (int turn = 1; turn <= 6; ++turn)
        look(QString("home-strip%1").arg(turn), 15); // it tells something else by then
    HVPageView::SkipToPage(HVPageView::Shop);
    run(1);
    does("touch UI_Shop_Offer/more");
    look("page-shop-more");
    HVPageView::SkipToPage(HVPageView::Home);
    run(1);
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
    for (const char* panel :
        { "UIPanel_ADGift", "UIPanel_ChangeDoubleEnergy", "UIPanel_DailyTask", "UIPanel_DressNpcPage",
            "UIPanel_FollowFaceBook", "UIPanel_InviteFriends", "UIPanel_NeedleTutor", "UIPanel_SignIn" })
        show(panel);
    for (const char* panel : { "UIPanel_AccountLogin", "UIPanel_ChangeName", "UIPanel_ChooseLanguage",
             "UIPanel_Evaluate", "UIPanel_Jigsaw", "UIPanel_LevelRewards", "UIPanel_Mail", "UIPanel_MoreGame",
             "UIPanel_RewardCode", "UIPanel_Setting", "UIPanel_StarRewards" })
        show(UIPanelDataBase(panel, UIShowLayer::TopPopup)); // over the counters
    for (const char* panel : { "UIPanel_DownloadFail", "UIPanel_ExitGame" })
        show(UIPanelDataBase(panel, UIShowLayer::Top));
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
