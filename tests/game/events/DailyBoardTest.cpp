// The boards of the day's event and its leaf of the calendar, played by touch.
#include "base/TimeManager.h"
#include "engine/scene/Scene.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"
#include "game/events/daily/UIPanel_DungeonTask.h"
#include "game/mainline/screen/BoardEntry.h"
#include "game/mainline/screen/UIPanel_Merge.h"
#include "game/mainline/screen/UI_TaskItemEvent.h"
#include "game/shell/rewards/Item_Reward.h"
#include "game/shell/rewards/UIPanel_ShowRewards.h"
#include "game/shell/wallet/TopResourceManager.h"
#include "tests/support/Mainline.h"
#include "tests/support/OwnTable.h"
#include "ui/panels/UISystem.h"
#include "ui/tutorial/UI_TutorManager.h"

using L = MergeLevelType;

// Plays the event of the day on its board with simulated touches, and checks what the player sees
// and is paid. A test calls begin, which writes a save, starts the game from it and opens the
// board; fulfil then lays out what the event asks for, and collect takes the gifts and checks that
// the board has closed. The saved gifts hold 55 coins, so tests read coins() beforehand and look
// for exactly that much more. counter is set by open, so it can't be used before begin has run.
struct DailyBoardTest : MainlineTest {
    void begin(L type) // begins a day with this event, and opens its board
    {
        line().SetSaveDataFromFirestore(Json::Object { { "level", 6 } });
        // The record goes in before the restart, because the game reads it as it starts. Its two
        // gifts, 55 coins and one Blender_1, are the numbers the tests count on.
        SaveUtils::SetString("Save_Key_DailyActiveSystem",
            QString(R"({"Daily_Type":%1,"ItemRewardList":[{"name":"Coins","num":55},{"name":"Blender_1","num":1}]})")
                .arg(int(type)));
        // Dated now, so the start takes the record as today's and keeps its board instead of
        // stepping on to the next one.
        SaveUtils::SetLong("SaveKey_Daily_LastRefreshDate", SaveUtils::Ticks(TimeManager::ServerUtcNow()));
        restartGame();
        ASSERT_EQ(day().Daily_Type(), type);
        UI_TutorManager::Instance().CloseTutor();
        TopResourceManager::Make();
        open();
    }
    void open()
    {
        ASSERT_TRUE(BoardEntry::ShowMergePanelByLevelType(day().Daily_Type()));
        run(3);
        auto* panel = panels().TryGetUI<UIPanel_Merge>("UIPanel_Merge");
        ASSERT_TRUE(panel);
        counter = qobject_cast<UI_TaskItemEvent*>(panel->targetItemParent->icon());
        ASSERT_TRUE(counter);
    }
    // Serves both kinds of aim: the items that the definition lists, and hearts where the board
    // has a score target. A board without one has target 0 and skips the hearts. The board is
    // emptied first, so that there are free cells around the middle.
    void fulfil()
    {
        const auto type = day().Daily_Type();
        emptyBoard();
        for (const auto& aim : DailyDefinition::Find(type)->AmiMergeItems)
            for (int i = 0; i < aim.num; ++i)
                put(*board().TryGetNearEmptyGrid({ 4, 4 }), aim.name);
        board().AddOrRemoveItemData();
        if (const int hearts = day().Score(type).target)
            GameManager::Instance().GiveRewardItem({ "love", hearts }, "test", stage().center());
        run(1.5);
    }
    UIPanel_DungeonTask* leaf() const { return panels().TryGetUI<UIPanel_DungeonTask>("UIPanel_DungeonTask"); }
    void collect() // takes what the popup shows, which leads home
    {
        run(3);
        auto* popup = panels().TryGetUI("UIPanel_ShowRewards");
        ASSERT_TRUE(popup);
        click(findItem(popup, "collect"));
        run(5);
        EXPECT_FALSE(panels().TryGetUI("UIPanel_Merge"));
        EXPECT_FALSE(day().GetNoComplete());
    }
    static DailyActiveSystem& day() { return DailyActiveSystem::Instance(); }
    // Asked for each time, since a game that begins anew has a new one.
    static UISystem& panels() { return UISystem::Instance(); }
    static int coins() { return Currencies::Instance().Coins(); }

    // A QPointer turns null by itself when its object is deleted, which lets
    // WhoIsInTheShopIsNotLedHome check that the counter has gone.
    QPointer<UI_TaskItemEvent> counter;
};

