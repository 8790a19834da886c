// The expeditions: when each opens, what ends it, and that it pays once.
#include "game/seasons/boards/DungeonSystem.h"
#include "game/shell/GameManager.h"
#include "tests/support/Mainline.h"
#include "tests/support/OwnTable.h"

using L = MergeLevelType;
using enum DungeonState;

// Rows that the loader has to sort out as well as good ones. "Conduct" is written with a capital,
// "closed" is a state that yields no face, dungeon99 and mainLine are not among the expeditions,
// and NotYetMade_1 is an item without a template.
static const char* const table = R"([
    {"DungeonType": "dungeon1", "State": "unlock", "Title_Key": "shut"},
    {"DungeonType": "dungeon1", "State": "Conduct", "Title_Key": "Quarry", "TaskDescribe_Key": "story",
        "UnlockChapter": "3", "Aim": "Candy_2,2;NotYetMade_1,1;Candy_3,1", "Reward1": "gems,10;coins", "Reward3": "NotYetMade_1,1;Coins_2,1"},
    {"DungeonType": "dungeon1", "State": "closed", "Title_Key": "?"},
    {"DungeonType": "dungeon1", "State": "finished", "Title_Key": "done"},
    {"DungeonType": "dungeon99", "State": "conduct", "Aim": "Candy_2,2"},
    {"DungeonType": "mainLine", "State": "conduct", "Aim": "Candy_2,2"},
    {"DungeonType": "dungeon2", "State": "conduct", "UnlockChapter": "8", "Score": "love,20", "Reward1": "gems,5"},
    {"DungeonType": "dungeon3", "State": "conduct", "UnlockChapter": "15", "Aim": "Candy_2,1", "Reward1": "gems,5"}
])";

struct Expeditions : MainlineTest {
    // The table has to be in place before the restart, so that the game which starts then works
    // with it.
    Expeditions()
    {
        useTable("MergeDungeonSummary", table);
        restartGame();
    }
    static DungeonSystem& all() { return DungeonSystem::Instance(); }
    // Sets the level the way a copy from the cloud does, without playing up to it.
    static void reach(int level) { line().SetSaveDataFromFirestore(Json::Object { { "level", level } }); }
    // One digit for each expedition that the game lists, and one sign for its state, taken from
    // "?-+x" by the state's number. "1x2-" says that the first is finished and the second is seen
    // but still shut. An expedition that isn't listed leaves no trace.
    static QString states()
    {
        QString states;
        for (const auto& [dungeon, state] : all().GetCurrentDungeonState())
            states += GetName(dungeon->type).last(1) + "?-+x"[int(state)];
        return states;
    }
    // Puts the items straight into the bag of dungeon1, one by one, whatever board is open.
    static void store(const char* item, int count)
    {
        for (int i = 0; i < count; ++i)
            MergeLevelManager::Instance().Find(L::dungeon1)->storePackList.insert(MergeItemData::Create(item));
    }
    // The reward names no board, so the board it should count for has to be made the current one
    // first.
    static void gain(const char* reward, int count, L board)
    {
        MergeLevelManager::Instance().ChangeMergeLevelByLevelType(board);
        GameManager::Instance().GiveRewardItem(MergeRewardItem { reward, count }, "", {});
    }
};

TEST_F(Expeditions, OpenAsTheTownGrowsAndOnlyTheNextOneIsSeenBefore)
{
    int told = 0;
    all().CheckDungeonEventByOpen.listen(nullptr, [&] { ++told; });
    // The boards open at levels 3, 8 and 15, and 15 itself is enough. At level 3 the first one
    // opens and the second comes into view, while the third stays unseen until the second is open.
    // Only the first pair needs its type, since the list takes it from there.
    for (const auto& [level, expected] : { std::pair(2, "1-"), { 3, "1+2-" }, { 9, "1+2+3-" }, { 15, "1+2+3+" } }) {
        reach(level);
        EXPECT_EQ(states(), expected) << level;
    }
    line().changeLevelAction(16);
    EXPECT_EQ(told, 1);

    const auto& quarry = *DungeonDefinition::Find(L::dungeon1);
    // Four rows name dungeon1, but "closed" gives no face, so three are left.
    EXPECT_EQ(quarry.faces.size(), 3);
    EXPECT_EQ(quarry.faces[locked].title + quarry.faces[finished].title, "shutdone");
    EXPECT_EQ(all().Title(L::dungeon1), "Quarry");
    // Of "gems,10;coins" and "NotYetMade_1,1;Coins_2,1" two prizes remain: "coins" has no count,
    // and NotYetMade_1 has no template.
    EXPECT_EQ(all().Prizes(L::dungeon1), (Rewards { { "gems", 10 }, { "Coins_2", 1 } })) << "what this game can give";
}

