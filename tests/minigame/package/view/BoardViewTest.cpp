// The tile game's board under a finger: what is taken, what isn't, and that all tiles come to rest where they belong.
#include "engine/run/Random.h"
#include "tests/support/PicnicScreen.h"

using namespace Match;

// Each layer is shifted by half a tile against the one below, so a tile can lie on up to four
// others.
static const QByteArray heart = R"({ "kinds": 9, "close": 0.5, "layers": [
    { "rows": [" xx xx ", "xxxxxxx", "xxxxxxx", "xxxxxxx", " xxxxx ", "  xxx  ", "   x   "] },
    { "at": [0.5, 0.5], "rows": [" x  x ", "xxxxxx", "xxxxxx", " xxxx ", "  xx  "] },
    { "at": [1, 1], "rows": ["x   x", " x x ", "x x  "] } ] })";
// Two towers of three tiles. They are numbered layer by layer, so 4 and 5 lie on top.
static const QByteArray tower
    = R"({ "kinds": 2, "layers": [{ "rows": ["x x"] }, { "rows": ["x x"] }, { "rows": ["x x"] }] })";

struct Picnic : testing::Test, PicnicScreen {
    void play(const QByteArray& level, MatchGameMode mode = MatchGameMode::eJigsaw)
    {
        begin(level, mode);
        // Lets the dealt tiles land first, as taps don't count while they fall. Tests about the
        // falling itself call begin() directly.
        run(2);
    }
    int placeOf(int id) const { return game->Tiles()[id].place; }
};

TEST_F(Picnic, ATapLiftsItsTileAtOnceAndTakesIt)
{
    play(heart);
    picture("picnic");
    const int taken = free().last();
    press(at(taken));
    EXPECT_GT(tile(taken)->scale(), 1.05); // lifted at once: no frame has passed
    release(at(taken));
    EXPECT_EQ(game->CollectingItems(), QList { taken });
    run(1);
    EXPECT_EQ(wrongViews(), "");
}

TEST_F(Picnic, AFingerThatLeavesItsTileTakesNothing)
{
    play(heart);
    const QPointF from = at(free().last());
    // A finger may stray 40 from where it pressed and still take the tile, but not 300.
    drag(from, from + QPointF(40, 0));
    EXPECT_EQ(game->CollectingItems().size(), 1); // a finger that trembles still takes the tile
    run(1);
    const int next = free().last();
    drag(at(next), at(next) + QPointF(0, 300));
    EXPECT_EQ(game->CollectingItems().size(), 1);
    run(1);
    EXPECT_EQ(wrongViews(), "");
}

TEST_F(Picnic, TheNearestFreeTileIsMeant)
{
    // Tiles 0 to 3 lie in the first row with gaps beside 0 and 1. Tile 4 lies across 2 and 3, and
    // tile 5 lies apart and makes the number whole triples.
    play(
        R"({ "kinds": 1, "layers": [{ "rows": ["x x xx"] }, { "at": [4.5, 0], "rows": ["x"] }, { "at": [2, 3], "rows": ["x"] }] })");
    const QRectF first = board->mapRectToItem(stage().canvas, tile(0)->HomeRect());
    // Beside a free tile there is some room for a clumsy finger: 15 from its edge still means it,
    // 40 doesn't.
    click({ first.right() + 40, first.center().y() });
    EXPECT_EQ(placeOf(0), MatchTile::Pile);
    click({ first.right() + 15, first.center().y() });
    EXPECT_EQ(placeOf(0), MatchTile::Tray);
    const int cover = 4; // the tile that lies on two others
    run(1);
    const QRectF upper = board->mapRectToItem(stage().canvas, tile(cover)->HomeRect());
    // The places at rest, noted before the tap, to compare with while both tiles move.
    const QPointF covered = tile(2)->position(), above = tile(cover)->position();
    click({ upper.left() - 40, upper.center().y() });
    // Short enough to catch both in the middle of their movement. After it they would be back
    // where they were.
    run(.05);
    EXPECT_NE(tile(2)->position(), covered); // the covered tile shakes its head
    EXPECT_LT(tile(cover)->y(), above.y());  // the tile on it jumps, to show why
    EXPECT_EQ(game->CollectingItems().size(), 1);
    click({ upper.left() - 10, upper.center().y() }); // on a covered tile, but near the free one
    EXPECT_EQ(placeOf(cover), MatchTile::Tray);
}

