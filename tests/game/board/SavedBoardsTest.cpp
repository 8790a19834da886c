#include "base/SaveUtils.h"
#include "engine/data/SavingTrouble.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/board/model/StoreManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"
#include "sdk/core/run/Error.h"
#include "tests/support/Boards.h"
#include "tests/support/FullDisk.h"

struct SavedBoardsTest : BoardTest {
    static MergeLevelManager& boards() { return MergeLevelManager::Instance(); }
    void restartWith(const QString& items) // with these items saved on the main board
    {
        SaveUtils::SetString("LevelData_MergeMapConfig", items);
        run(.1);
        restartGame();
    }
};

TEST_F(SavedBoardsTest, EveryBoardHasAMapWithAFreeProducer)
{
    EXPECT_EQ(MapDefinition::All().size(), 27);
    for (const auto& map : MapDefinition::All()) {
        const auto isReady = [](const MapDefinition::Item& item) {
            return !item.isInBox && !item.isLocked && item.definition->CategoryType == MergeItemDefinition::container;
        };
        EXPECT_EQ(std::count_if(map.items.begin(), map.items.end(), isReady), 1) << GetName(map.type).toStdString();
        EXPECT_GE(map.cells.size(), 30);
    }
    EXPECT_EQ(MapDefinition::Find(MergeLevelType::mainLine)->cells.size(), 56);
}

TEST_F(SavedBoardsTest, AGameGoesOnWhereItWas)
{
    const auto blender = board().ItemAt({ 4, 4 });
    BoardRules::Tap(blender);
    BoardRules::ToStore(board().ItemAt({ 3, 4 }));
    board().bubbleDataList.insert(MergeItemData::Create("Candy_4"));
    const auto saved = board().ToJson();
    const int energy = Currencies::Instance().Energy();
    restartGame(); // at the same second
    EXPECT_EQ(board().ToJson(), saved);
    EXPECT_EQ(board().storePackList.size(), 1);
    EXPECT_EQ(board().bubbleDataList.size(), 1);
    EXPECT_EQ(Currencies::Instance().Energy(), energy);

    emptyBoard();
    restartGame();
    EXPECT_TRUE(board().Items().isEmpty());
}

TEST_F(SavedBoardsTest, AKilledGameHasTheItemAndItsPriceOrNeither)
{
    const auto state = [] { return std::pair(board().Items().size(), Currencies::Instance().Energy()); };
    for (const bool hasLanded : { false, true }) {
        run(.1);
        const auto before = state();
        BoardRules::Tap(board().ItemAt({ 4, 4 }));
        const auto after = state();
        EXPECT_EQ(after, std::pair(before.first + 1, before.second - 1));
        if (hasLanded)
            run(.02);
        restartGame(&SavedGameTest::kill);
        EXPECT_EQ(state(), hasLanded ? after : before);
    }
}

TEST_F(SavedBoardsTest, ADamagedSaveCostsAsLittleAsCanBe)
{
    const QString strange = R"({"name":"FromTheFuture_3","x":2,"y":1,"secret":5})";
    restartWith(R"([{"name":"Candy_1","x":"3","y":3,"lock":"True"},{"name":"Candy_2","x":3,"y":3},)"
                R"({"name":"Candy_3","x":30,"y":3},)"
        + strange + "]");
    EXPECT_EQ(board().Items().size(), 3);
    EXPECT_TRUE(board().ItemAt({ 3, 3 })->IsLocked);
    // On the next free cell, since both were saved on (3, 3).
    EXPECT_EQ(board().ItemAt({ 2, 2 })->PrefabName(), "Candy_2");
    board().ChangeItemData({ 2, 2 }, nullptr);
    run(.1);
    // Kept for a later game, which may know this item.
    EXPECT_TRUE(SaveUtils::GetString("LevelData_MergeMapConfig").contains(strange));

    restartWith("[{");
    EXPECT_EQ(board().ItemAt({ 4, 4 })->PrefabName(), "Blender_4"); // the board of a new game
    EXPECT_TRUE(reports().contains("[LoadSaveData error]"));
}

