// What the home page tells, and the adverts around it.
#include "app/start/ActivitySystemOpenConfig.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/menu/UIPanel_TopBanner.h"
#include "game/menu/UI_MainMenu.h"
#include "game/shell/player/PlayerData.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/passes/CardManager.h"
#include "game/shop/purchase/Billing.h"
#include "sdk/cloud/activity/ActivitySystem.h"
#include "sdk/core/run/EventManager.h"
#include "sdk/core/time/TimerSystem.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UIPanelData_MainMenu.h"
#include "ui/panels/UIPanel_TransitionAnimation.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"
#include "ui/widgets/layout/ScreenInsets.h"

struct TopBanner : WithoutPass {
    TopBanner()
    {
        for (const char* lesson :
            { "ShowPaper", "SettingChangePosTip", "YurnLevelChest1", "YurnStarChest1", "YurnTask" })
            UI_TutorManager::SetKnown(lesson);
        phone().settings.Set("advert", "succeed");
    }
    void openMenu()
    {
        panels.ShowUI(UIPanelData_MainMenu());
        run(2);
        strip = findItem<UIPanel_TopBanner>(stage().canvas, "banner");
    }
    void remote(const Json& values) { phone().settings.Set("remoteConfig", values); }
    void closePanel(const char* name)
    {
        panels.HideUI(name);
        run(1);
    }
    QString words() const
    {
        const auto* shown = strip->item->t_Desc->isVisible() ? strip->item->t_Desc.get() : strip->item->t_Chapter.get();
        return shown->text();
    }
    bool hears(const QString& wanted) // whether the strip says this in one of its next turns
    {
        for (int seconds = 0; words() != wanted && seconds < 60; ++seconds)
            run(1);
        return words() == wanted;
    }
    static bool hasAdvert() { return findItem(stage().canvas, "UIPanel_PhoneBanner"); }
    int lastBanner() const // the place of the banner that the phone was last told to show; 0: none
    {
        const QByteArray all = reports(), kind = R"("kind":"banner","values":)";
        const auto at = all.lastIndexOf(kind);
        return at < 0 ? 0 : all.mid(at + kind.size(), 1).toInt();
    }

    UISystem& panels = UISystem::Instance();
    QPointer<UIPanel_TopBanner> strip;
};

TEST_F(TopBanner, TheChapterAlwaysHasItsTurn)
{
    openMenu();
    EXPECT_EQ(words(), "Chapter 1 · Home at Last");
    EXPECT_EQ(strip->item->progress->text(), "0/25");
    picture("strip-chapter");

    put({ 1, 1 }, "Desserts_3");
    run(20);
    EXPECT_EQ(words(), "Chapter 1 · Home at Last") << "half an order can't be served";
    bring("1_2");
    for (int turns = 0; turns < 2; ++turns) {
        EXPECT_TRUE(hears("Is that for me? It looks ready!"));
        EXPECT_TRUE(hears("Chapter 1 · Home at Last"));
    }
    ASSERT_TRUE(hears("Is that for me? It looks ready!"));
    run(1);
    picture("strip-order");
    click(strip->item);
    run(1);
    EXPECT_TRUE(panels.TryGetUI("UIPanel_Task"));

    ASSERT_TRUE(line().CompleteTask("1_2"));
    run(1);
    EXPECT_EQ(words(), "Chapter 1 · Home at Last");
    EXPECT_FLOAT_EQ(strip->item->progress->value(), 5 / 25. / 4) << "on the way to the next five pieces";
}

TEST_F(TopBanner, TheChaptersBarRunsOnWhereItIsSeen)
{
    bring("1_2");
    openMenu();
    BoardEntry::ShowMergePanelByLevelType(MergeLevelType::mainLine);
    run(4);
    ASSERT_TRUE(line().CompleteTask("1_2"));
    click(panels.TryGetUI<UIPanel_Merge>("UIPanel_Merge")->btn_Close);
    do
        run(.01);
    while (panels.HasUIInShow() || panels.Curtain()->isVisible());
    EXPECT_EQ(words(), "Chapter 1 · Home at Last");
    const auto* bar = strip->item->progress.get();
    EXPECT_LT(bar->shown(), .01);
    EXPECT_EQ(strip->item->face->opacity(), 1);
    run(1);
    EXPECT_FLOAT_EQ(bar->shown(), 5 / 25. / 4);
}

