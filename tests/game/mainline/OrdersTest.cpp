/*
 * These tests drive the order manager of the main line as a player would: put items on the board,
 * serve orders, end levels, open chests. Most begin by loading a small hand-made cloud copy, which
 * sets level, stars and open orders in one go, and then compare what the singletons report.
 * Restarts in between show what was really saved, since the managers must then rebuild their state
 * from it.
 */
#include "base/GameTable.h"
#include "base/SaveUtils.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/mainline/orders/MergeChapterRewardDefinition.h"
#include "game/mainline/orders/MergeStarRewardDefinition.h"
#include "game/mainline/orders/Openings.h"
#include "game/shell/rewards/FlyTargets.h"
#include "game/shell/rewards/OwedRewards.h"
#include "tests/support/Mainline.h"
#include "ui/panels/UISystem.h"

struct OrdersTest : MainlineTest {};

TEST_F(OrdersTest, ANewPlayerBeginsWithTheFirstLevelsOrders)
{
    EXPECT_EQ(line().curLevelIndex(), 1);
    EXPECT_EQ(line().leftTaskIdList(), QStringList({ "1_1", "1_2", "1_3", "1_4" }));
    // The level has a key of its own besides the record of the orders. ADamagedSaveKeepsTheLevel
    // leans on this second copy.
    EXPECT_EQ(SaveUtils::GetInt("SaveKey_curLV"), 1);
    EXPECT_FALSE(line().CanCompleteLevel());
}

TEST_F(OrdersTest, LevelsWithOnePictureAreAChapter)
{
    const auto& chapters = ChapterData::All();
    ASSERT_EQ(chapters.size(), 9);
    EXPECT_EQ(chapters[0].picture, "chapter00_Skin");
    EXPECT_EQ(chapters[8].taskIdList, QStringList({ "36_final", "37_final", "38_final", "39_final", "40_final" }));
    // Chapters are counted from 0 here, so index 8 is the ninth and last one, and its range
    // includes both ends: levels 36 to 40.
    EXPECT_EQ(std::pair(chapters[8].minLevel, chapters[8].maxLevel), std::pair(36, 40));
    const auto* last = TaskGoalsDefinition::Find("40_final");
    EXPECT_EQ(last->UnLockAreaIndexList, QList({ 21, 22, 23, 24, 25 }));
    EXPECT_EQ(last->ChapterRewardList, Rewards({ { "gems", 20 }, { "RewardChest_1", 1 } }));
    EXPECT_EQ(line().PlayerMaxLevel(), 40);
}

TEST_F(OrdersTest, AnOrderIsServedOnceAndOnlyWhole)
{
    emptyBoard();
    put({ 1, 1 }, "Desserts_3");
    put({ 2, 1 }, "Candy_2");
    // One Desserts_3 and one Candy_2 are enough for some open order, though not for 1_4. The
    // refused order must leave both items on the board.
    EXPECT_TRUE(line().HasTaskCanClaim());
    EXPECT_FALSE(line().CompleteTask("1_4")); // this order wants two Desserts_3
    EXPECT_EQ(board().Items().size(), 2);
    // The second Desserts_3 lies in the store pack, and a third is locked on the board. Three
    // items are delivered: two from the board and one from the pack, so the pack counts as stock
    // and the locked item doesn't.
    board().storePackList.insert(MergeItemData::Create("Desserts_3"));
    put({ 3, 1 }, "Desserts_3")->IsLocked = true;

    const int coins = Currencies::Instance().Coins();
    const auto delivered = line().CompleteTask("1_4");
    ASSERT_TRUE(delivered);
    EXPECT_EQ(delivered->items.size(), 3);
    EXPECT_EQ(board().Items().size(), 1); // only the webbed one is left
    // The 10 coins are paid by CompleteTask itself, before any reward flies. Other rewards come
    // back in the result, and the caller has to hand them on.
    EXPECT_EQ(Currencies::Instance().Coins(), coins + 10);
    const auto inBag = [] { return RewardBoxManager::Instance().TrySpawnItem(MergeLevelType::mainLine); };
    EXPECT_EQ(inBag(), "") << "it is shown when it has landed there";
    // The flight needs to know which board's bag it ends in. Only after it has run does the bag of
    // the main line yield Coins_1.
    FlyTargets::Instance().board = MergeLevelType::mainLine;
    GameManager::Instance().GiveRewardItem_anim(delivered->rewards, {});
    run(3);
    EXPECT_EQ(inBag(), "Coins_1");
    EXPECT_EQ(line().YellowStarNum(), 1);
    EXPECT_FALSE(line().CompleteTask("1_4"));
    EXPECT_FALSE(line().CompleteTask("2_1")); // an order of another level
}

