// Every level, played at random with all that helps, also with ice. After each move all tiles are accounted for, and
// undo leads back to what a book of earlier states says. VANTOREL_SEED plays a million moves.
#include "engine/run/Random.h"
#include "minigame/package/levels/MatchItemsSpriteConfig.h"
#include "minigame/package/rules/Manager_MatchGame.h"
#include <QMap>
#include <gtest/gtest.h>

using namespace Match;

// Plays one game and keeps its own history beside it. `book` is a stack of the states before each
// move that can still be undone, the latest last, and it must be emptied whenever the game gives
// up its own history.
struct RandomMoves : testing::Test {
    struct State { // what undo must restore
        std::vector<int> places;
        QList<int> tray;
        Manager_MatchGame::TemporaryStorage aside;
        bool operator==(const State&) const = default;
    };
    State state() const
    {
        State now { {}, game->CollectingItems(), game->Aside() };
        for (const MatchTile& tile : game->Tiles())
            now.places.push_back(tile.place);
        return now;
    }

    void begin(std::shared_ptr<const MatchLevelConfig> level)
    {
        // Two games in three are jigsaws, which get three sprites as their faces. The third is a
        // normal one, where ice can occur.
        const bool isJigsaw = chance().below(3) > 0;
        game = std::make_shared<Manager_MatchGame>(std::move(level),
            isJigsaw ? MatchItemsSpriteConfig::GetConfig().Common().mid(5, 3) : QStringList(),
            isJigsaw ? MatchGameMode::eJigsaw : MatchGameMode::eNormal);
        // A triple ends undo, also when it brings the next pile.
        game->eliminated.listen(nullptr, [this](const QList<int>&, int) { book.clear(); });
        book.clear();
        checkTiles();
    }

    void move()
    {
        const State before = state();
        // Out of 100 moves about 8 are undo, 3 put tiles aside, 2 shuffle and 87 take a tile. A
        // lost game is revived first, whatever the number says.
        const int what = chance().below(100);
        if (game->IsGameOver()) {
            EXPECT_TRUE(game->Revive());
            book.clear();
        } else if (what < 8) {
            // Undo must work exactly when the book has an entry, and must change nothing when it
            // has none.
            EXPECT_EQ(game->DoRollbackLogic(), !book.isEmpty());
            EXPECT_EQ(state(), book.isEmpty() ? before : book.takeLast());
        } else if (what < 11) {
            // Both helps may be refused. Then the earlier moves can still be undone and the book
            // has to stay.
            if (game->DoRecycleLogic())
                book.clear();
        } else if (what < 13) {
            if (game->DoShuffleLogic())
                book.clear();
        } else {
            QList<int> free;
            for (int tile = 0; tile < int(game->Tiles().size()); ++tile)
                if (game->CanColect(tile))
                    free.append(tile);
            // As long as the game isn't decided, some tile must be free, otherwise the player
            // would be stuck.
            ASSERT_FALSE(free.isEmpty());
            // Written down before the move, because Collect() may complete a triple and its
            // listener then has to clear this entry too.
            book.append(before);
            EXPECT_TRUE(game->Collect(free[chance().below(int(free.size()))]));
        }
        checkTiles();
    }

    // Holds after each move, whichever it was: tiles only change their place, and the faces still
    // to be dealt can complete all triples.
    void checkTiles() const
    {
        QMap<QString, int> kinds;
        std::array<int, 4> places {};
        int faceless = 0, iced = 0;
        for (int id = 0; id < int(game->Tiles().size()); ++id) {
            const MatchTile& tile = game->Tiles()[id];
            ++places[tile.place];
            iced += tile.ice > 0;
            if (!tile.mFaceTypeStr_.isEmpty())
                ++kinds[tile.mFaceTypeStr_];
            else {
                ++faceless;
                // Only tiles of a fan may still lack a face, and not once they can be taken.
                EXPECT_TRUE(tile.mItemConfig_->isFan && !game->CanColect(id)) << id;
            }
        }
        int missing = 0; // how many tiles lack for whole triples
        for (int count : kinds)
            missing += (3 - count % 3) % 3;
        EXPECT_LE(missing, faceless);
        // What the open triples don't need must itself make whole triples. With kinds of 3, 4 and
        // 2 tiles, 3 are missing, so 6 faceless tiles leave 3 for a new kind.
        EXPECT_EQ((faceless - missing) % 3, 0);

        const QList<int>& tray = game->CollectingItems();
        EXPECT_EQ(places[MatchTile::Tray], tray.size());
        EXPECT_EQ(
            places[MatchTile::Aside], game->Aside()[0].size() + game->Aside()[1].size() + game->Aside()[2].size());
        EXPECT_EQ(places[MatchTile::Gone] % 3, 0);
        EXPECT_LE(tray.size(), 7);
        // A tray of seven means a lost game and nothing else, as a triple would have left it
        // before.
        EXPECT_EQ(tray.size() == 7, game->IsGameOver() && !game->IsWon());
        // Less than the maximum is allowed, since ice that has melted is in neither number.
        EXPECT_LE(iced + game->IceFaceCollectedCount(), game->IceFaceMaxCount());
    }

    std::shared_ptr<Manager_MatchGame> game;
    QList<State> book;
};

TEST_F(RandomMoves, LoseNoTile)
{
    const bool isLong = qEnvironmentVariableIsSet("VANTOREL_SEED");
    chance().seed(isLong ? qEnvironmentVariableIntValue("VANTOREL_SEED") : 1);
    const int easy = MatchLevelConfig::Count(JigsawDifficulty::Easy);
    const int hard = MatchLevelConfig::Count(JigsawDifficulty::Hard);
    // Also keeps the remainder in the loop below from dividing by zero.
    ASSERT_GT(easy, 0);
    // Goes through the easy levels, then the hard ones, and round again. `left` is counted down
    // per move but looked at between levels, so the last level is played to its end.
    for (int level = 0, left = isLong ? 1'000'000 : 200'000; left > 0; level = (level + 1) % (easy + hard)) {
        const bool isHard = level >= easy;
        const int index = isHard ? level - easy : level;
        begin(MatchLevelConfig::Load(isHard ? JigsawDifficulty::Hard : JigsawDifficulty::Easy, index));
        for (int moves = 0; !game->IsWon(); ++moves, --left) {
            SCOPED_TRACE(testing::Message() << (isHard ? "hard" : "easy") << index + 1 << ", move " << moves);
            move();
            ASSERT_LT(moves, 20'000) << "it has no end";
            // A failed ASSERT in move() leaves just that method, so the loop must stop here, with
            // the level and move of the first failure in the trace.
            ASSERT_FALSE(HasFailure());
        }
    }
}
