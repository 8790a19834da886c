/*
 * Six simulated players go through all levels one after another, each from an empty save and with
 * a seed of their own. What every level took is summed over them, printed as a table of averages
 * and held against the planned energy and some limits for patience and waiting.
 */
#include "engine/run/Random.h"
#include "tests/support/Mainline.h"
#include "tests/support/OrderPlayer.h"

struct PlayTest : MainlineTest {
    // With every save deleted, the restart has nothing to read, so a player inherits neither level
    // nor items from the one before.
    void beginAnew()
    {
        run(.1);
        SaveUtils::DeleteAll();
        restartGame();
    }
};

// What the orders of a level are planned to take, as in tools/orderrules.py.
static int plannedEnergy(int level)
{
    // Level 2 is planned at 15 + 30 = 45, level 3 at 20 + 45 = 65 and level 10 at 170. From there
    // it grows by only 10 a level: 175 for level 11.
    return level <= 10 ? (level <= 2 ? 15 : 20) + 15 * level : 165 + 10 * (level - 10);
}

// "./test levels -V" shows what each level takes: patience is the most touches from one served order to the next, rest
// the minutes in which every producer that could help rested, for who waited longest. VANTOREL_SEED=2 lets others play.
TEST_F(PlayTest, EveryChapterTakesWhatIsPlannedForIt)
{
    constexpr int players = 6;
    const int levels = line().PlayerMaxLevel(), seed = qEnvironmentVariableIntValue("VANTOREL_SEED");
    // One more than there are levels, so that a level is its own index. Slot 0 stays empty.
    std::vector<OrderPlayer::Level> sum(levels + 1);
    double firstNight = 0;
    for (int i = 0; i < players; ++i) {
        if (i)
            beginAnew();
        // Seed 0 gives the players 1 to 6 and seed 2 gives them 13 to 18, so runs with different
        // seeds share no player.
        chance().seed(seed * players + i + 1);
        OrderPlayer player;
        int nights = 0;
        for (int level = 1; level <= levels; ++level) {
            const auto took = player.PlayLevel();
            sum[level].energy += took.energy;
            sum[level].taps += took.taps;
            sum[level].drags += took.drags;
            sum[level].patience += took.patience;
            // The longest rest of all players counts here, not the sum, so it isn't divided later
            // as the others are.
            sum[level].rest = std::max(sum[level].rest, took.rest);
            sum[level].days += took.days;
            // Only the first level in which a player had to sleep counts, each adding a sixth to
            // the average.
            if (!nights && took.nights)
                firstNight += double(level) / players;
            nights += took.nights;
        }
    }
    std::puts("level  energy  planned  taps  drags  patience  rest  days  ends on day");
    double day = 1, ofChapter = 0, plannedForChapter = 0;
    for (int level = 1; level <= levels; ++level) {
        const auto& took = sum[level];
        const double energy = double(took.energy) / players, planned = plannedEnergy(level), days = took.days / players;
        day += days;
        std::printf("%5d %7.0f %8.0f %5d %6d %9d %5.1f %5.1f %12d\n", level, energy, planned, took.taps / players,
            took.drags / players, took.patience / players, took.rest / 60., days, int(day));
        ofChapter += energy;
        plannedForChapter += planned;
        EXPECT_LT(took.patience / players, level <= 10 ? 130 : 500) << "nobody taps for long without joy: " << level;
        EXPECT_LT(took.rest, level <= 10 ? 30 : 5 * 60) << "nor waits while there is energy: " << level;
        if (level % 5 == 0) {
            // Energy is compared over five levels together, so a dear level may be made up for by
            // a cheap one. Both sums start again at 0 afterwards.
            EXPECT_NEAR(ofChapter / plannedForChapter, 1, .2) << "chapter " << level / 5;
            std::printf("chapter %d: %.2f of what is planned\n", level / 5, ofChapter / plannedForChapter);
            ofChapter = plannedForChapter = 0;
        }
    }
    std::printf("The first day ends in level %.1f\n", firstNight);
    EXPECT_NEAR(firstNight, 10, .7) << "with the picture of the second chapter nearly whole";
    EXPECT_NEAR(sum[1].taps / players, 37, 7) << "about five minutes, with the film and the first lesson";
}