TEST_F(OrdersTest, ThoseThatCanBeServedComeFirst)
{
    emptyBoard();
    put({ 1, 1 }, "Desserts_2");
    put({ 2, 1 }, "Candy_3");
    put({ 3, 1 }, "Candy_3");
    // Two Candy_3 serve 1_3, so it moves to the front. The others keep the order they had: 1_1,
    // 1_2, 1_4.
    EXPECT_EQ(line().ReturnSortTask(), QStringList({ "1_3", "1_1", "1_2", "1_4" }));
    // Repeats stay in this list, and an item has to match exactly: the Desserts_2 on the board
    // doesn't stand in for a Desserts_3.
    EXPECT_EQ(line().GetLackTaskItemList(), QStringList({ "Candy_2", "Desserts_3", "Desserts_3", "Candy_2" }));
    EXPECT_TRUE(BoardOrders::WantedItems(MergeLevelType::mainLine).contains("Candy_2"));
}

TEST_F(OrdersTest, NoOrderAsksForWhatNobodyCanMake)
{
    // Candy_2 twice, and an item that the tables don't have.
    const Json row = Json::Object { { "Goal_ID", "1_1" }, { "TargetPrefab_1", "Candy_2,3" },
        { "TargetPrefab_2", "Moon,2" }, { "TargetPrefab_3", "Candy_2,1" } };
    // Equal items are added up in the place of the first, 3 + 1 = 4. The unknown one turns into a
    // single Candy_9, whatever its own number was.
    EXPECT_EQ(TaskGoalsDefinition(TableRow(row)).needItemList, Rewards({ { "Candy_2", 4 }, { "Candy_9", 1 } }));
}

// What a player owns, wherever it lies: a parcel that isn't opened yet counts too.
static QString all()
{
    // The map is sorted by name, so two states with the same belongings give the same text. Stars
    // and level are in it too: a step that was saved by half would match neither the text before
    // nor the one after.
    QMap<QString, int> owned { { "coins", Currencies::Instance().Coins() }, { "gems", Currencies::Instance().Gems() },
        { "energy", Currencies::Instance().Energy() }, { "stars", TaskGoalsManager::Instance().YellowStarNum() },
        { "level", TaskGoalsManager::Instance().curLevelIndex() } };
    for (const auto& item : MergeMapData::Open()->Items())
        ++owned[item->PrefabName()];
    // A box lists a name once for each item, while a parcel has a name with a number. That's why
    // one loop counts up by one and the other adds.
    const Json boxes = RewardBoxManager::Instance().GetSaveDataToFirestore();
    for (const auto& name : boxes["mainLine"].array())
        ++owned[name.toQString()];
    const Json parcels = OwedRewards::Instance().GetSaveDataToFirestore();
    for (const auto& parcel : parcels.array())
        for (const auto& reward : parcel["rewards"].array())
            owned[reward["name"].toQString()] += int(reward["num"].toInt());
    QString text;
    for (const auto& [name, count] : owned.toStdMap())
        text += QString("%1 %2, ").arg(name).arg(count);
    return text;
}

// An order, a level's end and the two chests each land with all they take and give, or not at all.
TEST_F(OrdersTest, AKilledGameHasAllOfAStepOrNothing)
{
    const std::function<bool()> steps[] {
        [] { return line().CompleteTask("1_3").has_value(); },
        [] { return line().CompleteLevel(); },
        [] { return line().OpenStarChest().has_value(); },
        [] { return line().OpenLevelChest().has_value(); },
    };
    // Step 0 needs order 1_3 open in level 1. The other three start in level 4 with no order left,
    // which lets the level end, and with 12 stars, enough for the first star chest. The list of
    // orders is passed as text that holds JSON, not as an array.
    const auto prepare = [](int step) {
        line().SetSaveDataFromFirestore(Json::Object { { "level", step ? 4 : 1 }, { "starNum", 12 },
            { "finalTask", step ? "4_final" : "1_final" }, { "idList", step ? "[]" : R"(["1_3"])" } });
        for (int x : { 1, 2 })
            put({ x, 1 }, "Candy_3");
    };
    for (int step = 0; step < 4; ++step)
        for (const bool hasLanded : { false, true }) {
            prepare(step);
            // The prepared state has to be saved first. Otherwise a kill would fall back to
            // something older than the text in "before".
            run(.1);
            const QString before = all();
            EXPECT_TRUE(steps[step]()) << step;
            const QString after = all();
            // Without this, a step that does nothing would pass both rounds.
            EXPECT_NE(before, after);
            // One turn of the loop is what saves the step. Left out, the kill comes while
            // everything is still only in memory, and all of it must be gone.
            if (hasLanded)
                loop().tick(.001);
            restartGame(&SavedGameTest::kill);
            EXPECT_EQ(all(), hasLanded ? after : before) << step;
        }
}

