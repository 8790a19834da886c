// Every frame of the first ten minutes at 540 x 1080, drawn in software. The same player plays them three times in the same
// way, and only a frame that is late each time is told: with its least time, what stood on the screen, and the last command.
#include "tests/journeys/Neighbour.h"
#include <benchmark/benchmark.h>

constexpr double allowed = 25; // milliseconds of the processor, but for the first frame of a new screen

static std::map<qint64, Json> lateFrames(int seed, qint64& all)
{
    std::map<qint64, Json> late;
    Neighbour neighbour(seed);
    const auto look = [&] {
        const Json frames = neighbour.player.command("frames " + QString::number(allowed));
        all += frames["all"].toInt();
        for (const auto& frame : frames["late"].array())
            late[frame["frame"].toInt()] = frame;
    };
    for (int touches = 0; touches < 1500 && neighbour.Level() < 4; ++touches) {
        look();
        neighbour.Act();
    }
    look();
    return late;
}

static void firstTenMinutes(benchmark::State& state)
{
    qint64 all = 0;
    std::map<qint64, Json> late;
    for (auto _ : state) {
        late = lateFrames(int(state.range(0)), all);
        for (int again = 0; again < 2; ++again) {
            const auto more = lateFrames(int(state.range(0)), all);
            std::erase_if(late, [&](auto& frame) { return !more.contains(frame.first); });
            for (auto& [number, frame] : late)
                if (more.at(number)["ms"].toDouble() < frame["ms"].toDouble())
                    frame = more.at(number);
        }
    }
    for (const auto& [number, frame] : late)
        std::printf("%s\n", frame.write().c_str());
    state.counters["frames"] = double(all);
    state.counters["late"] = double(late.size());
}
BENCHMARK(firstTenMinutes)->ArgName("player")->DenseRange(1, 3)->Unit(benchmark::kSecond)->Iterations(1);
