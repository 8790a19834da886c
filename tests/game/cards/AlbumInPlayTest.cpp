// The album among the other features: what opens it, what it sells, and where its packs come from.
#include "app/start/GameData.h"
#include "engine/run/Random.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/controller/UIPanel_OpenCardPakageData.h"
#include "game/board/model/BoardRules.h"
#include "game/board/model/ProducerDraw.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/module/CollectCardSystem_Vorl.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/menu/pages/HomeFeature.h"
#include "game/shell/rewards/UIPanel_ShowRewards.h"
#include "game/shop/goods/ShopSystem.h"
#include "tests/game/cards/CardPhone.h"
#include "tests/support/BoardScreen.h"
#include "ui/panels/UIPanel_LoginTip.h"
#include "ui/panels/UISystem.h"

struct AlbumInPlay : CardPhoneTest {
    static void reach(int level)
    {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        TaskGoalsManager::Instance().changeLevelAction(level);
    }
    static bool isOnHomePage()
    {
        const auto& all = HomeFeature::All();
        return std::ranges::find(all, QString("cards"), &HomeFeature::name)->IsShown();
    }
    static int packsOfTheDay()
    {
        return int(std::ranges::count(
            DailyActiveSystem::Instance().ItemRewardList(), QString("Season_Pack1"), &MergeRewardItem::name));
    }
    static bool buy(const char* id) { return CollectCardSystem_Vorl::Instance().TryBuyCardShopItem(id, {}); }
};

TEST_F(AlbumInPlay, ItOpensWithItsLevel)
{
    phone.onOffer["collectCard"].replace("\"startLevel\": 10", "\"startLevel\": 15");
    begin();
    reach(14);
    EXPECT_FALSE(album().IsRunning() || isOnHomePage() || packsOfTheDay());
    reach(15);
    EXPECT_TRUE(album().IsRunning() && isOnHomePage());
    reach(16);
    EXPECT_EQ(packsOfTheDay(), 1);

    const auto isCounted = [] { return upstairs<CardSeason>().HasCollectCard(); }; // what the sign-in asks the album
    EXPECT_FALSE(isCounted());
    again();
    EXPECT_TRUE(isCounted());
    EXPECT_EQ(packsOfTheDay(), 1);
    againAt(album().EndTime().addSecs(1));
    EXPECT_FALSE(album().IsRunning() || isOnHomePage() || isCounted() || packsOfTheDay());
    run(1);
    EXPECT_TRUE(UISystem::Instance().TryGetUIOnlyOpen("UIPanel_LoginTip")) << "the cards went without a word";
}

TEST_F(AlbumInPlay, TheShopSellsCardsFromTheFirstDayOfASeason)
{
    setSeason("Season1", "2026-03-03", 5);
    begin();
    reach(15);
    const auto sellsCards = [] {
        const auto& goods = ShopSystem::Instance().DailyGoods();
        return std::ranges::any_of(goods, [](auto& pack) { return pack->rewardItem[0].IsCollectCardItem(); });
    };
    againAt(timeFrom("2026-03-03T10:00:00Z"));
    EXPECT_TRUE(sellsCards());
    againAt(timeFrom("2026-03-11T10:00:00Z")); // the season is over, though the shop's table has cards for this day
    EXPECT_FALSE(sellsCards());
}

TEST_F(AlbumInPlay, TheNextAlbumFollowsTheWordOnTheLastOne)
{
    for (const bool isOwed : { false, true }) {
        SCOPED_TRACE(isOwed);
        setClocks("2026-03-02T10:00:00Z");
        setSeason("Season1", "2026-03-01", 10, 10);
        restart({});
        if (isOwed)
            findPage("Season1_Town");
        run(1);
        UISystem::Instance().HideAllUI(); // the player claims the album's prize later
        run(1);
        const QDateTime end = album().EndTime();
        setClocks(end.toMSecsSinceEpoch());
        run(3);
        EXPECT_FALSE(album().IsRunning());
        const auto& ui = UISystem::Instance();
        if (auto* prizes = ui.TryGetUIOnlyOpen<UIPanel_ShowRewards>("UIPanel_ShowRewards"))
            click(prizes->btnClose);
        else if (auto* note = ui.TryGetUIOnlyOpen<UIPanel_LoginTip>("UIPanel_LoginTip"))
            click(note->btn_ok);
        run(3);
        EXPECT_TRUE(album().IsRunning());
        EXPECT_EQ(album().startTime(), end);
        EXPECT_EQ(album().Found(), 0);
    }
}