TEST_F(SavedBoardsTest, ADamagedCharacterCostsOneItemAtMost)
{
    const QString saved
        = R"([{"name":"Candy_1","x":1,"y":1},{"name":"Candy_2","x":2,"y":1},{"name":"Candy_3","x":3,"y":1}])";
    for (int at = 0; at < saved.size(); at += 3) {
        QString damaged = saved;
        damaged[at] = QChar(damaged[at].unicode() ^ 1);
        restartWith(damaged);
        EXPECT_GE(board().Items().size(), 2) << damaged.toStdString();
        const QString aside = SaveUtils::GetString("LevelData_MergeMapConfig_damaged");
        EXPECT_TRUE(aside == damaged || !Json::parse(damaged.toUtf8()).isNull());
        run(.1);
        const QString now = SaveUtils::GetString("LevelData_MergeMapConfig");
        EXPECT_FALSE(Json::parse(now.toUtf8()).isNull()) << "it is read the long way once only";
    }
    EXPECT_EQ(nextTrouble(), SavingTrouble::Damaged);

    SaveUtils::SetString("RewardBox_Reward", R"({"mainLine":["Candy_1","Candy_2"],"daily1":["Candy_3)");
    run(.1);
    restartGame();
    EXPECT_EQ(RewardBoxManager::Instance().GetSaveDataToFirestore().write(),
        R"({"mainLine":["Candy_1","Candy_2"],"daily1":["Candy_3"]})");
}

TEST_F(SavedBoardsTest, AFullDiskPartsNoPriceFromItsGoods)
{
    const auto state = [] { return std::pair(board().Items().size(), Currencies::Instance().Energy()); };
    const auto before = state();
    run(.1);
    {
        const FullDisk full(1000);
        BoardRules::Tap(board().ItemAt({ 4, 4 }));
        run(.1);
        BoardRules::Tap(board().ItemAt({ 4, 4 }));
        run(.1);
    }
    EXPECT_EQ(nextTrouble(), SavingTrouble::CantSave);
    run(.1); // the last step is saved now, though nothing has changed since
    restartGame(&SavedGameTest::kill);
    EXPECT_EQ(state(), std::pair(before.first + 2, before.second - 2));
}

TEST_F(SavedBoardsTest, ItemsOfAFullBoardMoveIntoTheRewardBox)
{
    QStringList items;
    for (int i = 0; i < 58; ++i)
        items << QString(R"({"name":"Candy_1","x":%1,"y":%2})").arg(i % 7 + 1).arg(i / 7 % 8 + 1);
    restartWith("[" + items.join(",") + "]");
    EXPECT_EQ(board().Items().size(), 56);
    restartGame(); // the next start moves nothing more
    EXPECT_EQ(RewardBoxManager::Instance().GetSaveDataToFirestore().write(), R"({"mainLine":["Candy_1","Candy_1"]})");
}

// Older games had boards with a row more, or a row less.
TEST_F(SavedBoardsTest, ABoardWithOtherRowsKeepsAllThatWasWonOnIt)
{
    const Json saved = Json::parse(R"([{"name":"MoonWolf_1","x":4,"y":4},{"name":"Pumpkin_3","x":7,"y":7},
        {"name":"Pumpkin_7","x":7,"y":8},{"name":"Pumpkin_2","x":1,"y":1,"box":true},
        {"name":"Energy_2","x":4,"y":8,"box":true},{"name":"Pumpkin_6","x":1,"y":8,"lock":true}])");
    const auto check = [](const char* how) {
        const auto& halloween = *boards().Find(MergeLevelType::halloween);
        EXPECT_EQ(halloween.Items().size(), 4) << how;
        EXPECT_EQ(boards().ReturnItemNumByPrefabName("Pumpkin_7", MergeLevelType::halloween), 1) << how;
        EXPECT_TRUE(halloween.ItemAt({ 1, 1 })->IsInBox) << how;
        EXPECT_EQ(
            RewardBoxManager::Instance().GetSaveDataToFirestore().write(), R"({"halloween":["Energy_2","Pumpkin_6"]})")
            << how;
    };
    SaveUtils::SetString("LevelData_MergeFestival1Config", QString::fromStdString(saved.write()));
    run(.1);
    for (const char* how : { "older game", "next start" }) {
        restartGame();
        check(how);
    }
    RewardBoxManager::Instance().SetSaveDataFromFirestore(Json::Object());
    boards().SetSaveDataFromFirestore(
        Json::Object { { "MergeFestival1Config", Json::Object { { "mapData", saved } } } });
    check("cloud copy of an older game");
}