TEST_F(Expeditions, IsHandedInOnceAndForEver)
{
    const int gems = Currencies::Instance().Gems();
    // One Candy_2 more than the two that are asked for, so that the test can see below that just
    // two are taken.
    store("Candy_2", 3);
    store("Candy_3", 1);
    // All the goods are there, so only the level can be what refuses them.
    reach(2);
    EXPECT_FALSE(all().CompleteTask(L::dungeon1, "dungeon1")) << "it is still shut";
    reach(3);
    MergeLevelManager::Instance().Find(L::dungeon1)->DeleteItemInMapAndStore("Candy_3");
    EXPECT_FALSE(all().CompleteTask(L::dungeon1, "dungeon1")) << "something is missing";
    store("Candy_3", 1);
    ASSERT_EQ(all().Open(L::dungeon1).value(0).needItemList.size(), 2) << "nobody could bring the third thing";
    EXPECT_TRUE(reports().contains("dungeon template not found NotYetMade_1"));

    QList<L> told;
    all().CheckDungeonEventByComplete.listen(nullptr, [&](L board) { told << board; });
    const auto delivered = all().CompleteTask(L::dungeon1, "dungeon1");
    ASSERT_TRUE(delivered);
    // Two of Candy_2 and one of Candy_3.
    EXPECT_EQ(delivered->items.size(), 3);
    EXPECT_EQ(MergeLevelManager::Instance().ReturnItemNumByPrefabName("Candy_2", L::dungeon1), 1);
    EXPECT_EQ(told, QList { L::dungeon1 });
    run(.1);
    // The second round goes on from the save of the first, so the same sum of gems in both shows
    // that the ten were paid once, whichever way the game ended.
    for (const auto how :
        { &SavedGameTest::kill, &SavedGameTest::restart }) { // before the popup of the prizes has come
        restartGame(how);
        OwedRewards::Instance().GiveAll();
        EXPECT_EQ(Currencies::Instance().Gems(), gems + 10);
        // The goods are brought again, so that a refusal can only come from the expedition being
        // finished.
        store("Candy_2", 2);
        store("Candy_3", 1);
        EXPECT_FALSE(all().HandIn(L::dungeon1, 0));
        EXPECT_FALSE(all().IsOpen(L::dungeon1));
        EXPECT_EQ(states(), "1x2-");
    }
}

TEST_F(Expeditions, HeartsCountOnTheirOwnBoardAndComeAlongToANewPhone)
{
    reach(8);
    // Hearts are gained on three boards, but only the 15 from dungeon2 may count there. That is
    // short of its 20, so it can't be handed in yet.
    gain("love", 5, L::mainLine);
    gain("love", 5, L::dungeon1);
    gain("love", 15, L::dungeon2);
    EXPECT_EQ(all().Score(L::dungeon2).have, 15);
    EXPECT_EQ(all().Score(L::dungeon1).target, 0);
    EXPECT_FALSE(all().HandIn(L::dungeon2, 0));
    store("Candy_2", 2);
    store("Candy_3", 1);
    ASSERT_TRUE(all().HandIn(L::dungeon1, 0));
    EXPECT_FALSE(reports().contains("trackActivityEnd")) << "no start is reported either";
    const Json copy = all().GetSaveDataToFirestore();

    // The table is set again together with the other phone. There, at level 8, the first
    // expedition is open once more, which shows that nothing came along before the copy is taken
    // over.
    restartGame([this] {
        pickUp(1);
        useTable("MergeDungeonSummary", table);
    });
    reach(8);
    EXPECT_EQ(states(), "1+2+3-");
    all().SetSaveDataFromFirestore(copy);
    all().SetSaveDataFromFirestore(nullptr); // an older game's copy has no expeditions
    restartGame();
    EXPECT_EQ(states(), "1x2+3-");
    // 15 hearts from the copy and 5 new ones make the 20 that are asked for.
    gain("love", 5, L::dungeon2);
    EXPECT_TRUE(all().HandIn(L::dungeon2, 0));
    EXPECT_TRUE(all().Score(L::dungeon2).claimedAll);
}
