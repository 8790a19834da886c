// The shop's packs for money: the large ones, and baskets for what the open orders want.
#include "game/items/MergeItemDefinition.h"
#include "game/shell/rewards/OwedRewards.h"
#include "game/shop/goods/ShopSystem.h"
#include "game/shop/purchase/Billing.h"
#include "game/shop/shelves/UI_Shop_Offer.h"
#include "tests/support/Mainline.h"

struct Offers : MainlineTest {
    Offers() { pays("succeed"); }
    void pays(const char* ending) // how purchases end from now on
    {
        phone().settings.Set("payment", ending);
        Quelto::BraxoSdkListener::Instance().Enable();
        Billing::Instance().QueryOrder();
    }
    UI_Shop_Offer* openSection()
    {
        auto* page = fromText("UiBackdrop { anchors.fill: parent; color: UiPalette.sand; foot: UiPalette.sandFoot }");
        auto* section = qobject_cast<UI_Shop_Offer*>(catalogue().make("UI_Shop_Offer", page));
        section->setY(150);
        section->RefreshUIData();
        run(.5);
        return section;
    }
    static ShopSystem& shop() { return ShopSystem::Instance(); }
    static void reach(int level) { line().SetSaveDataFromFirestore(Json::Object { { "level", level } }); }
};

TEST_F(Offers, GrowWithThePlayerAndBeginWithOneThatThereIsOnce)
{
    const auto described = [](const QList<PayPackDefinition>& offers) {
        QStringList all;
        for (const auto& offer : offers)
            all << offer.PayIdText + ' ' + offer.RewardItems.last().name;
        return all;
    };
    const QStringList first { "32 RewardChest_1", "33 Blender_6", "34 RewardChest_1", "35 Blender_7", "36 Blender_7",
        "37 Blender_8", "38 Blender_9" };
    EXPECT_EQ(described(shop().OfferList()), first);
    for (const auto& [level, part] : { std::pair(15, "Blender_6"), { 16, "Drawer_6" }, { 300, "Tree_6" } }) {
        reach(level);
        EXPECT_EQ(shop().OfferList()[1].RewardItems.last().name, part) << level;
    }
    for (const auto& offer : shop().OfferList())
        for (const auto& reward : offer.RewardItems)
            EXPECT_TRUE(reward.IsCurrency() || MergeItemDefinition::Find(reward.name)) << reward.name.toStdString();

    Billing::Instance().TryMakePurchase(shop().OfferList()[0], {});
    run(.5);
    EXPECT_EQ(described(shop().OfferList()).first(2), QStringList({ "34 RewardChest_1", "33 Tree_6" }));
    EXPECT_EQ(shop().OfferList().size(), 6);
}

TEST_F(Offers, GiveWhatWasShownHoweverLateTheyCome)
{
    pays("later");
    for (const auto& offer : shop().OfferList().first(2))
        Billing::Instance().TryMakePurchase(offer, {});
    run(1);
    reach(16);
    restartGame();
    int changes = 0;
    QObject shelf;
    shop().refreshShopAction.listen(&shelf, [&] { ++changes; });
    pays("succeed");
    run(1);
    const std::string shown = OwedRewards::Instance().GetSaveDataToFirestore().write();
    EXPECT_NE(shown.find("Blender_6"), std::string::npos) << "by now it would be another one";
    EXPECT_GT(changes, 0) << "the first one is still on sale";
}

TEST_F(Offers, ShowTwoAndUnfoldTheRest)
{
    auto* section = openSection();
    const auto offer = [&](int place) {
        QList<QQuickItem*> all = section->childItems();
        all.removeIf([](auto* item) { return item->objectName() != "UI_Shop_OfferItem"; });
        return all[place];
    };
    const auto shown = [&](int place) { // how many goods of an offer are in sight, beside the currencies
        return std::ranges::count_if(findItem(offer(place), "goods")->childItems(), &QQuickItem::isVisible);
    };
    picture("offers");
    EXPECT_EQ(shown(0), 5);
    click(section->btn_ShowMore);
    run(.5);
    section->setY(-1000);
    picture("offers-more");
    section->setY(-2000);
    picture("offers-last");

    section->setY(150);
    click(findItem(offer(0), "buy"));
    run(2);
    section->RefreshUIData();
    EXPECT_EQ(shown(1), 6) << "another pack, with more in it";
}