TEST_F(SavedBoardsTest, AnItemIsSavedWithWhatIsNotUsual)
{
    const auto item = MergeItemData::Create("OrderParcel_1");
    item->charge = {};
    item->GridPos = { 3, 4 };
    EXPECT_EQ(item->DataToJson().write(), R"({"name":"OrderParcel_1","x":3,"y":4})");
    clocks().device.set(timeFrom("2026-03-01T13:00:00Z").toMSecsSinceEpoch());
    PlayerData::Instance().curLevelIndex = 12;
    item->StartOpenDelay();
    const auto saved = item->DataToJson();
    EXPECT_EQ(saved["boxDelay"].toQString().left(9), "3/1/2026 ");
    EXPECT_EQ(saved["firstOpenTaskBoxPond"].toQString(), item->PondId());
    EXPECT_EQ(MergeItemData::JsonToData(saved)->DataToJson(), saved);
}

TEST_F(SavedBoardsTest, ACloudCopyReplacesAllItNamesOrNothing)
{
    auto copy = boards().GetSaveDataToFirestore(1);
    EXPECT_EQ(copy.object().size(), 8);
    EXPECT_EQ(boards().GetSaveDataToFirestore(2).object().size(), 6);
    emptyBoard();
    // Older copies have the board as text.
    boards().SetSaveDataFromFirestore(Json::Object { { "MergeMapConfig", copy["MergeMapConfig"].write() } });
    EXPECT_EQ(board().Items().size(), MapDefinition::Find(MergeLevelType::mainLine)->items.size());

    emptyBoard();
    for (const Json& damaged : { Json("[{"), Json(Json::Object { { "mapData", "[{" } }) }) {
        copy.set("MergeFestival1Config", damaged);
        EXPECT_THROW(boards().SetSaveDataFromFirestore(copy), Quelto::Error);
        EXPECT_TRUE(board().Items().isEmpty());
    }
}

TEST_F(SavedBoardsTest, AnEventsBoardBeginsAnewEvenWhileItIsOpen)
{
    boards().ChangeMergeLevelByLevelType(MergeLevelType::daily1);
    emptyBoard();
    board().bubbleDataList.insert(MergeItemData::Create("Candy_5"));
    run(.1);
    boards().TryDeleteMapDataByDungeonType(MergeLevelType::daily1);
    boards().TryDeleteMapDataByDungeonType(MergeLevelType::mainLine); // the main board never begins anew
    boards().CloseMapData();
    restartGame();
    EXPECT_FALSE(boards().Find(MergeLevelType::daily1)->Items().isEmpty());
    EXPECT_TRUE(boards().Find(MergeLevelType::daily1)->bubbleDataList.isEmpty());
    EXPECT_FALSE(boards().Find(MergeLevelType::daily1)->IsSaved());
    EXPECT_TRUE(boards().Find(MergeLevelType::mainLine)->IsSaved());
}

TEST_F(SavedBoardsTest, AnOrderTakesFreeItemsThenStoredOnes)
{
    emptyBoard();
    put({ 1, 1 }, "Candy_1")->IsLocked = true;
    put({ 2, 1 }, "Candy_1");
    board().storePackList.insert(MergeItemData::Create("Candy_1"));
    EXPECT_EQ(boards().ReturnItemNumByPrefabName("Candy_1", MergeLevelType::mainLine), 2);
    EXPECT_EQ(boards().RemoveDateFromMap(MergeLevelType::mainLine, { { "Candy_1", 3 } }).size(), 2);
    EXPECT_EQ(board().Items().size(), 1);
    EXPECT_TRUE(board().storePackList.isEmpty());
}

struct StorageTest : BoardTest {};

TEST_F(StorageTest, GrowsForCoinsAndGems)
{
    auto& store = StoreManager::Instance();
    auto& wallet = Currencies::Instance();
    wallet.Add(CurrencyID::Coins, 1000000, "test");
    wallet.Add(CurrencyID::Gems, 1000, "test");
    const int coins = wallet.Coins();
    for (int i = 0; i < 3; ++i)
        EXPECT_TRUE(store.UnlockStoreGridByCoin());
    EXPECT_EQ(coins - wallet.Coins(), 50 + 100 + 150);
    EXPECT_TRUE(store.UnlockStoreGridByGem());
    EXPECT_EQ(store.curMaxStoreGridCount(), 13);
    EXPECT_EQ(store.NextGridCoins(), 300);
    EXPECT_EQ(store.NextGridsGems(), 150);

    store.SetSaveDataFromFirestore(Json::Object { { "count", 0 }, { "index", 2 } });
    EXPECT_EQ(store.curMaxStoreGridCount(), 8 + 10);
    restartGame();
    EXPECT_EQ(StoreManager::Instance().curMaxStoreGridCount(), 18);
    while (StoreManager::Instance().UnlockStoreGridByCoin()) {}
    EXPECT_EQ(StoreManager::Instance().curMaxStoreGridCount(), 40);
}

