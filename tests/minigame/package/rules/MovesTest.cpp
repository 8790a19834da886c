// A level of the tile game, move by move.
#include "engine/run/Random.h"
#include "minigame/package/rules/Manager_MatchGame.h"
#include <gtest/gtest.h>

using namespace Match;

// The listeners set in begin() write one letter per event into `told`, so a test can check both
// what was reported and in which order. A triple is written as the tray position of its first
// tile, 'c' is any change, 's' a shuffle, 'g' a new pile, and 'W' or 'L' the end.
struct TileMoves : testing::Test {
    // All tiles lie side by side, three of each kind. `cover` has those that lie on others: { lower, upper }.
    static MatchLevelGroupConfig pile(int tiles, int kinds, const QList<std::pair<int, int>>& cover = {})
    {
        MatchLevelGroupConfig group;
        group.items.resize(tiles);
        // Each overlap is entered at both tiles, so a pair such as { 0, 1 } makes tile 1 the upper
        // neighbour of 0 and tile 0 the lower neighbour of 1. The indices must be below `tiles`,
        // as nothing checks them here.
        for (auto [lower, upper] : cover) {
            group.items[lower].mHighLevelItems_.append(upper);
            group.items[upper].mLowLevelItems_.append(lower);
        }
        group.mMaxUseItemType_ = kinds;
        for (int i = 0; i < kinds; ++i)
            group.mRandomUseMatchItemTypesList_.append(QString(QChar('a' + i)));
        group.mUseAllRandomAlgorithm_ = true;
        return group;
    }
    // Replaces the running game but keeps `told`, so a test that begins twice must clear it to see
    // only the later events. What the constructor does goes unrecorded, because the listeners are
    // added after it.
    void begin(std::vector<MatchLevelGroupConfig> piles, MatchGameMode mode = MatchGameMode::eJigsaw)
    {
        auto level = std::make_shared<MatchLevelConfig>();
        level->mGroupsConfigList_ = std::move(piles);
        game = std::make_shared<Manager_MatchGame>(level, QStringList(), mode);
        game->eliminated.listen(nullptr, [this](const QList<int>&, int place) { told += QString::number(place); });
        game->shuffled.listen(nullptr, [this] { told += 's'; });
        game->groupBegun.listen(nullptr, [this] { told += 'g'; });
        game->changed.listen(nullptr, [this] { told += 'c'; });
        game->ended.listen(nullptr, [this] { told += game->IsWon() ? 'W' : 'L'; });
    }

    QString face(int tile) const { return game->Tiles()[tile].mFaceTypeStr_; }
    QString tray() const
    {
        QString faces;
        for (int tile : game->CollectingItems())
            faces += face(tile);
        return faces;
    }
    // Returns the lowest index that fits, so a test can call it just before take() to learn which
    // tile will be taken. For a kind that has no free tile, take() passes the -1 on to Collect(),
    // which refuses it, and the expectation names the kind.
    int find(QChar kind) const // a free tile of this kind; -1: there is none
    {
        for (int tile = 0; tile < int(game->Tiles().size()); ++tile)
            if (face(tile) == kind && game->CanColect(tile))
                return tile;
        return -1;
    }
    void take(const QString& kinds)
    {
        for (QChar kind : kinds)
            EXPECT_TRUE(game->Collect(find(kind))) << kind.toLatin1();
    }

    std::shared_ptr<Manager_MatchGame> game;
    QString told;
};

TEST_F(TileMoves, EqualOnesLieSideBySideAndThreeAreGone)
{
    begin({ pile(21, 7) });
    take("abcab");
    EXPECT_EQ(tray(), "aabbc");
    told.clear();
    // The third b joins the two at positions 2 and 3, so the triple starts at 2 and is reported
    // before the change: "2c".
    take("b");
    EXPECT_EQ(tray(), "aac");
    EXPECT_EQ(told, "2c");
    // Tiles in the tray still count as left: 15 in the pile and 3 in the tray make 18.
    // AllItemsCount() keeps the number the level began with.
    EXPECT_EQ(game->GetMatchItemsLeftCountInAllGroup(), 18);
    EXPECT_EQ(game->AllItemsCount(), 21);
}

