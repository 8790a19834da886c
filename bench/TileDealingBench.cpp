// The tile game deals 150 tiles anew, in one frame.
#include "minigame/package/rules/Manager_MatchGame.h"
#include <benchmark/benchmark.h>

static void shuffleTiles(benchmark::State& state, const QByteArray& dealing)
{
    const QByteArray rows = R"("rows": ["xxxxx", "xxxxx", "xxxxx", "xxxxx", "xxxxx"] })";
    const QByteArray twoLayers = "{ " + rows + R"(, { "at": [0.5, 0.5], )" + rows;
    const Json pile = Json::parse(
        R"({ "kinds": 12, )" + dealing + R"(, "layers": [)" + twoLayers + "," + twoLayers + "," + twoLayers + "] }");
    Match::Manager_MatchGame game(Match::MatchLevelConfig::Read(pile));
    for (auto _ : state)
        game.DoShuffleLogic();
}
BENCHMARK_CAPTURE(shuffleTiles, byDepth, R"("close": 0.45)")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(shuffleTiles, withAWayThrough, R"("carry": 3)")->Unit(benchmark::kMicrosecond);