TEST_F(StorageTest, WhatFindsNoPlaceStaysOnTheBoard)
{
    emptyBoard();
    for (int x = 1; x <= 6; ++x)
        BoardRules::ToStore(put({ x, 1 }, "Candy_1"));
    EXPECT_EQ(board().storePackList.size(), 5);
    EXPECT_EQ(board().Items().size(), 1);
}

TEST_F(StorageTest, TheTopStoreTakesOneOfEachFromItsLevelOn)
{
    auto& store = StoreManager::Instance();
    const int level = store.TopOpenLV();
    ASSERT_GT(level, 0);
    const auto& all = MergeItemDefinition::All();
    const auto first = std::find_if(all.begin(), all.end(), [=](auto* item) { return item->TopStoreLevel == level; });
    const QString name = (*first)->PrefabName;
    PlayerData::Instance().curLevelIndex = level - 1;
    EXPECT_FALSE(store.CanMoveInTopStore(name) || store.IsTipsTopStore());
    PlayerData::Instance().curLevelIndex = level;
    EXPECT_TRUE(store.CanMoveInTopStore(name) && store.IsTipsTopStore());
    store.RefreshTips();
    EXPECT_FALSE(store.IsTipsTopStore());
    for (int i = 0; i < 2; ++i)
        board().storePackList.insert(MergeItemData::Create(name));
    EXPECT_TRUE(board().ChickStoreToTopStore());
    EXPECT_FALSE(board().ChickStoreToTopStore());
    EXPECT_EQ(board().storePackList.size(), 1);
}

TEST_F(StorageTest, ATypingErrorInATableFillsNoSavedGame)
{
    const Rewards absurd { { "Candy_1", 999999999 }, { "Candy_1", 999999999 } }, sound { { "Candy_1", 999 } };
    const auto type = MergeLevelType::mainLine;
    const auto parcel = OwedRewards::Instance().Owe(absurd, "test", type);
    EXPECT_EQ(OwedRewards::Instance().Find(*parcel)->rewards, sound); // what the popup will show
    GameManager::Instance().GiveRewardItem(absurd[0], "test", {}, { .needFlyCurrency = false });
    EXPECT_EQ(RewardBoxManager::Instance().ItemsToShow(type), sound);
    restartGame();
    OwedRewards::Instance().GiveAll();
    EXPECT_EQ(RewardBoxManager::Instance().ItemsToShow(type), Rewards({ { "Candy_1", 2 * 999 } }));
}

TEST_F(StorageTest, TheBagShowsPacksThenTheNewest)
{
    TestSeason season;
    season.runs = false;
    auto& box = RewardBoxManager::Instance();
    const auto board = MergeLevelType::dungeon1;
    for (const char* name : { "Candy_1", "Season_Pack1", "Candy_2", "Candy_1" })
        box.AddRewardItem(board, { name, 1 });
    box.AddRewardItem(board, { "Candy_3", 0 });
    EXPECT_EQ(box.TrySpawnItem(board), "Candy_1");
    box.AddRewardItem(board, { "Candy_1", 1 }, true);
    // The mark "not landed yet" goes with this Candy_1, or the other one would be hidden.
    box.ReduceRewardItem(board, { "Candy_1", 1 });
    EXPECT_EQ(box.TrySpawnItem(board), "Candy_1");
    season.runs = true;
    EXPECT_EQ(box.TrySpawnItem(board), "Season_Pack1");
    box.AddRewardItem(board, { "Season_Pack1", 1 }, true);
    box.ChearCollectCardItemOnChangeSeason();
    EXPECT_EQ(box.TrySpawnItem(board), "Candy_1");
    box.AddRewardItem(board, { "Season_Pack1", 1 }); // a pack of the next season: the old one's mark doesn't hide it
    EXPECT_EQ(box.TrySpawnItem(board), "Season_Pack1");

    box.SetSaveDataFromFirestore(Json::parse(R"({"moonBase": ["Candy_1"], "mainLine": ["Season3_Pack2", "Candy_2"]})"));
    EXPECT_EQ(box.GetSaveDataToFirestore().write(), R"({"mainLine":["Season_Pack2","Candy_2"]})");
}
