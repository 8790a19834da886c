// What lies on the shop's shelves, from day to day, and what becomes of it when it is bought.
#include "game/board/model/RewardBoxManager.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/offers/funds/GrowthFundManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shop/EnergyOffer.h"
#include "game/shop/goods/GiftPackageManager.h"
#include "game/shop/goods/ShopSystem.h"
#include "sdk/core/time/TimerSystem.h"
#include "tests/support/Boards.h"

using Packs = QList<ShopPack>;

struct GoodsTest : BoardTest {
    GoodsTest()
    {
        Quelto::TimerSystem::Instance().InitSystem();
        setTime("2026-03-01T10:00:00Z");
        run(1.1);
    }

    static ShopSystem& shop() { return ShopSystem::Instance(); }
    static Currencies& wallet() { return Currencies::Instance(); }
    static void setTime(const QString& server, int hoursAhead = 0) // hoursAhead: of the phone's own clock
    {
        clocks().server.set(timeFrom(server).toMSecsSinceEpoch());
        clocks().device.set(clocks().server.now() + hoursAhead * 3'600'000ll);
    }
    void restartAt(const QString& server, int hoursAhead = 0)
    {
        setTime(server, hoursAhead);
        restartGame();
    }
    static ShopPack gift()
    {
        const auto& packs = shop().DailyGoods();
        const auto free = std::ranges::find(packs, CurrencyID::Free, [](auto& pack) { return pack->currencyID; });
        return free == packs.end() ? nullptr : *free;
    }
    static int owned(const QString& name, MergeLevelType board = MergeLevelType::mainLine)
    {
        if (name == "Needle")
            return wallet().Needle();
        if (name == "coins")
            return wallet().Coins();
        const Json boxes = RewardBoxManager::Instance().GetSaveDataToFirestore();
        return int(std::ranges::count(boxes[GetName(board).toStdString()].array(), Json(name)));
    }
    static ShopPack forOrders(const QString& id) // null: not on the shelf
    {
        const auto& packs = shop().GetMainLineTaskList();
        const auto found = std::ranges::find(packs, id, &ShopPackData::saveID);
        return found == packs.end() ? nullptr : *found;
    }
    static void buyOut(const ShopPack& pack)
    {
        wallet().Add(CurrencyID::Gems, 1000, "test");
        while (!pack->IsSoldOut())
            ASSERT_TRUE(shop().BuyShopItem(ShopTag::mainLineTask, pack, {}));
    }
    static QStringList ids(const Packs& packs)
    {
        QStringList ids;
        for (const auto& pack : packs)
            ids << qPrintable(pack->saveID);
        return ids;
    }
};

// ---- Days

TEST_F(GoodsTest, ComeAnewWithEachDayOfTheServersClock)
{
    const auto today = ids(shop().DailyGoods());
    ASSERT_TRUE(gift());
    EXPECT_TRUE(shop().BuyShopItem(ShopTag::daily, gift(), {}));
    EXPECT_FALSE(shop().BuyShopItem(ShopTag::daily, gift(), {}));

    const struct {
        const char* server;
        int hoursAhead;
        bool isNew;
    } starts[] {
        { "2026-03-01T11:00:00Z", 0, false },
        { "2026-03-01T12:00:00Z", 24, false }, // the phone believes that it is tomorrow
        { "2026-03-01T13:00:00Z", 24, false }, { "2026-03-01T23:59:00Z", -48, false },
        { "2026-03-02T00:00:10Z", -48, true }, { "2026-03-02T08:00:00Z", 0, false },
        { "2026-03-09T08:00:00Z", 0, true }, { "2026-12-24T08:00:00Z", 0, true },  // a server's clock that is wrong
        { "2026-03-10T08:00:00Z", 0, false }, { "2026-03-11T08:00:00Z", 0, true }, // clock right again: a new day
    };
    for (const auto& start : starts) {
        restartAt(start.server, start.hoursAhead);
        ASSERT_TRUE(gift()) << start.server;
        EXPECT_EQ(!gift()->IsSoldOut(), start.isNew) << start.server;
        EXPECT_EQ(shop().BuyShopItem(ShopTag::daily, gift(), {}), start.isNew) << start.server;
    }
    EXPECT_NE(ids(shop().DailyGoods()), today);
}

