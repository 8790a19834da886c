// What the home page takes while nobody touches it: the real program at its own pace, drawn in software. "cores" is its
// share of a processor and stays below 0.007 on a quiet machine, "MB" its memory and stays below 150.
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

static double megabytesOf(qint64 process)
{
    QFile file(QString("/proc/%1/statm").arg(process));
    const QByteArray all = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    return all.split(' ').value(1).toDouble() * double(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

static void homePageRests(benchmark::State& state)
{
    Player player;
    player.comeHome();
    player.quit();
    QProcess game;
    game.start(
        QCoreApplication::applicationDirPath() + "/vantorel", { "--data", player.file("."), "-platform", "offscreen" });
    QThread::sleep(40); // the game starts, and rests once nobody has touched it for half a minute
    const double before = secondsSpent(game.processId());
    constexpr int seconds = 20;
    for (auto _ : state)
        QThread::sleep(seconds);
    state.counters["cores"] = (secondsSpent(game.processId()) - before) / seconds;
    state.counters["MB"] = megabytesOf(game.processId());
    game.kill();
    game.waitForFinished();
}
BENCHMARK(homePageRests)->Unit(benchmark::kSecond)->Iterations(1);
