#include "engine/run/Random.h"
#include "tests/support/MatchPlayer.h"
#include <gtest/gtest.h>
#include <numeric>

using namespace Match;

static bool beginsDull(const Manager_MatchGame& game)
{
    QHash<QString, int> free;
    for (int tile = 0; tile < int(game.Tiles().size()); ++tile)
        if (game.CanColect(tile))
            ++free[game.Tiles()[tile].mFaceTypeStr_];
    const int most = std::ranges::max(free);
    return most > 3 && 2 * most >= std::accumulate(free.begin(), free.end(), 0);
}

// "./test minigame/package -V" shows how many of a hundred games each level lets its players win. With 200 games chance
// alone makes a difference of five.
TEST(MatchLevelsPlayed, AreAsHardAsTheirSet)
{
    constexpr int games = 200;
    struct {
        const char* name;
        JigsawDifficulty set;
        // Per cent of games won: by MatchPlayer::Looks on average, and in each level at least by Looks, Skims and Taps.
        double looks, least, leastSkims, leastTaps;
    } const sets[] {
        { "easy", JigsawDifficulty::Easy, 95, 86, 60, 60 },
        { "hard", JigsawDifficulty::Hard, 80, 60, 28, 12 },
    };

    std::puts("level   tiles  kinds  looks  skims  taps");
    for (const auto& [name, set, usual, least, leastSkims, leastTaps] : sets) {
        double sum = 0;
        for (int index = 0; index < MatchLevelConfig::Count(set); ++index) {
            const auto level = MatchLevelConfig::Load(set, index);
            chance().seed(index + 1);
            const auto wins = [&level](MatchPlayer::Habit habit) {
                int won = 0;
                for (int game = 0; game < games; ++game)
                    won += MatchPlayer::Wins(level, { "Sailboat", "Basket", "Snowman" }, habit);
                return won * 100. / games;
            };
            const double looks = wins(MatchPlayer::Looks), skims = wins(MatchPlayer::Skims);
            const double taps = wins(MatchPlayer::Taps);
            int dull = 0; // deals in which half of the free tiles are alike at first
            for (int deal = 0; deal < 50; ++deal)
                dull += beginsDull(Manager_MatchGame(level));
            const Manager_MatchGame game(level);
            std::printf("%s%02d %7d %6d %6.0f %6.0f %5.0f\n", name, index + 1, game.AllItemsCount(),
                game.Group().mMaxUseItemType_, looks, skims, taps);
            EXPECT_TRUE(looks >= least && skims >= leastSkims && taps >= leastTaps) << name << index + 1;
            EXPECT_LE(dull, 1) << name << index + 1;
            sum += looks;
        }
        EXPECT_NEAR(sum / MatchLevelConfig::Count(set), usual, 4) << name;
    }
}
