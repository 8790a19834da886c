// How much of a processor the game takes while nobody touches it, in "cores": the real program at its own pace, drawn in
// software. A resting screen stays below 0.05; with a real window, the home page took 0.02, and a board with three orders
// to be served 0.045.
#include "tests/journeys/Player.h"
#include <QCoreApplication>
#include <QFile>
#include <QThread>
#include <benchmark/benchmark.h>
#include <unistd.h>

static double secondsSpent(qint64 process)
{
    QFile file(QString("/proc/%1/stat").arg(process));
    const QByteArray all = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    const auto fields = all.mid(all.lastIndexOf(')') + 2).split(' ');
    return (fields.value(11).toDouble() + fields.value(12).toDouble()) / double(sysconf(_SC_CLK_TCK));
}

static void homePageRests(benchmark::State& state)
{
    Player player;
    player.comeHome();
    player.quit();
    QProcess game;
    game.start(
        QCoreApplication::applicationDirPath() + "/vantorel", { "--data", player.file("."), "-platform", "offscreen" });
    QThread::sleep(15); // it starts
    const double before = secondsSpent(game.processId());
    constexpr int seconds = 10;
    for (auto _ : state)
        QThread::sleep(seconds);
    state.counters["cores"] = (secondsSpent(game.processId()) - before) / seconds;
    game.kill();
    game.waitForFinished();
}
BENCHMARK(homePageRests)->Unit(benchmark::kSecond)->Iterations(1);