TEST_F(TileMoves, OnlyFreeTilesCanBeTaken)
{
    // A tower of three: 0 lies under 1 and 1 under 2, so at first only 2 is free.
    begin({ pile(3, 1, { { 0, 1 }, { 1, 2 } }) });
    // Two covered tiles and an index just outside either end. A refused move must not report
    // anything, or the view would react to it.
    for (int tile : { 0, 1, -1, 3 })
        EXPECT_FALSE(game->Collect(tile));
    EXPECT_EQ(told, "");
    EXPECT_TRUE(game->Collect(2));
    EXPECT_FALSE(game->Collect(2));
    EXPECT_FALSE(game->Collect(0));
    EXPECT_TRUE(game->Collect(1));
    // Undo puts tile 1 back on tile 0, which is covered again from then on.
    EXPECT_TRUE(game->DoRollbackLogic());
    EXPECT_FALSE(game->Collect(0));
}

TEST_F(TileMoves, TheSeventhMustCompleteSomething)
{
    begin({ pile(21, 7) });
    take("aabbcc");
    // This is the seventh tile, but it completes the a's, which leave before the tray is judged
    // full. Then d and e make six, and f is a seventh that completes nothing, so the game is lost.
    take("a");
    EXPECT_EQ(tray(), "bbcc");
    take("de");
    EXPECT_FALSE(game->IsGameOver());
    told.clear();
    take("f");
    EXPECT_EQ(told, "cL");
    EXPECT_EQ(tray(), "bbccdef");

    // After the end nothing is allowed but Revive().
    EXPECT_FALSE(game->Collect(find('b')));
    EXPECT_FALSE(game->DoRollbackLogic());
    EXPECT_FALSE(game->DoRecycleLogic());
    EXPECT_FALSE(game->DoShuffleLogic());
    // Must be read before Revive(), which puts exactly these three aside, one on each stack in
    // this order, and leaves 7 - 3 = 4 in the tray.
    const QList<int> promised = game->ToPutAside();
    ASSERT_EQ(promised.size(), 3);
    EXPECT_TRUE(game->Revive());
    EXPECT_FALSE(game->Revive());
    EXPECT_EQ(tray().size(), 4);
    for (int stack = 0; stack < 3; ++stack)
        EXPECT_EQ(game->Aside()[stack], QList { promised[stack] });
    EXPECT_FALSE(game->IsPopCardAction());
    EXPECT_TRUE(game->Collect(find('g')));
}

TEST_F(TileMoves, UndoGoesBackToTheLastTriple)
{
    begin({ pile(21, 7) });
    take("ab");
    // Looked up before the move, since afterwards find() would return another a.
    const int last = find('a');
    take("a");
    EXPECT_TRUE(game->DoRollbackLogic());
    EXPECT_EQ(tray(), "ab");
    EXPECT_EQ(game->Tiles()[last].place, MatchTile::Pile);
    EXPECT_TRUE(game->DoRollbackLogic());
    EXPECT_TRUE(game->DoRollbackLogic());
    // Three tiles were taken and three moves undone, so there is nothing left to undo.
    EXPECT_FALSE(game->DoRollbackLogic());
    EXPECT_EQ(game->GetMatchItemsLeftCountInAllGroup(), 21);

    take("baaa");
    // The b was taken before the triple, yet even that move can't be undone any more: a triple
    // ends everything that came before it.
    EXPECT_FALSE(game->DoRollbackLogic());
    EXPECT_EQ(tray(), "b");
}