TEST_F(TopBanner, LeadsToTheEndOfTheLevelAndHomeAgain)
{
    for (const QString& order : QStringList(line().leftTaskIdList())) {
        bring(order);
        ASSERT_TRUE(line().CompleteTask(order));
    }
    openMenu();
    click(strip->item);
    run(2);
    for (const auto& [panel, button, seconds] : { std::tuple { "UIPanel_Task", "end", 2 },
             { "UIPanel_ShowRewards", "collect", 12 }, { "UIPanel_Jigsaw", "continue", 3 } }) {
        ASSERT_TRUE(panels.IsFirstUI(panel)) << panel;
        click(findItem(panels.TryGetUI(panel), button));
        run(seconds);
    }
    EXPECT_TRUE(panels.IsOnlyShowMainMenuUI());
    EXPECT_EQ(findItem<UiButton>(stage().canvas, "start")->sub(), "Level 2");
}

TEST_F(TopBanner, TurnsThroughItsNewsAndTakesNoTapMeantForTheLastOne)
{
    bring("1_2");
    line().SetSaveDataFromFirestore(Json::Object { { "starNum", 50 } });
    openMenu();
    const QString first = "Is that for me? It looks ready!";
    ASSERT_TRUE(hears(first));
    int seconds = 0;
    for (; words() == first && seconds < 30; ++seconds)
        run(1);
    EXPECT_NEAR(seconds, 15, 2);
    EXPECT_EQ(words(), "Your stars have filled a chest.");
    strip->item->TurnTo({ .picture = "2b50", .words = "?", .go = "!", .open = [] { FAIL() << "nobody has read it"; } });
    run(.3);
    click(strip->item);
    run(1);
    EXPECT_FALSE(panels.HasUIInShow());
}

TEST_F(TopBanner, WhoComesHomeSeesTheChapterThenHearsNewsBeforeOtherGames)
{
    const Json tram = Json::Object { { "android", "a.b" }, { "name", "Otters on Trams" }, { "icon", "1f68b" } };
    remote(Json::Object { { "activity_cross_promotion", Json::Object { { "app_info", Json::Array { tram } } } } });
    Quelto::Activity::ActivitySystem::Instance().InitSystemAsync(ActivitySystemOpenConfig());
    run(.1);
    line().SetSaveDataFromFirestore(Json::Object { { "starNum", 50 } });
    openMenu();
    EXPECT_EQ(words(), "Chapter 1 · Home at Last");
    run(15);
    EXPECT_EQ(words(), "Your stars have filled a chest.");
    run(15);
    EXPECT_EQ(words(), "Also by us: Otters on Trams");
    closePanel("UI_MainMenu");
    openMenu();
    EXPECT_EQ(words(), "Chapter 1 · Home at Last");
}

TEST_F(TopBanner, TellsWhoHasATicketThatTheFerryIsIn)
{
    Quelto::TimerSystem::TryExcuteWithServerUtc({}, {});
    run(.1);
    auto& ticket = MonthCardManager::Instance();
    ticket.AddCard();
    openMenu();
    EXPECT_TRUE(hears("The ferry is in"));
    ticket.ReceiveToday({});
    run(2);
    EXPECT_EQ(words(), "Chapter 1 · Home at Last");
}

TEST_F(TopBanner, TakesNoTapForAChestThatWasOpenedInFrontOfIt)
{
    line().SetSaveDataFromFirestore(Json::Object { { "starNum", 50 } });
    openMenu();
    ASSERT_TRUE(hears("Your stars have filled a chest."));
    run(1);
    const auto cover = [](bool on) { Quelto::EventManager::ExecuteEvent("dressupanimsetfreezeevent", on); };
    cover(true);
    while (line().OpenStarChest())
        continue;
    cover(false);
    EXPECT_FALSE(strip->item->isEnabled());
    run(1);
    EXPECT_EQ(words(), "Chapter 1 · Home at Last");
}