struct EveryDay : DailyBoardTest, testing::WithParamInterface<L> {};
// The lambda names each case after its board, so a failure shows which of the eight was played.
INSTANTIATE_TEST_SUITE_P(, EveryDay,
    testing::Values(L::daily1, L::daily2, L::daily3, L::daily4, L::daily5, L::daily6, L::daily7, L::daily8),
    [](auto& info) { return GetName(info.param).toStdString(); });

TEST_P(EveryDay, IsHandedInOnceHoweverQuicklyOneTaps)
{
    begin(GetParam());
    const int before = coins();
    EXPECT_FALSE(counter->btn_Complete->isVisible());
    fulfil();
    picture("day-" + GetName(GetParam()));
    // The point is worked out once, since the second click has to land on the same spot even if
    // the first has changed the button.
    const QPointF place = centerOf(counter->btn_Complete);
    click(place);
    click(place);
    collect();
    // Two taps, one payment: 55 more, not 110.
    EXPECT_EQ(coins(), before + 55);
}

TEST_F(DailyBoardTest, TheShelfTellsWhatIsWantedAndHowItIsMade)
{
    begin(L::daily2);
    emptyBoard();
    // The items add up from row to row, as the board is emptied just once. daily2 asks for three
    // Desserts_7 and three Candy_7, which makes 6; a fourth Desserts_7 leaves the count at 3 and
    // the next find at Candy_7.
    const std::tuple<const char*, const char*, const char*> steps[] {
        // the item that comes, the finds so far, and the find that is wanted next
        { "", "0/6", "Desserts_7" },
        { "Desserts_7", "1/6", "Desserts_7" },
        { "Desserts_7", "2/6", "Desserts_7" },
        { "Desserts_7", "3/6", "Candy_7" },
        { "Desserts_7", "3/6", "Candy_7" }, // one too many
        { "Candy_7", "4/6", "Candy_7" },
    };
    for (const auto& [item, pieces, next] : steps) {
        if (*item)
            put(*board().TryGetNearEmptyGrid({ 4, 4 }), item);
        board().AddOrRemoveItemData();
        run(.1);
        EXPECT_EQ(counter->t_Pieces->text(), pieces);
        EXPECT_EQ(counter->property("lacking"), next);
        // The last step is the item one level below the wanted one, so Desserts_7 goes with
        // Desserts_6.
        EXPECT_EQ(counter->property("lastStep"), QString(next).replace("7", "6"));
    }
    run(1);
    picture("shelf");
    click(counter->itemRoot);
    run(.5);
    // The speech gives the whole aim, three of each, though only two Candy_7 are lacking by now.
    EXPECT_TRUE(
        counter->speech->t_Speech->text().contains("3\u00a0×\u00a0Strawberry Cake, 3\u00a0×\u00a0Praline Heart"));
    EXPECT_TRUE(counter->speech->isVisible());
}

TEST_F(DailyBoardTest, ATableMayAskForMoreThanTheShelfHoldsOrForNothing)
{
    // The table is replaced before begin, so that the restart in there starts the game with it.
    // Its 20 and 4 make the 24 of the count.
    useTable("MergeDailyEvent", R"([{"ActivityType":"daily2","Aims":"Desserts_7,20;Candy_7,4"}])");
    begin(L::daily2);
    EXPECT_EQ(counter->t_Pieces->text(), "0/24");
    picture("many");
    useTable("MergeDailyEvent", R"([{"ActivityType":"daily2","Aims":"Desserts_7"}])");
    restartGame();
    EXPECT_FALSE(UI_TaskItemEvent::IsWanted(L::daily2)) << "nothing that can be counted";
}

TEST_F(DailyBoardTest, TheLeafTellsWhatIsMissingAndIsTornOffOnce)
{
    begin(L::daily2);
    const int before = coins();
    click(counter->btn_Rewards);
    run(2);
    picture("leaf");
    ASSERT_TRUE(leaf());
    // Two kinds of item are wanted, Desserts_7 and Candy_7, and two gifts stand in the record that
    // begin writes.
    EXPECT_EQ(leaf()->needItemRoot->childItems().size(), 2);
    EXPECT_EQ(leaf()->rewardsRoot->childItems().size(), 2);
    EXPECT_TRUE(leaf()->btn_Complete->disabled());
    click(leaf()->btn_Complete);
    EXPECT_TRUE(day().GetNoComplete());
    click(leaf()->btn_Close);
    run(1);
    EXPECT_FALSE(leaf());

    fulfil();
    const auto items = board().Items().size();
    click(counter->btn_Rewards);
    run(2);
    // Both points are taken while the leaf is open, as leaf() may be null once the first click has
    // worked.
    const QPointF place = centerOf(leaf()->btn_Complete), cross = centerOf(leaf()->btn_Close);
    click(place);
    click(place);
    click(cross);
    EXPECT_EQ(board().Items().size(), items) << "the board itself is over";
    collect();
    EXPECT_EQ(coins(), before + 55);
}