TEST_F(GoodsTest, AreRenewedAtMidnightWhateverIsOpenAndWhatIsJustBeingBoughtIsGivenOnce)
{
    setTime("2026-03-01T23:59:58Z");
    const Packs yesterday = shop().DailyGoods();
    const auto free = gift();
    const auto advert = *std::ranges::find(yesterday, CurrencyID::AD, [](auto& pack) { return pack->currencyID; });
    const auto forCoins = *std::ranges::find(yesterday, CurrencyID::Coins, [](auto& pack) { return pack->currencyID; });
    int changes = 0;
    shop().refreshShopAction.listen(nullptr, [&] { ++changes; });
    run(1.5);
    EXPECT_EQ(changes, 0);
    run(1.5);
    EXPECT_EQ(changes, 1);
    EXPECT_FALSE(shop().TryRefreshAllData());
    EXPECT_NE(ids(shop().DailyGoods()), ids(yesterday));

    wallet().Add(CurrencyID::Coins, 1000, "test");
    int coins = wallet().Coins() - forCoins->cost;
    for (const auto& pack : { advert, forCoins, free }) {
        const MergeRewardItem reward = pack->rewardItem[0];
        const int before = owned(reward.name);
        EXPECT_TRUE(shop().BuyShopItem(ShopTag::daily, pack, {}));
        EXPECT_EQ(owned(reward.name), before + reward.num) << qPrintable(reward.name);
        coins += reward.name == "coins" ? reward.num : 0; // some days, coins are among these
    }
    EXPECT_EQ(wallet().Coins(), coins);
    EXPECT_FALSE(shop().BuyShopItem(ShopTag::daily, free, {}));
    for (const auto& pack : shop().DailyGoods())
        EXPECT_EQ(pack->todayBuyCount, 0) << qPrintable(pack->saveID);
}

// For two months, at each level: there is a gift, and what is bought costs its price, arrives, and is of use.
TEST_F(GoodsTest, CanAllBeBoughtAndArrive)
{
    QSet<QString> gifts;
    TestSeason album;
    int cards = 0;
    for (int day = 0; day < 60; ++day) {
        album.runs = day % 3;
        const int level = 1 + day * 2 % 40;
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        setTime(timeFrom("2026-03-02T10:00:00Z").addDays(day).toString(Qt::ISODate));
        ASSERT_TRUE(shop().TryRefreshAllData());
        ASSERT_TRUE(gift());
        gifts << gift()->rewardItem[0].name;
        EXPECT_EQ(shop().DailyGoods().size(), 6);
        EXPECT_EQ(shop().GetMainLineTaskList().size(), 6);
        EXPECT_EQ(shop().boxPackDataList().size(), 3);
        for (const auto& [shelf, packs] :
            { std::pair(ShopTag::daily, shop().DailyGoods()), { ShopTag::mainLineTask, shop().GetMainLineTaskList() },
                { ShopTag::boxpack, shop().boxPackDataList() }, { ShopTag::personal, shop().ShopRandomBagList() } })
            for (const auto& pack : Packs(packs)) {
                wallet().Add(pack->currencyID, pack->cost, "test");
                const auto goods = pack->rewardItem[0];
                EXPECT_TRUE(album.runs || !goods.IsCollectCardItem()) << qPrintable(goods.name);
                const auto* item = MergeItemDefinition::Find(goods.name);
                EXPECT_TRUE(!item || item->OutputChainLevel <= level) << qPrintable(goods.name) << " at " << level;
                cards += goods.IsCollectCardItem();
                const int purse = wallet().Amount(pack->currencyID), before = owned(goods.name);
                EXPECT_TRUE(shop().BuyShopItem(shelf, pack, {})) << qPrintable(pack->saveID);
                EXPECT_EQ(wallet().Amount(pack->currencyID), pack->HasNoPrice() ? purse : purse - pack->cost);
                EXPECT_EQ(owned(goods.name), before + goods.num) << qPrintable(pack->saveID);
            }
    }
    EXPECT_GE(gifts.size(), 7);
    EXPECT_GT(cards, 0);
    EXPECT_EQ(logged, QStringList());
}

