// Every frame at 540 x 1080, drawn in software: of the first ten minutes, and of a visit on each day of the first week.
// The same player plays three times in the same way, and only a frame that is late each time is told: with its least
// time, what stood on the screen, and the last command.
#include "tests/journeys/Neighbour.h"
#include <QDateTime>
#include <QFileInfo>
#include <benchmark/benchmark.h>

constexpr double allowed = 25; // milliseconds of the processor, but for the first frame of a new screen

namespace {
struct Journey {
    explicit Journey(int seed, bool isCurious) : neighbour(seed, isCurious) { Look(); }
    void Look() // counts the frames since the last call; the first call only begins
    {
        const Json frames = neighbour.player.command("frames " + QString::number(allowed));
        all += frames["all"].toInt();
        for (const auto& frame : frames["late"].array())
            late[{ day, frame["frame"].toInt() }] = frame;
    }

    Neighbour neighbour;
    int day = 1;
    std::map<std::pair<int, qint64>, Json> late; // late frames, by day and number
    qint64 all = 0;
};
}

static void threeTimes(benchmark::State& state, bool isCurious, const std::function<void(Journey&)>& play)
{
    qint64 all = 0;
    std::optional<decltype(Journey::late)> late;
    for (auto _ : state)
        for (int times = 0; times < 3; ++times) {
            Journey journey(int(state.range(0)), isCurious);
            play(journey);
            all += journey.all;
            if (!late)
                late = journey.late;
            std::erase_if(*late, [&](auto& frame) { return !journey.late.contains(frame.first); });
            for (auto& [place, frame] : *late)
                if (journey.late.at(place)["ms"].toDouble() < frame["ms"].toDouble())
                    frame = journey.late.at(place);
        }
    for (const auto& [place, frame] : *late)
        std::printf("day %d: %s\n", place.first, frame.write().c_str());
    state.counters["frames"] = double(all);
    state.counters["late"] = double(late->size());
}

static void firstTenMinutes(benchmark::State& state)
{
    threeTimes(state, true, [](Journey& journey) {
        for (int touches = 0; touches < 1500 && journey.neighbour.Level() < 4; ++touches)
            journey.neighbour.Act();
        journey.Look();
    });
}
BENCHMARK(firstTenMinutes)->ArgName("player")->DenseRange(1, 3)->Unit(benchmark::kSecond)->Iterations(1);

// Tells at the end of each day what the game holds: its own memory, memory shared with other programs, the saved game.
static void firstWeek(benchmark::State& state)
{
    threeTimes(state, false, [](Journey& journey) {
        auto& player = journey.neighbour.player;
        const auto monday = QDateTime::fromString(player.clock, Qt::ISODate);
        for (; journey.day <= 7; ++journey.day) {
            if (journey.day > 1) {
                player.clock = monday.addDays(journey.day - 1).toString(Qt::ISODate);
                player.start();
                player.command("seed " + QString::number(journey.day));
                journey.Look();
            }
            journey.neighbour.ComeHome();
            journey.neighbour.LookAround();
            journey.neighbour.Play(3);
            for (int touches = 0; touches < 100; ++touches)
                journey.neighbour.Stroll();
            journey.Look();
            std::printf("day %d: level %d, %.0f MB and %.0f shared", journey.day, journey.neighbour.Level(),
                player.memory(), player.memory("RssFile"));
            if (journey.neighbour.Level() < 3 * journey.day) // most players play more than one visit a day
                player.command("level " + QString::number(3 * journey.day));
            player.quit();
            std::printf(", %lld KB saved\n", QFileInfo(player.file("store.sqlite")).size() >> 10);
            std::fflush(stdout); // a day takes long: show this one at once
        }
    });
}
BENCHMARK(firstWeek)->ArgName("player")->DenseRange(1, 2)->Unit(benchmark::kSecond)->Iterations(1);