TEST_F(TileMoves, WhatLiesAsideIsTakenFromTheTopAndGoesBackThere)
{
    begin({ pile(21, 7) });
    EXPECT_FALSE(game->DoRecycleLogic());
    take("ab");
    const int first = game->CollectingItems()[0];
    // With two tiles in the tray both go aside, a to the first stack and b to the second. The c
    // put aside later starts at the first stack again and so comes to lie on a.
    EXPECT_TRUE(game->DoRecycleLogic());
    EXPECT_FALSE(game->DoRollbackLogic());
    take("c");
    const int second = game->CollectingItems()[0];
    EXPECT_TRUE(game->DoRecycleLogic());
    EXPECT_EQ(game->Aside()[0], QList({ first, second }));
    EXPECT_EQ(game->Aside()[1].size(), 1);
    EXPECT_FALSE(game->Collect(first));
    EXPECT_TRUE(game->Collect(second));
    EXPECT_TRUE(game->Collect(first));
    // Undo runs backwards: `first` returns to its stack before `second`, which restores the order
    // from bottom to top.
    EXPECT_TRUE(game->DoRollbackLogic());
    EXPECT_TRUE(game->DoRollbackLogic());
    EXPECT_EQ(game->Aside()[0], QList({ first, second }));
}

TEST_F(TileMoves, ThreeByChanceArePutAside)
{
    QSet<QString> kept;
    // Three of five tiles go aside, so two stay, and there are 10 such pairs. If all are equally
    // likely, 200 rounds miss a given pair with a chance of 0.9^200, less than one in a billion.
    for (int i = 0; i < 200; ++i) {
        begin({ pile(21, 7) });
        take("abcde");
        game->DoRecycleLogic();
        kept.insert(tray());
        for (int stack = 0; stack < 2; ++stack) // the tiles keep their order from left to right
            EXPECT_LT(face(game->Aside()[stack].last()), face(game->Aside()[stack + 1].last()));
    }
    EXPECT_EQ(kept.size(), 10);
}

TEST_F(TileMoves, ShuffleLeavesTheTrayAndEndsWhatCanBeUndone)
{
    begin({ pile(24, 8) });
    take("abcde");
    told.clear();
    EXPECT_TRUE(game->DoShuffleLogic());
    EXPECT_EQ(told, "sc");
    EXPECT_EQ(tray(), "abcde");
    EXPECT_FALSE(game->DoRollbackLogic());
    take("f");
    EXPECT_FALSE(game->IsPopChangePosition()); // six different tiles in the tray
    EXPECT_FALSE(game->DoShuffleLogic());
    begin({ pile(3, 1) });
    EXPECT_FALSE(game->IsPopChangePosition()); // all tiles are alike
}

TEST_F(TileMoves, TheNextPileFollowsAndTheLastOneWins)
{
    begin({ pile(3, 1), pile(6, 2) });
    EXPECT_EQ(game->GetMatchItemsLeftCountInAllGroup(), 9);
    take("aaa");
    // Two plain moves, then the third a: its triple at position 0, the new pile, and one change
    // for both together. Tiles() holds just the new pile from here on, so earlier tile numbers
    // mean other tiles.
    EXPECT_EQ(told, "cc0gc");
    EXPECT_EQ(game->Tiles().size(), 6);
    EXPECT_EQ(game->GetMatchItemsLeftCountInAllGroup(), 6);
    EXPECT_FALSE(game->DoRollbackLogic());
    told.clear();
    take("aabbba");
    // The third b completes a triple at position 2, behind the two a's. The last a then completes
    // one at 0, and the win is reported after the change.
    EXPECT_EQ(told, "cccc2c0cW");
    EXPECT_EQ(game->GetMatchItemsLeftCountInAllGroup(), 0);
    EXPECT_FALSE(game->Revive());
}

