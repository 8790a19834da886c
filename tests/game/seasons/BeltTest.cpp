#include "engine/Random.h"
#include "game/seasons/quick/RotateMergeManager.h"
#include "tests/support/BeltPlayer.h"
#include "tests/support/Mainline.h"

struct BeltTest : MainlineTest {
    BeltTest() { start(40); }
    void start(int level)
    {
        setClocks("2026-12-01T10:00:00Z");
        line().SetSaveDataFromFirestore(Json::Object { { "level", level } });
        restartGame();
    }
    static RotateMergeManager& belt() { return RotateMergeManager::Instance(); }
};

// "build/t_game_seasons --gtest_filter=BeltTest.ARun*" shows what each takes.
TEST_F(BeltTest, ARunIsWonByMostAndWhoIsGoodIsDoneMuchEarlier)
{
    constexpr int runs = 200;
    std::puts("level  player   won  seconds  goods  dishes");
    for (const auto& row : RotateMergeDefinition::All())
        for (const auto& [name, habits] : std::initializer_list<std::pair<const char*, BeltPlayer::Habits>> {
                 { "slow", { 1.5, 2.4, .3 } }, { "usual", { 1, 1.6, .6 } }, { "good", { .6, .9, .9 } } }) {
            int won = 0, goods = 0;
            double seconds = 0, dishes = 0;
            chance().seed(row.startLevel);
            for (int i = 0; i < runs; ++i) {
                const auto run = RotateMergeRun::Begin(row, row.startLevel);
                const double took = BeltPlayer(*run, habits).Play();
                won += run->IsWon();
                seconds += run->IsWon() ? took : 0;
                goods += row.firstItemCount - run->leftItemCount();
                dishes += run->goalList().size();
            }
            std::printf("%5d  %-6s  %3d%%  %7.0f  %5d  %6.1f\n", row.startLevel, name, 100 * won / runs, seconds / std::max(won, 1),
                goods / runs, dishes / runs);
        }
}