// The tables may belong to a newer game, which has other things to sell.
TEST_F(GoodsTest, ThatThisGameCantGiveAreNowhereOnOffer)
{
    Json tables = Json::parse(catalogue().read("net_config"));
    for (const char* table : { "MergeShopNormal", "MergeShopPayConfig", "MergeGiftBagConfig", "RandomBag",
             "LevelAndReward", "LevelBattlepass" }) {
        QString text = QString::fromStdString(tables[table].write());
        text.replace("energy", "NewThing", Qt::CaseInsensitive).replace("gems,340", "gems,340;NewThing,1");
        tables.set(table, Json::parse(text.toUtf8()));
    }
    tables.set("version", 99);
    SaveUtils::SetLong("net_config_lastversion", 99);
    SaveUtils::SetString("net_config_99", QString::fromStdString(tables.write()));
    restartGame();

    const auto isWhole
        = [](const Rewards& rewards) { return !rewards.isEmpty() && GameManager::Instance().CanGive(rewards); };
    auto& packages = GiftPackageManager::Instance();
    int packagesSeen = 0;
    for (const int level : { 3, 4, 8, 12, 16, 21, 36 }) {
        TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        passSeconds(24 * 60 * 60);
        ASSERT_TRUE(shop().TryRefreshAllData());
        shop().RefreshPersonalShopData();
        const Packs packs = shop().DailyGoods() + shop().GetMainLineTaskList() + shop().boxPackDataList();
        EXPECT_GT(packs.size(), 8);
        for (const auto& pack : packs)
            EXPECT_TRUE(isWhole(pack->rewardItem)) << qPrintable(pack->saveID);
        EXPECT_TRUE(shop().ShopRandomBagList().isEmpty() && shop().CoinsRandomBagList().isEmpty());
        for (packages.CompleteTaskGift(level); packages.GetIsPop(); packages.PushNextGiftPackage(), ++packagesSeen)
            EXPECT_TRUE(isWhole(packages.GetGiftPackage()->Pack().RewardItems));
    }
    EXPECT_EQ(packagesSeen, 4); // the others have an "EnergyChest" in them
    EXPECT_FALSE(EnergyOffer::DayPack());
    EXPECT_EQ(shop().gemsPayPackDefList().size(), 5);
    EXPECT_EQ(shop().coinsPayPackDefList().size(), 6);
    for (const auto* fund :
        { &GrowthFundManager::Instance().LevelFund(), &GrowthFundManager::Instance().CheckPointFund() })
        for (const auto& step : fund->Steps())
            EXPECT_TRUE(GameManager::Instance().CanGive(step.rewards[0] + step.rewards[1])) << step.key;
}

// ---- Buying

TEST_F(GoodsTest, AreNotSoldBeyondTheirLimitNorWithoutMoney)
{
    const auto pack
        = std::make_shared<ShopPackData>(ShopPackData { "test", { { "Needle", 1 } }, 2, 30, CurrencyID::Gems });
    const auto buy = [&] { return shop().BuyShopItem(ShopTag::daily, pack, {}); };
    CurrencyID lacking = CurrencyID::NONE;
    wallet().shortOf.listen(nullptr, [&](CurrencyID currency) { lacking = currency; });
    wallet().Spend(CurrencyID::Gems, wallet().Gems() - 40, "test");
    const int before = owned("Needle");
    EXPECT_TRUE(buy());
    EXPECT_FALSE(buy());
    EXPECT_EQ(lacking, CurrencyID::Gems);
    EXPECT_EQ(pack->todayBuyCount, 1);
    wallet().Add(CurrencyID::Gems, 50, "test");
    EXPECT_TRUE(buy());
    EXPECT_FALSE(buy());
    EXPECT_EQ(wallet().Gems(), 30);
    EXPECT_EQ(owned("Needle"), before + 2);

    pack->currencyID = CurrencyID::AD; // the advert was watched, whatever the limit says
    EXPECT_TRUE(buy());
    EXPECT_EQ(wallet().Gems(), 30);
    EXPECT_EQ(owned("Needle"), before + 3);
}