TEST_F(TileMoves, AListenerMayBeginAnotherLevel)
{
    begin({ pile(3, 1) });
    // The listener replaces `game` while Collect() of the old one is still running, so that call
    // has to finish without the test's pointer to it.
    game->ended.listen(nullptr, [this] { begin({ pile(6, 2) }); });
    take("aaa");
    EXPECT_EQ(game->Tiles().size(), 6);

    for (const auto& move : { &Manager_MatchGame::DoRollbackLogic, &Manager_MatchGame::DoRecycleLogic,
             &Manager_MatchGame::DoShuffleLogic }) {
        begin({ pile(6, 2) });
        // Gives undo and putting aside something to work on. It comes before the listener that
        // drops the game, or take() itself would lose it.
        take("a");
        game->changed.listen(nullptr, [this] { game.reset(); });
        EXPECT_TRUE(((*game).*move)());
        EXPECT_FALSE(game);
    }
}

TEST_F(TileMoves, AListenerMayGoOnPlaying)
{
    begin({ pile(21, 7) });
    // Collect() reports the change before the end, so a listener can revive in between. The loss
    // must then not be reported at all.
    game->changed.listen(nullptr, [this] {
        if (game->IsGameOver())
            game->Revive();
    });
    take("abcdefg");
    EXPECT_EQ(tray().size(), 4);
    EXPECT_FALSE(told.contains('L'));
}

TEST_F(TileMoves, TheClockStopsAtZeroAndPlayGoesOn)
{
    MatchLevelConfig level { { pile(3, 1) }, 90 };
    Manager_MatchGame game(std::make_shared<MatchLevelConfig>(level));
    EXPECT_EQ(game.LeftTime(), 90);
    game.RefreshPassLevelLimitTime(1.5);
    // 90 - 1.5 = 88.5 seconds are left, which is given as 89. A step longer than the rest stops at
    // 0 instead of going below.
    EXPECT_EQ(game.LeftTime(), 89);
    game.RefreshPassLevelLimitTime(100);
    EXPECT_EQ(game.LeftTime(), 0);
    EXPECT_TRUE(game.Collect(0));
}

// In the normal mode the first pile has no ice and the second has, so SetUp() plays the first one
// to its end.
struct TileIce : TileMoves {
    void SetUp() override
    {
        begin({ pile(3, 1), pile(12, 4) }, MatchGameMode::eNormal);
        EXPECT_TRUE(iced().isEmpty());
        take("aaa");
    }
    QList<int> iced() const
    {
        QList<int> tiles;
        for (int tile = 0; tile < int(game->Tiles().size()); ++tile)
            if (game->Tiles()[tile].ice > 0)
                tiles.append(tile);
        return tiles;
    }
};

TEST_F(TileIce, MeltsWithFourTapsOnOthersOrIsWon)
{
    ASSERT_EQ(iced().size(), 3);
    EXPECT_EQ(game->IceFaceMaxCount(), 3);
    // `this->` is needed because the new variable already hides the method of the same name.
    const QString face = this->face(iced()[0]);
    // An iced tile can be taken at once and then counts as collected. The same move thaws the
    // others by one step, from 4 to 3.
    EXPECT_TRUE(game->Collect(iced()[0]));
    EXPECT_EQ(game->IceFaceCollectedCount(), 1);
    EXPECT_EQ(game->Tiles()[iced()[0]].ice, 3);

    // Three more moves melt the rest. The iced kind is replaced by d, so that these moves don't
    // take it: if it is b, they take a, d and c.
    for (QChar kind : QString("abc"))
        take(QString(kind == face[0] ? 'd' : kind));
    EXPECT_EQ(iced(), QList<int>());
    take(face);
    // Taken after its ice had melted, the tile adds nothing to the count.
    EXPECT_EQ(game->IceFaceCollectedCount(), 1);

    game->DoShuffleLogic(); // ice that has melted comes back
    // Of the three, one was taken with its ice and one without, so one is left to freeze again.
    EXPECT_EQ(iced().size(), 1);
}

TEST_F(TileIce, JigsawsHaveNone)
{
    begin({ pile(3, 1), pile(12, 4) });
    take("aaa");
    EXPECT_FALSE(game->IsIceItemExist());
    EXPECT_TRUE(iced().isEmpty());
}
