// What the services under every feature cost.
#include "sdk/core/run/EventManager.h"
#include "sdk/core/time/TimerSystem.h"
#include "tests/support/Game.h"
#include <benchmark/benchmark.h>

using namespace Quelto;

static void hundredThousandEvents(benchmark::State& state)
{
    const Game game;
    struct Ear : QObject {
        void hear(int value) { sum += value; }
        qint64 sum = 0;
    } ears[3];
    for (auto& ear : ears)
        EventManager::RegisterEvent("PagePlayMailRedPointRefresh", &ear, &Ear::hear);
    const QString name = "PagePlayMailRedPointRefresh";
    for (auto _ : state)
        for (int i = 0; i < 100'000; ++i)
            EventManager::ExecuteEvent(name, i);
    benchmark::DoNotOptimize(ears[0].sum);
}
BENCHMARK(hundredThousandEvents)->Unit(benchmark::kMillisecond);

static void runningTimers(benchmark::State& state)
{
    const Game game;
    auto& timers = TimerSystem::Instance();
    for (int i = 0; i < state.range(0); i += 2) {
        timers.AddTimer(1e9f, nullptr, [] {});
        timers.AddTimer(TimerSystem::ServerUtcNow().addYears(1), nullptr, [] {});
    }
    timers.onLate(0);
    for (auto _ : state)
        timers.onLate(1 / 60.);
}
BENCHMARK(runningTimers)->Arg(1000)->Unit(benchmark::kMicrosecond);