TEST_F(GoodsTest, AndTheirPriceAreSavedTogether)
{
    const auto state = [] {
        return std::tuple(wallet().Gems(), shop().boxPackDataList()[2]->saveID,
            owned(shop().boxPackDataList()[2]->saveID.section('_', 1)));
    };
    run(.1);
    const auto before = state();
    wallet().Add(CurrencyID::Gems, 500, "test");
    run(.1);
    const auto rich = state();
    const auto chest = shop().boxPackDataList()[2];
    const QString name = chest->rewardItem[0].name;
    const int had = owned(name);
    shop().BuyShopItem(ShopTag::boxpack, chest, {});
    restartGame(&SavedGameTest::kill); // killed in the same frame, so nothing was saved
    EXPECT_EQ(state(), rich);
    EXPECT_NE(state(), before);
    EXPECT_EQ(owned(name), had);
    shop().BuyShopItem(ShopTag::boxpack, shop().boxPackDataList()[2], {});
    run(.1);
    const auto bought = state();
    restartGame(&SavedGameTest::kill);
    EXPECT_EQ(state(), bought);
    EXPECT_EQ(owned(name), had + 1);
}

// ---- For the open orders

TEST_F(GoodsTest, AreWhatOpenOrdersLackOrBecomeIt)
{
    const auto lacks = TaskGoalsManager::Instance().GetLackTaskItemList();
    const auto serves = [&](const ShopPack& pack) {
        const auto* sold = MergeItemDefinition::Find(pack->rewardItem[0].name);
        return std::ranges::any_of(lacks, [&](const QString& name) {
            const auto* wanted = MergeItemDefinition::Find(name);
            return wanted->ChainObj == sold->ChainObj && sold->Level <= wanted->Level
                && pack->countLimit == std::min(wanted->Level - sold->Level + 1, 4);
        });
    };
    for (const auto& pack : Packs(shop().GetMainLineTaskList()))
        if (pack->saveID.startsWith("MainLineTask")) {
            const QString name = pack->rewardItem[0].name;
            EXPECT_TRUE(serves(pack)) << qPrintable(name);
            EXPECT_EQ(shop().GetItemPrice(name), pack->cost);
            wallet().Add(CurrencyID::Gems, 100, "test");
            for (int left = pack->countLimit; left > 0; --left) {
                EXPECT_TRUE(shop().ChickItemCanBuy(name));
                shop().BuyShopItem(name, {}, [&](bool bought) { EXPECT_TRUE(bought); });
            }
            EXPECT_FALSE(shop().ChickItemCanBuy(name)); // another item has its place
            shop().BuyShopItem(name, {}, [&](bool bought) { EXPECT_FALSE(bought); });
            const auto now = ids(shop().GetMainLineTaskList());
            EXPECT_EQ(now.size(), 6);
            EXPECT_EQ(QSet(now.begin(), now.end()).size(), 6);
        }
}

TEST_F(GoodsTest, AreForTheNewOrdersAsSoonAsALevelBegins)
{
    const auto line = []() -> auto& { return TaskGoalsManager::Instance(); };
    const auto serveAll = [&] { line().SetSaveDataFromFirestore(Json::Object { { "idList", "[]" } }); };
    const auto complete = [&] {
        serveAll();
        ASSERT_TRUE(line().CompleteLevel());
    };
    line().SetSaveDataFromFirestore(Json::Object { { "level", 12 } });
    serveAll();
    shop().TakeUpNewOrders(); // no order is open: only what else the town sells
    const auto needles = forOrders("mainLine_Needle"), energy = forOrders("mainLine_Energy_3");
    ASSERT_TRUE(needles && energy);
    EXPECT_TRUE(shop().BuyShopItem(ShopTag::mainLineTask, needles, {}));
    buyOut(energy);

    for (int round = 0; round < 9; ++round) {
        complete();
        const auto lacks = line().GetLackTaskItemList();
        ASSERT_GE(lacks.size(), 6);
        const Packs packs = shop().GetMainLineTaskList();
        EXPECT_EQ(packs.size(), 6);
        for (const auto& pack : packs) {
            const auto* sold = MergeItemDefinition::Find(pack->rewardItem[0].name);
            EXPECT_TRUE(std::ranges::any_of(lacks, [&](const QString& name) {
                const auto* wanted = MergeItemDefinition::Find(name);
                return wanted->ChainObj == sold->ChainObj && sold->Level <= wanted->Level;
            })) << qPrintable(sold->PrefabName);
        }
        const QString boughtOut = packs[0]->saveID;
        buyOut(packs[0]);
        complete();
        if (const auto again = forOrders(boughtOut)) { // a later order may need more of the same
            EXPECT_GT(again->todayBuyCount, 0);
        }
    }

    const int before = owned("Needle");
    EXPECT_TRUE(shop().BuyShopItem(ShopTag::mainLineTask, needles, {})); // a finger was on this pack already
    EXPECT_EQ(owned("Needle"), before + 1);

    restartGame();
    serveAll();
    shop().TakeUpNewOrders();
    ASSERT_TRUE(forOrders("mainLine_Needle"));
    EXPECT_EQ(forOrders("mainLine_Needle")->todayBuyCount, 1);
    EXPECT_FALSE(forOrders("mainLine_Energy_3"));
    shop().RenewMainLineTaskPack(); // other goods for gems: sold-out ones are back, too
    EXPECT_TRUE(forOrders("mainLine_Energy_3"));
}