TEST_F(Picnic, ADoubleTapTakesOneTile)
{
    play(tower);
    // Noted before the taps, since a taken tile flies away and at() would follow it. The same
    // points then hit the tiles below.
    const QPointF left = at(4), right = at(5);
    // Two taps on one spot, 0.05 seconds apart. The second would hit the tile that has just been
    // uncovered, so it must be ignored.
    for (double pause : { .05, .1 }) {
        click(left);
        run(pause);
    }
    EXPECT_EQ(game->CollectingItems().size(), 1);
    click(right); // another tile counts at once
    EXPECT_EQ(game->CollectingItems().size(), 2);
    run(.35);
    click(left);
    // With two kinds, the third tile may complete a triple and empty the tray. Fewer than 6 tiles
    // are left then, and the 3 that are gone are added, so the sum is 3 either way.
    EXPECT_EQ(game->CollectingItems().size() + 3 * (game->GetMatchItemsLeftCountInAllGroup() < 6), 3);
}

TEST_F(Picnic, SteadyTapsTakeAFanTileByTile)
{
    for (const char* dealing : { R"("close": 0.5)", R"("carry": 3)" }) { // faces dealt late, and from the start
        play(QByteArray(R"({ "kinds": 2, "fans": [{ "at": [0, 0], "to": "right", "tiles": 6 }], )") + dealing + "}");
        for (int taken = 1; taken <= 6; ++taken) {
            tap(free().last());
            EXPECT_EQ(std::ranges::count(game->Tiles(), MatchTile::Pile, &MatchTile::place), 6 - taken) << dealing;
            // A quarter of a second is a steady pace, not a double tap, so each tap must take the
            // next tile of the fan.
            run(.25);
        }
    }
}

TEST_F(Picnic, FastTapsCountWhileTilesFly)
{
    play(R"({ "kinds": 1, "layers": [{ "rows": ["xx"] }, { "at": [0.5, 0], "rows": ["x"] }] })");
    tap(2);
    run(.1);
    tap(0); // who has planned this needn't wait until the tile looks free
    EXPECT_EQ(game->CollectingItems().size(), 2);

    // Fifteen tiles of one kind, tapped within three quarters of a second. The game is won at the
    // last tap while the view is still busy, so the rules don't wait for the flying tiles.
    play(R"({ "kinds": 1, "layers": [{ "rows": ["xxxxxxx", "xxxxxxx", "x"] }] })");
    for (int id = 0; id < 15; ++id) {
        tap(id);
        run(1 / 20.);
    }
    EXPECT_TRUE(game->IsWon());
    EXPECT_GT(board->FliesFor(), 0);
    run(2);
    EXPECT_EQ(board->FliesFor(), 0);
    EXPECT_EQ(wrongViews(), "");
}

TEST_F(Picnic, WhatLiesOnTopAlsoFallsThere)
{
    // Without a pause after begin(), the first level has had just 30 * 0.05 = 1.5 seconds when the
    // second replaces it.
    for (const auto& level : { tower, heart }) { // the second level begins while the first still lies there
        begin(level);
        for (int frame = 0; frame < 30; ++frame, run(.05))
            for (int id = 0; id < int(game->Tiles().size()); ++id)
                for (int above : game->Tiles()[id].mItemConfig_->mHighLevelItems_)
                    ASSERT_GT(tile(above)->z(), tile(id)->z()) << "frame " << frame;
    }
    run(1);
    EXPECT_EQ(wrongViews(), "");
}

