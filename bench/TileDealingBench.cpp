// The tile game deals 150 tiles, and shuffles them, each in one frame.
#include "minigame/package/rules/Manager_MatchGame.h"
#include <benchmark/benchmark.h>

static std::shared_ptr<const Match::MatchLevelConfig> manyTiles()
{
    // The piece ends with the brace that closes its layer; the opening one is put before it in the
    // next line.
    const QByteArray rows = R"("rows": ["xxxxx", "xxxxx", "xxxxx", "xxxxx", "xxxxx"] })";
    // Two layers of 5 x 5 tiles, the second shifted by half a tile. Used three times, they give 6
    // x 25 = 150 tiles.
    const QByteArray twoLayers = "{ " + rows + R"(, { "at": [0.5, 0.5], )" + rows;
    return Match::MatchLevelConfig::Read(Json::parse(
        R"({ "kinds": 12, "close": 0.45, "layers": [)" + twoLayers + "," + twoLayers + "," + twoLayers + "] }"));
}

static void dealTiles(benchmark::State& state)
{
    const auto level = manyTiles();
    for (auto _ : state)
        Match::Manager_MatchGame game(level);
}
BENCHMARK(dealTiles)->Unit(benchmark::kMicrosecond);

static void shuffleTiles(benchmark::State& state)
{
    // One game for all rounds, so dealing stays out of the figure and each shuffle starts from the
    // last one's result.
    Match::Manager_MatchGame game(manyTiles());
    for (auto _ : state)
        game.DoShuffleLogic();
}
BENCHMARK(shuffleTiles)->Unit(benchmark::kMicrosecond);