TEST_F(GoodsTest, CanBeBoughtFromAnItemsTip)
{
    const auto pack = shop().GetMainLineTaskList()[0];
    const QString name = pack->rewardItem[0].name;
    ShowItemTip(*MergeItemDefinition::Find(name), true);
    run(1);
    auto* price = findItem(stage().canvas, "TipPrice");
    ASSERT_TRUE(price);
    picture("shop_tip");
    const int gems = wallet().Gems(), before = owned(name);
    click(price);
    run(1);
    EXPECT_EQ(wallet().Gems(), gems - pack->cost);
    EXPECT_EQ(owned(name), before + 1);
    EXPECT_EQ(price->isVisible(), pack->countLimit > 1);
}

TEST_F(GoodsTest, AreOthersWhenThePlayerPaysForThat)
{
    TaskGoalsManager::Instance().SetSaveDataFromFirestore(Json::Object { { "idList", "[]" } }); // no order is open
    shop().RenewMainLineTaskPack();
    const auto before = ids(shop().GetMainLineTaskList());
    EXPECT_EQ(before.size(), 6);
    shop().RenewMainLineTaskPack();
    EXPECT_NE(ids(shop().GetMainLineTaskList()), before);
}

TEST_F(GoodsTest, OfAnEventAreForItsBoardAndKeepTheirLimitsThere)
{
    auto& boards = MergeLevelManager::Instance();
    const auto enter = [&](MergeLevelType board) {
        if (boards.ChangeMergeLevelByLevelType(board))
            return;
        auto map = MapDefinition::All()[0];
        map.type = board;
        boards.AddTemporarilyManager(std::make_shared<MergeMapData>(map)); // this board comes with the event
        boards.ChangeMergeLevelByLevelType(board);
    };
    enter(MergeLevelType::dungeon2);
    const Packs goods = shop().GetDiscountList();
    ASSERT_EQ(goods.size(), 4);
    EXPECT_EQ(goods[0]->rewardItem[0].name, "LoveHeart_3");
    wallet().Add(CurrencyID::Gems, 100, "test");
    EXPECT_TRUE(shop().BuyShopItem(ShopTag::discount, goods[2], {}));
    EXPECT_EQ(owned("LagoonOtter_1", MergeLevelType::dungeon2), 1);
    const QString present = gift()->rewardItem[0].name; // not for the event's bag, which ends with the event
    const int before = owned(present);
    EXPECT_TRUE(shop().BuyShopItem(ShopTag::daily, gift(), {}));
    EXPECT_EQ(owned(present), before + 1);
    enter(MergeLevelType::dungeon3);
    EXPECT_EQ(shop().GetDiscountList()[0]->rewardItem[0].name, "LoveTree_3");
    enter(MergeLevelType::dungeon2);
    EXPECT_TRUE(shop().GetDiscountList()[2]->IsSoldOut());
}

// ---- What was saved