TEST_F(DailyBoardTest, EnoughHeartsBringTheLeafByThemselves)
{
    begin(L::daily4);
    const int before = coins();
    fulfil();
    // Nothing clicks btn_Rewards here: reaching the heart target has to open the leaf.
    run(3);
    ASSERT_TRUE(leaf());
    click(leaf()->btn_Complete);
    collect();
    EXPECT_EQ(coins(), before + 55);
}

TEST_F(DailyBoardTest, WhatStillLiesThereComesAlong)
{
    begin(L::daily2);
    fulfil();
    for (const char* item : { "Energy_1", "Energy_1", "Coins_1" })
        put(*board().TryGetNearEmptyGrid({ 4, 4 }), item);
    board().AddOrRemoveItemData();
    const int before = coins(), energy = Currencies::Instance().Energy();
    click(counter->btn_Complete);
    run(3);
    QSet<QString> prizes;
    for (auto* cell :
        childrenOf<Item_Reward>(panels().TryGetUI<UIPanel_ShowRewards>("UIPanel_ShowRewards")->groupTrans))
        prizes << cell->lbl_Count->text();
    // Coins_1 is worth 5 and joins the 55 of the gift, which makes 60; two Energy_1 at 5 each make
    // 10; the 1 is the Blender_1.
    EXPECT_EQ(prizes, QSet<QString>({ "60", "1", "10" })) << "all coins together";
    collect();
    EXPECT_EQ(coins(), before + 55 + 5);
    EXPECT_EQ(Currencies::Instance().Energy(), energy + 2 * 5);
}

TEST_F(DailyBoardTest, WhoLeavesOrIsCutOffAfterHandingInIsPaidOnce)
{
    for (const bool isKilled : { false, true }) {
        begin(L::daily2);
        const int before = coins();
        fulfil();
        click(counter->btn_Complete);
        // Long enough for the frame to end and be saved, but the gifts are not collected yet.
        run(.1);
        if (isKilled)
            restartGame(&SavedGameTest::kill);
        else {
            click(panels().TryGetUI<UIPanel_Merge>("UIPanel_Merge")->btn_Close);
            run(8);
            restartGame();
        }
        // Pays what was handed in but not collected. The sum must be 55 on both paths, whether the
        // board was closed or the game was killed.
        OwedRewards::Instance().GiveAll();
        EXPECT_EQ(coins(), before + 55);
        EXPECT_FALSE(day().GetNoComplete());
    }
}

TEST_F(DailyBoardTest, WhoIsInTheShopIsNotLedHome)
{
    begin(L::daily2);
    auto* panel = panels().TryGetUI<UIPanel_Merge>("UIPanel_Merge");
    fulfil();
    click(counter->btn_Complete);
    run(3);
    click(findItem(panels().TryGetUI("UIPanel_ShowRewards"), "collect"));
    // Falls between the click on collect and the way home, for which collect() waits five seconds,
    // so the shop is opened first.
    run(.9);
    click(panel->btn_openShop);
    run(4);
    ASSERT_TRUE(panels().IsFirstUI("UI_InternalShop"));
    ASSERT_TRUE(panels().TryGetUI("UIPanel_Merge"));
    panels().HideUI("UI_InternalShop");
    run(1);
    // The finished event has left the board, though the panel itself is still open.
    EXPECT_FALSE(counter);
    click(panel->btn_OpenTask);
    run(4);
    EXPECT_FALSE(panels().TryGetUI("UIPanel_Merge"));
}

TEST_F(DailyBoardTest, AnEventThatIsOverHasNoLeaf)
{
    begin(L::daily2);
    // Today's event is daily2, so a leaf for daily3 has nothing to stand for.
    panels().ShowUI(UIPanelData_DungeonTask(L::daily3));
    // The same panel, by a request that names no event.
    panels().ShowUI(UIPanelDataBase("UIPanel_DungeonTask", UIShowLayer::Popup));
    run(2);
    EXPECT_FALSE(leaf());
}