TEST_F(AlbumInPlay, TheStarShopTakesStarsAndGivesGoodsInOneStep)
{
    phone.onOffer["collectCardShop"] = R"([{ "id": "1", "cost": 5, "reward": "gems,7;;coins,many;energy,1,2;" },
        { "id": 2, "cost": "9", "reward": "gems,900" }, { "id": "3", "cost": "free", "reward": "gems,100" },
        { "id": "4", "cost": -5, "reward": "gems,100" }, { "id": "5", "cost": 1, "reward": "gems,-1" }, 6,
        { "id": "7", "cost": 1, "reward": "gems,1" }])";
    begin();
    QStringList shown;
    for (const auto* offer : CollectCardShopConfig::Shown())
        shown << offer->id;
    EXPECT_EQ(shown, QStringList({ "1", "2" }));

    const auto* card = album().Groups().first()->cardList.last();
    album().AddCardByNameAndCount(card->cardName, 2);
    ASSERT_EQ(card->rarity, 5);
    EXPECT_TRUE(album().ChangeCardToScore(card->cardName));
    const Goods before = held();
    EXPECT_FALSE(buy("2") || buy("3") || buy("4") || buy("5"));
    EXPECT_EQ(held(), before);
    frame();
    const auto saved = phone.landed;
    EXPECT_TRUE(buy("1"));
    EXPECT_FALSE(buy("1"));
    frame();
    const auto bought = phone.landed;
    restart(saved);
    EXPECT_EQ(held(), before);
    EXPECT_EQ(album().curScore(), 5);
    restart(bought);
    Goods expected = before;
    expected.Add({ { "gems", 7 }, { "coins", 1 } });
    EXPECT_EQ(held(), expected);
    EXPECT_EQ(album().curScore(), 0);
}

struct AlbumOnBoard : BoardScreen {
    AlbumOnBoard() { openAlbum(); }
    void openAlbum()
    {
        Quelto::TimerSystem::Instance().InitSystem();
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", 15 } });
        loop().startSteps(nullptr, InitActivity);
        run(.5);
        ASSERT_TRUE(CollectCardSystem::Instance().IsRunning());
    }
    static Rewards bag() { return RewardBoxManager::Instance().ItemsToShow(MergeLevelType::mainLine); }
};

TEST_F(AlbumOnBoard, APackOfAProducerWaitsInTheBagUntilItIsOpened)
{
    const auto producer = put({ 4, 4 }, "Blender_8");
    uint64_t seed = 0;
    for (QString drawn; !drawn.startsWith("Season_Pack"); drawn = FindItemFromPool(*producer).name)
        chance().seed(++seed);
    chance().seed(seed);
    const int energy = Currencies::Instance().Energy();
    controller->Show(BoardRules::Tap(producer, {}));
    run(1);
    EXPECT_EQ(Currencies::Instance().Energy(), energy);
    EXPECT_TRUE(UISystem::Instance().TryGetUIOnlyOpen("UIPanel_OpenCardPakage"));
    EXPECT_EQ(bag().size(), 1);

    restartGame(&SavedGameTest::kill);
    openAlbum();
    ASSERT_EQ(bag().size(), 1);
    const UIPanel_OpenCardPakageData request(bag().first().name, MergeLevelType::mainLine);
    auto& album = CollectCardSystem::Instance();
    EXPECT_FALSE(album.OpenCardPackage(request.cardPackName, request.openPackAction).isEmpty());
    EXPECT_TRUE(bag().isEmpty());
    EXPECT_TRUE(album.OpenCardPackage(request.cardPackName, request.openPackAction).isEmpty()) << "it was the only one";
}
