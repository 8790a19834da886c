// What the services under every feature cost.
#include "sdk/cloud/mail/MailData.h"
#include "sdk/core/run/EventManager.h"
#include "sdk/core/time/TimerSystem.h"
#include "tests/support/Game.h"
#include <benchmark/benchmark.h>

using Quelto::EventManager, Quelto::TimerSystem;

static void hundredThousandEvents(benchmark::State& state)
{
    const Game game;
    // Three listeners for one event, so a round of 100,000 events stands for 300,000 calls. The
    // sum needs 64 bits: one round alone adds 0 to 99,999, which is 4,999,950,000.
    struct Ear : QObject {
        void hear(int value) { sum += value; }
        qint64 sum = 0;
    } ears[3];
    for (auto& ear : ears)
        EventManager::RegisterEvent("PagePlayMailRedPointRefresh", &ear, &Ear::hear);
    // Made once outside the loop, or building the string would be measured with every event.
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
    // Steps by two because each pass adds two timers, one by duration and one by date: 1000
    // becomes 500 of each.
    for (int i = 0; i < state.range(0); i += 2) {
        // Both kinds are due long after the bench has ended, so what is measured is timers that
        // wait, not callbacks.
        timers.AddTimer(1e9f, nullptr, [] {});
        timers.AddTimer(TimerSystem::ServerUtcNow().addYears(1), nullptr, [] {});
    }
    // The first call after the adding happens here, outside the measurement.
    timers.onLate(0);
    for (auto _ : state)
        timers.onLate(1 / 60.);
}
BENCHMARK(runningTimers)->Arg(1000)->Unit(benchmark::kMicrosecond);

static void thousandLetters(benchmark::State& state) // read whenever the mailbox looks for new letters
{
    const Game game;
    const QByteArray letter = R"({"type":"default","id":7,"record_time":1,"expired_time":99999999999999,"is_read":false,
            "title":{"en":"The lamps are lit again","de":"Die Lampen brennen wieder"},"subtype":"","link":"",
            "content":{"en":"Thank you for your patience while the river was in the cellar."},"received":false,
            "gift":[{"name":"gems","num":50},{"name":"energy","num":20}]})";
    // A thousand copies, joined by commas in brackets, make one JSON array.
    const QByteArray document = '[' + QByteArrayList(1000, letter).join(',') + ']';
    for (auto _ : state) {
        // Parsing belongs to the measured time, as does turning each entry into a letter.
        const Json list = Json::parse(document);
        for (const Json& one : list.array())
            benchmark::DoNotOptimize(Quelto::Mail::MailDataJsonConverter::Read(one));
    }
}
BENCHMARK(thousandLetters)->Unit(benchmark::kMillisecond);