TEST_F(OrdersTest, ALevelEndsOnceAndDoubledPaysTwice)
{
    for (const bool isDouble : { false, true }) {
        line().SetSaveDataFromFirestore(
            Json::Object { { "level", 5 }, { "finalTask", "5_final" }, { "idList", "[]" } });
        // Level 5 pays 2 gems of its own and 20 for the chapter, so a round ends with 22 more, or
        // with 24 when doubled.
        const int gems = Currencies::Instance().Gems();
        QList<int> heard;
        // Both signals write to the same list, so {5, 6} checks their order as well: first the
        // level that ended, then the one that begins.
        line().levelCompleted.listen(nullptr, [&](int level) { heard << level; });
        line().changeLevelAction.listen(nullptr, [&](int level) { heard << level; });
        EXPECT_TRUE(line().CompleteLevel({ .isDouble = isDouble }));
        // The second call finds level 6 with its orders still open, so there is nothing to end.
        EXPECT_FALSE(line().CompleteLevel({ .isDouble = isDouble }));
        // The listeners hold a reference to "heard", which dies at the end of this round. They
        // have to go before that, or the next round would call into a dead list.
        line().levelCompleted.forgetAll();
        line().changeLevelAction.forgetAll();
        EXPECT_EQ(heard, QList({ 5, 6 }));
        EXPECT_EQ(line().leftTaskIdList(), TaskLevelData::Find(line().curLevelIndex())->taskIdList);
        run(1);
        UISystem::Instance().HideUI("UIPanel_ShowRewards");
        run(1);
        // The chapter's 20 gems aren't doubled.
        EXPECT_EQ(Currencies::Instance().Gems(), gems + 20 + (isDouble ? 4 : 2));
    }
}

TEST_F(OrdersTest, AfterTheLastLevelNothingIsLeftUntilTheGameGrows)
{
    line().SetSaveDataFromFirestore(Json::Object { { "level", 40 }, { "finalTask", "40_final" }, { "idList", "[]" } });
    // Chests up to the eighth count as taken, which leaves the one behind level 40. The restart
    // makes the manager read this number.
    SaveUtils::SetInt("ChapterRewardLastGotId", 8);
    restartGame();
    EXPECT_FALSE(line().CanOpenLevelChest());
    EXPECT_TRUE(line().CompleteLevel());
    EXPECT_TRUE(line().IsCompleteAllChapter() && !line().CanCompleteLevel());
    // There is no level 41 to go to, so the number stays at 40, and the end shows only in
    // IsCompleteAllChapter and in the chest.
    EXPECT_EQ(line().curLevelIndex(), 40);
    EXPECT_TRUE(line().CanOpenLevelChest()); // the chest behind the last level

    // Saved when 39 was the last level.
    line().SetSaveDataFromFirestore(Json::Object { { "level", 39 }, { "finalTask", "39_final" } });
    restartGame();
    // Level 39 was finished, so after the restart the player stands in 40 with all of its orders
    // open, and the line no longer counts as complete.
    EXPECT_EQ(line().curLevelIndex(), 40);
    EXPECT_FALSE(line().IsCompleteAllChapter());
    EXPECT_EQ(line().leftTaskIdList(), TaskLevelData::Find(40)->taskIdList);
}

TEST_F(OrdersTest, ADamagedSaveKeepsTheLevel)
{
    // The texts are cut short, empty, without the expected fields, of the wrong kind, or with a
    // word for a number. In each case the level comes from SaveKey_curLV, and its orders all open
    // again.
    for (const QString damaged : { "{\"curLevelIndex\":12,", "", "{}", "[]", "{\"curLevelIndex\":\"x\"}" }) {
        SaveUtils::SetString("GoalsTask", damaged);
        SaveUtils::SetInt("SaveKey_curLV", 12);
        restartGame();
        EXPECT_EQ(line().curLevelIndex(), 12) << damaged.toStdString();
        EXPECT_EQ(line().leftTaskIdList(), TaskLevelData::Find(line().curLevelIndex())->taskIdList);
    }
    // The unreadable text is kept under a second key. The last one of the loop is what remains
    // there.
    EXPECT_EQ(SaveUtils::GetString("GoalsTask_damaged"), "{\"curLevelIndex\":\"x\"}");
    SaveUtils::DeleteKey("GoalsTask"); // as if lost with a page of the file
    restartGame();
    EXPECT_EQ(line().curLevelIndex(), 12);
}

