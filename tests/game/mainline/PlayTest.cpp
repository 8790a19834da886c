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

// What the orders of a level are planned to take. A first day ends with level 10.
static int plannedEnergy(int level) { return level <= 10 ? 15 + 15 * level : 165 + 10 * (level - 10); }

TEST_F(PlayTest, EveryLevelTakesTheEnergyPlannedForIt)
{
    constexpr int players = 6, levels = 40;
    std::array<OrderPlayer::Level, levels + 1> sum;
    for (int i = 0; i < players; ++i) {
        if (i)
            beginAnew();
        chance().seed(i + 1);
        OrderPlayer player;
        for (int level = 1; level <= levels; ++level) {
            const auto took = player.PlayLevel();
            sum[level].energy += took.energy;
            sum[level].taps += took.taps;
            sum[level].days += took.days;
        }
    }
    double day = 1;
    for (int level = 1; level <= levels; ++level) {
        const double energy = double(sum[level].energy) / players, planned = plannedEnergy(level);
        day += sum[level].days / players;
        std::printf("level %2d: %3.0f energy of %3.0f, %4d touches, ends on day %4.1f\n", level, energy, planned,
            sum[level].taps / players, day);
        EXPECT_NEAR(energy / planned, 1, .2) << level;
        if (level == 10) {
            EXPECT_LT(day, 2);
        }
    }
}