TEST_F(Picnic, NoTapHitsWhatHasJustComeUnderTheFinger)
{
    // Taps a free tile and tells whether that took it. If not, no other tile may have been taken
    // in its place. The sum shows that, as any move changes it: 21 + 0 becomes 21 + 1, and a
    // triple turns 21 + 2 into 18 + 0.
    const auto tapsCount = [this] {
        const int before = game->GetMatchItemsLeftCountInAllGroup() + int(game->CollectingItems().size());
        const int tile = free().last();
        tap(tile);
        const bool counts = placeOf(tile) != MatchTile::Pile && placeOf(tile) != MatchTile::Aside;
        EXPECT_TRUE(counts || before == game->GetMatchItemsLeftCountInAllGroup() + game->CollectingItems().size());
        return counts;
    };
    begin(heart);
    // Taps every tenth of a second, to cover the whole fall and not one moment of it.
    for (int i = 0; i < 5; ++i, run(.1))
        EXPECT_FALSE(tapsCount()) << "it rains, " << i;
    run(2);
    EXPECT_TRUE(tapsCount());
    run(1);

    game->DoRollbackLogic();
    EXPECT_FALSE(tapsCount()) << "it flies back";
    run(1);
    // The refusal is a matter of time: the same tap counts once the tile has landed.
    EXPECT_TRUE(tapsCount());
    run(1);

    game->DoShuffleLogic();
    for (int i = 0; i < 10; ++i, run(.1))
        EXPECT_FALSE(tapsCount()) << "they whirl about, " << i;
    run(1);
    EXPECT_TRUE(tapsCount());

    begin(R"({ "kinds": 2, "layers": [{ "rows": ["xxx"] }], "fans": [{ "at": [0, 2], "to": "right", "tiles": 3 }] })");
    for (int i = 0; i < 10; ++i, run(.1))
        EXPECT_FALSE(tapsCount()) << "a fan's face still rolls, " << i;
    run(2);
    EXPECT_TRUE(tapsCount());

    play(
        R"({ "piles": [ { "kinds": 1, "layers": [{ "rows": ["xxx"] }] }, { "kinds": 1, "layers": [{ "rows": ["xxx"] }] } ] })");
    // The three taps end the first pile, so the numbers now belong to tiles of the second, which
    // are still on their way.
    for (int id : { 0, 1, 2 })
        tap(id);
    EXPECT_EQ(game->GetMatchItemsLeftCountInAllGroup(), 3);
    EXPECT_FALSE(tapsCount()) << "the next pile comes";
    run(2);
    EXPECT_TRUE(tapsCount());
}

TEST_F(Picnic, TilesFollowTheirPlacesInAnotherWindow)
{
    play(heart);
    tap(free().last());
    // Moves both places by hand and then sends the signal that a new window size would send. The
    // tiles must follow, including the one in the tray.
    for (auto* place : { board->pile.get(), board->tray.get() })
        place->setY(place->y() - 100);
    emit stage().fitted();
    run(1);
    EXPECT_EQ(wrongViews(), "");
}

// Whatever is done at whatever moment, all tiles come to rest where the game has them.
TEST_F(Picnic, AllTilesComeToRestWhereTheyBelong)
{
    for (int round = 0; round < 30; ++round) {
        // Each round has its own seed, so a failure comes back with the same moves.
        chance().seed(round);
        const auto mode = round % 2 ? MatchGameMode::eNormal : MatchGameMode::eJigsaw;
        begin(heart, mode);
        // Up to three seconds, so that the first moves may come while the tiles still fall or
        // after they have landed.
        run(chance().between(0, 3));
        for (int move = 0; move < 60; ++move) {
            const int what = chance().below(20);
            // A lost game is revived and goes on. A won one refuses that, and the round ends.
            if (game->IsGameOver() && !game->Revive())
                break;
            if (what == 0)
                game->DoShuffleLogic();
            else if (what == 1)
                game->DoRecycleLogic();
            else if (what < 5)
                game->DoRollbackLogic();
            else if (what == 5)
                board->setVisible(!board->isVisible());
            else if (what == 6 && !chance().below(4))
                begin(heart, mode);
            else if (const auto tiles = free(); !tiles.isEmpty())
                tap(tiles[chance().below(int(tiles.size()))]);
            // One move in three follows the last without any frame between, which is where two
            // animations most easily get into each other's way.
            if (chance().below(3))
                run(chance().between(0, .4));
        }
        // The last moves may have left the board hidden. It is shown again before the tiles get
        // their time to settle.
        board->setVisible(true);
        run(3);
        ASSERT_EQ(wrongViews(), "") << "round " << round;
    }
}