TEST_F(TopBanner, ThePhonesAdvertTakesTurnsWithTheChapterAndLeavesPopupsAlone)
{
    remote(Json::Object { { "strategy_banner_level", 1 }, { "strategy_banner", 45 } });
    openMenu();
    EXPECT_EQ(lastBanner(), 0);
    run(15);
    EXPECT_EQ(lastBanner(), 3);
    panels.ShowUI(UIPanelDataBase("UIPanel_Task", UIShowLayer::Popup));
    run(1);
    EXPECT_EQ(lastBanner(), 0);
    closePanel("UIPanel_Task");
    EXPECT_EQ(lastBanner(), 3);
    panels.TransitionAnimationDown();
    run(.1);
    EXPECT_EQ(lastBanner(), 0) << "the awning comes down over it";
    panels.TransitionAnimationUp();
    run(1);
    EXPECT_EQ(lastBanner(), 3);
    HVPageView::SkipToPage(HVPageView::Book);
    run(1);
    EXPECT_EQ(lastBanner(), 0);
    HVPageView::SkipToPage(HVPageView::Home);
    run(1);
    EXPECT_EQ(lastBanner(), 0) << "the chapter comes first";
    run(15);
    EXPECT_EQ(lastBanner(), 3);
    run(43);
    EXPECT_EQ(lastBanner(), 3);
    run(5);
    EXPECT_EQ(lastBanner(), 0);
    run(15);
    EXPECT_EQ(lastBanner(), 3);
    closePanel("UI_MainMenu");
    EXPECT_EQ(lastBanner(), 0);
}

TEST_F(TopBanner, AnAdvertAtTheFootHasRoomOfItsOwnUntilThePlayerHasPaid)
{
    const auto room = [] { return ScreenInsets::Instance().BottomAdaptY_(); };
    const auto comeBack = [&] {
        closePanel("UI_MainMenu");
        EXPECT_EQ(lastBanner(), 0);
        EXPECT_EQ(room(), 0) << "the board has no room to spare";
        openMenu();
    };
    remote(Json::Object { { "BannerAD", R"({"isOpen": 2, "openLV": 1})" }, { "strategy_banner_level", 1 } });
    phone().settings.Set("advert", "none");
    openMenu();
    EXPECT_EQ(room(), 0) << "the phone has no advert: no empty band";

    phone().settings.Set("advert", "succeed");
    run(2);
    EXPECT_EQ(room(), 0) << "nothing moves under a finger";
    comeBack();
    EXPECT_EQ(lastBanner(), 4);
    EXPECT_GT(room(), 0);
    const auto* start = findItem(stage().canvas, "start");
    EXPECT_LT(centerOf(start).y(), 1810 - room() + 1);
    run(40);
    EXPECT_EQ(lastBanner(), 4) << "the strip above leaves it alone";

    phone().settings.Set("advert", "none");
    closePanel("UI_MainMenu");
    openMenu();
    run(16);
    phone().settings.Set("advert", "succeed");
    panels.ShowUI(UIPanelDataBase("UIPanel_Task", UIShowLayer::Popup));
    run(1);
    closePanel("UIPanel_Task");
    run(2);
    EXPECT_EQ(lastBanner(), 4) << "the strip's turn has ended";

    PlayerData::Instance().Pay_Totals = .99f;
    panels.ShowUI(UIPanelDataBase("UIPanel_Task", UIShowLayer::Popup)); // any popup, like the thanks for a purchase
    run(1);
    closePanel("UIPanel_Task");
    EXPECT_EQ(lastBanner(), 0);
    EXPECT_EQ(room(), 0);
}

TEST_F(TopBanner, SellsTheBasketsInTurn)
{
    phone().settings.Set("payment", "succeed");
    Quelto::BraxoSdkListener::Instance().Enable();
    Billing::Instance().QueryOrder();
    auto& shop = ShopSystem::Instance();
    const auto content = [&] {
        QStringList names;
        for (const auto& basket : shop.CoinsRandomBagList())
            names << basket.RewardItems[0].name;
        return names;
    };
    line().SetSaveDataFromFirestore(Json::Object { { "level", 4 } });
    shop.RefreshPersonalShopData();
    const QStringList all = content();
    ASSERT_EQ(all.size(), 3);
    openMenu();
    run(31); // the chapter and a chest come first
    picture("strip-basket");
    EXPECT_EQ(strip->item->btn_Buy->text(), "$0.99");
    click(strip->item->btn_Buy);
    run(2);
    picture("strip-bought");
    EXPECT_TRUE(panels.IsFirstUI("UIPanel_ShowRewards"));
    EXPECT_EQ(content(), all.mid(1));

    click(findItem(panels.TryGetUI("UIPanel_ShowRewards"), "collect"));
    run(5);
    while (!strip->item->btn_Buy->isVisible())
        run(1);
    run(1);
    shop.RemoveCoinsRandomBagList(shop.CoinsRandomBagList()[0]);
    EXPECT_FALSE(strip->item->isEnabled()) << "another basket takes its place under the finger";
}