struct Baskets : Offers {
    Baskets() { fill(4); }
    static void fill(int level)
    {
        reach(level);
        shop().RefreshPersonalShopData();
    }
    static QStringList content()
    {
        QStringList names;
        for (const auto& basket : shop().CoinsRandomBagList())
            names << basket.RewardItems[0].name;
        return names;
    }
};

TEST_F(Baskets, HoldWhatTheOrdersWantAndAreWorthMoreThanTheyCost)
{
    EXPECT_EQ(content(), QStringList({ "Candy_3", "Lamp_4", "Jewelry_4" }));
    ASSERT_EQ(shop().ShopRandomBagList().size(), 3);
    const auto worth = [](const Rewards& rewards) { // in gems
        // Energy costs .2 gems, but the energy popup sells the day's first two hundreds for 15 in place of 40.
        double gems = 15 - 40;
        for (const auto& reward : rewards)
            gems += reward.num * (reward.IsRewardEnergy() ? .2 : MergeItemDefinition::Find(reward.name)->PriceGems);
        return gems;
    };
    for (const auto& basket : shop().ShopRandomBagList())
        EXPECT_GT(worth(basket->rewardItem), basket->cost);
    for (const auto& basket : shop().CoinsRandomBagList())
        EXPECT_GE(worth(basket.RewardItems) * .99 / 60, basket.prePrice.toDouble()) << "the discount isn't true";
    passSeconds(24 * 60 * 60 + 1);
    EXPECT_TRUE(shop().CoinsRandomBagList().isEmpty());
    EXPECT_TRUE(shop().ShopRandomBagList().isEmpty());
    fill(3);
    EXPECT_TRUE(shop().CoinsRandomBagList().isEmpty()) << "the first days belong to the town";
    EXPECT_FALSE(shop().ShopRandomBagList().isEmpty());
}

TEST_F(Baskets, AreNotOnOfferForAYearWhereTheClockWasAhead)
{
    constexpr int year = 365 * 24 * 60 * 60;
    passSeconds(year);
    fill(4);
    EXPECT_EQ(content().size(), 3);
    passSeconds(-year);
    EXPECT_TRUE(content().isEmpty());
}

TEST_F(Baskets, ABoughtOneLeavesItsShelfAlsoWhenItComesAfterARestart)
{
    pays("later");
    Billing::Instance().TryMakePurchase(shop().CoinsRandomBagList()[0], {});
    run(1);
    EXPECT_EQ(content().size(), 3);
    restartGame();
    shop().RefreshPersonalShopData();
    pays("succeed");
    run(1);
    EXPECT_EQ(content(), QStringList({ "Lamp_4", "Jewelry_4" }));

    const auto yesterdays = shop().CoinsRandomBagList()[0];
    passSeconds(24 * 60 * 60 + 1);
    fill(4);
    shop().RemoveCoinsRandomBagList(yesterdays);
    EXPECT_EQ(content().size(), 3) << "it came late, and today's is another one";
}

TEST_F(Offers, ADungeonHasPacksOfItsOwnOnceADay)
{
    EXPECT_TRUE(shop().DungeonBagList().isEmpty());
    ASSERT_TRUE(MergeLevelManager::Instance().ChangeMergeLevelByLevelType(MergeLevelType::dungeon2));
    const auto packs = shop().DungeonBagList();
    ASSERT_EQ(packs.size(), 1);
    EXPECT_EQ(packs[0].RewardItems[0].name, "LoveHeart_4");
    Billing::Instance().TryMakePurchase(packs[0], {});
    run(.5);
    EXPECT_TRUE(shop().DungeonBagList().isEmpty());
    Billing::Instance().TryMakePurchase(shop().OfferList()[0], {}); // what isn't for the dungeon mustn't end with it
    run(.5);
    const Json owed = OwedRewards::Instance().GetSaveDataToFirestore();
    EXPECT_EQ(MergeLevelType(owed.array().at(0)["board"].toInt()), MergeLevelType::dungeon2);
    EXPECT_EQ(MergeLevelType(owed.array().at(1)["board"].toInt()), MergeLevelType::mainLine);
    passSeconds(24 * 60 * 60);
    Billing::Instance().TryMakePurchase(packs[0], {}); // the store's dialog was open at midnight
    run(.5);
    EXPECT_EQ(shop().DungeonBagList().size(), 1);
}