TEST_F(OrdersTest, TheCloudCopyIsWhatWasPlayed)
{
    emptyBoard();
    for (int x : { 1, 2 })
        put({ x, 1 }, "Candy_3");
    line().CompleteTask("1_3");
    const auto copy = line().GetSaveDataToFirestore();
    // The list is text and is compared as such, so the order of the names and the missing spaces
    // matter.
    EXPECT_EQ(copy["idList"], Json(R"(["1_1","1_2","1_4"])"));
    // The level as text, and no list of orders: all are open.
    line().SetSaveDataFromFirestore(Json::Object { { "level", "3" } });
    EXPECT_EQ(line().leftTaskIdList(), TaskLevelData::Find(line().curLevelIndex())->taskIdList);
    line().SetSaveDataFromFirestore(copy);
    restartGame();
    // Loading a copy and restarting must give back the very same copy, or progress would drift
    // with each sync.
    EXPECT_EQ(line().GetSaveDataToFirestore(), copy);
}

TEST_F(OrdersTest, WhoPlayedBeforeThingsOpenedOneByOneLosesNothing)
{
    const auto opened
        = [] { return std::pair(Openings::Instance().Has("dungeon1", 11), Openings::Instance().Has("dungeon2", 17)); };
    Json::Object copy { { "level", 9 }, { "keptOpen", "" } };
    line().SetSaveDataFromFirestore(copy);
    restartGame();
    EXPECT_EQ(opened(), std::pair(false, false));
    // This takes off the last entry, so "keptOpen" has to stay the last one in the list above.
    copy.pop_back(); // older games have no "keptOpen"
    line().SetSaveDataFromFirestore(copy);
    // Without the key, level 9 gets the opening of dungeon1 as a thing it already had, but not
    // that of dungeon2. At level 17, further down, both are open even with the key.
    EXPECT_EQ(opened(), std::pair(true, false));
    SaveUtils::DeleteKey("KeptOpen"); // older games haven't saved this, either
    restartGame();
    EXPECT_EQ(opened(), std::pair(true, false));
    line().SetSaveDataFromFirestore(Json::Object { { "level", 17 }, { "keptOpen", "" } });
    EXPECT_EQ(opened(), std::pair(true, true));
}

TEST_F(OrdersTest, ARandomProducerStaysUntilTheOrderIsServed)
{
    const auto& task = *TaskGoalsDefinition::Find("2_2"); // pays Con_1: some producer
    const auto producer = task.GetMyReward().last();
    EXPECT_EQ(producer.name, "Blender_1"); // the only chain of that level
    line().SetSaveDataFromFirestore(Json::Object { { "level", 30 } });
    QSet<QString> drawn;
    for (int i = 0; i < 300; ++i) {
        // A draw is remembered: asking twice gives the same producer, so what the player sees is
        // what gets paid. Only RemoveTaskRandomReward makes room for a new draw.
        EXPECT_EQ(task.GetMyReward(), task.GetMyReward());
        drawn << task.GetMyReward().last().name;
        TaskGoalsDefinition::RemoveTaskRandomReward("2_2");
    }
    // With 300 draws, missing one of seven about equally likely producers is practically
    // impossible.
    EXPECT_EQ(drawn.size(), 7);
}

TEST_F(OrdersTest, ChestsOpenInTurnForStarsAndLevels)
{
    const auto setStars = [](int stars, int level) {
        line().SetSaveDataFromFirestore(Json::Object { { "starNum", stars }, { "level", level } });
    };
    setStars(9, 3);
    // Nine stars are one short and level 3 is one too low. The chain goes on to OpenStarChest only
    // because both checks before it are false, so opening is tried as well and must give nothing.
    EXPECT_FALSE(line().CanOpenStarChest() || line().CanOpenLevelChest() || line().OpenStarChest());
    setStars(12, 4);
    EXPECT_EQ(line().OpenStarChest(), MergeStarRewardDefinition::Find(1)->rewardItemList);
    EXPECT_EQ(line().OpenLevelChest(), MergeChapterRewardDefinition::Find(1)->rewardItemList);
    // The first chest costs 10 of the 12 stars, and the rest is kept towards the next one.
    EXPECT_EQ(line().YellowStarNum(), 2);
    EXPECT_FALSE(line().OpenStarChest() || line().OpenLevelChest());
    EXPECT_EQ(line().StarChest()->Id, 2);
    // The second level chest waits for level 6, so at level 4 it stays shut.
    EXPECT_EQ(line().LevelChest()->Chapter, 6);
}
