#include "engine/Random.h"
#include "tests/game/mainline/Mainline.h"
#include "tests/game/mainline/OrderPlayer.h"

struct PlayTest : MainlineTest {
    void beginAnew()
    {
        run(.1);
        SaveUtils::DeleteAll();
        restartGame();
    }
};

// What the orders of a level are planned to take, as in tools/orderrules.py.
static int plannedEnergy(int level) { return level <= 10 ? 15 + 15 * level : 165 + 10 * (level - 10); }

// "./test levels -V" shows what each level takes.
TEST_F(PlayTest, EveryLevelTakesWhatIsPlannedForIt)
{
    constexpr int players = 6;
    const int levels = line().PlayerMaxLevel();
    std::vector<OrderPlayer::Level> sum(levels + 1);
    for (int i = 0; i < players; ++i) {
        if (i)
            beginAnew();
        chance().seed(i + 1);
        OrderPlayer player;
        for (int level = 1; level <= levels; ++level) {
            const auto took = player.PlayLevel();
            sum[level].energy += took.energy;
            sum[level].taps += took.taps;
            sum[level].drags += took.drags;
            sum[level].days += took.days;
        }
    }
    std::puts("level  energy  planned  taps  drags  days  ends on day");
    double day = 1;
    for (int level = 1; level <= levels; ++level) {
        const auto& took = sum[level];
        const double energy = double(took.energy) / players, planned = plannedEnergy(level), days = took.days / players;
        day += days;
        std::printf("%5d %7.0f %8.0f %5d %6d %5.1f %12d\n", level, energy, planned, took.taps / players,
            took.drags / players, days, int(day));
        EXPECT_NEAR(energy / planned, 1, .2) << level;
        if (level == 10) {
            EXPECT_LT(day, 2) << "a first day ends with it";
        }
    }
    EXPECT_NEAR(sum[1].taps / players, 37, 7) << "about five minutes, with the film and the first lesson";
}