TEST_F(GoodsTest, LoseOnlyWhatIsDamaged)
{
    shop().BuyShopItem(ShopTag::daily, gift(), {});
    const QString whole = SaveUtils::GetString("Shop_Daily");
    const auto packs = ids(shop().DailyGoods());
    SaveUtils::SetString("Shop_Daily", whole.chopped(20)); // cut off in the middle of the last pack
    restartGame();
    EXPECT_EQ(ids(shop().DailyGoods()), packs.first(5));
    EXPECT_TRUE(gift()->IsSoldOut());

    for (const char* text : { "", "[", "[{}]", "{\"a\": 5}", "[{\"saveID\": \"x\", \"rewardItem\": 7}]" }) {
        SaveUtils::SetString("Shop_Daily", text);
        SaveUtils::SetString("Shop_MainLineTask", text);
        SaveUtils::SetString("Shop_Box", text);
        SaveUtils::SetString("ShopRandomBagList", text);
        const qint64 later = clocks().server.now() / 1000 + 3600;
        SaveUtils::SetString("CoinsRandomBagList", QString("[{\"SaveID\": \"x\", \"refreshTime\": %1}]").arg(later));
        restartGame();
        EXPECT_EQ(shop().DailyGoods().size(), 6) << text;
        EXPECT_EQ(shop().GetMainLineTaskList().size(), 6) << text;
        EXPECT_EQ(shop().boxPackDataList().size(), 3) << text;
        for (const auto& basket : shop().CoinsRandomBagList())
            EXPECT_FALSE(basket.RewardItems.isEmpty());
    }
}

TEST_F(GoodsTest, AreTheSameOnANewPhone)
{
    for (const auto& pack : Packs(shop().DailyGoods()))
        if (pack->HasNoPrice())
            shop().BuyShopItem(ShopTag::daily, pack, {});
    const auto told = [](const Packs& packs) {
        std::string all;
        for (const auto& pack : packs)
            all += Quelto::ToJson(*pack).write() + "\n";
        return all;
    };
    const auto goods = told(shop().DailyGoods()), chests = told(shop().boxPackDataList());
    const Json copy = Json::parse(shop().GetSaveDataToFirestore().write());
    restartGame([&] { pickUp(1); });
    shop().SetSaveDataFromFirestore(copy);
    restartGame();
    EXPECT_EQ(told(shop().DailyGoods()), goods); // the counts are the same, too, such as x4
    EXPECT_EQ(told(shop().boxPackDataList()), chests);

    shop().SetSaveDataFromFirestore({}); // an older copy, which has none
    EXPECT_EQ(told(shop().DailyGoods()), goods);
}

// ---- The table

struct ShopTable : SavedGameTest {};

TEST_F(ShopTable, IsReadByItsWords)
{
    SaveUtils::SetLong("net_config_lastversion", 99);
    SaveUtils::SetString("net_config_99", R"({"version": 99, "remoteUrl": "", "MergeShopNormal": [
        {"Save ID": "c", "Order": "3", "Tag": "daily", "Currency Type": "free", "Num": "abc"},
        {"Save ID": "a", "Order": "1", "Tag": "daily", "Currency Type": "ad", "Num": "4", "Cost": "7"},
        {"Save ID": "b", "Order": "2", "Tag": "daily", "Currency Type": ""},
        {"Save ID": "a", "Order": "5", "Tag": "daily"},
        {"Save ID": "", "Tag": "daily"},
        {"Tag": "daily"},
        {"Save ID": "d", "Tag": "pack", "Currency Type": "gems"},
        {"Save ID": "e", "Tag": "Pack", "Currency Type": "Gems"},
        {"Save ID": "f", "Tag": "discount"}]})");
    Quelto::ConfigService::Initialize(true);
    ShopPackDefinition::Init();
    QString daily;
    for (const auto& row : ShopPackDefinition::Of(ShopTag::daily))
        daily += QString("%1 x%2 for %3 (%4), ")
                     .arg(row.SaveID)
                     .arg(row.PrefabNum)
                     .arg(row.Cost)
                     .arg(int(row.currencyID));
    EXPECT_EQ(daily, "a x4 for 7 (6), b x1 for 0 (7), c x1 for 0 (5), ");
    EXPECT_EQ(ShopPackDefinition::Of(ShopTag::boxpack).size(), 1);
    EXPECT_EQ(ShopPackDefinition::Find("e")->shopTag, ShopTag::personal);
    EXPECT_EQ(ShopPackDefinition::Find("f")->currencyID, CurrencyID::GemsOrCoins);
    EXPECT_FALSE(ShopPackDefinition::Find("g"));
    EXPECT_EQ(reports().count("The shop table's"), 2);
}
