// Every screen of the game and of the tile game at 540 x 1080, drawn in software, on the ways of the tours for
// languages: each is opened, flicked through, left alone and closed. All of it happens three times in the same way, and
// only what is too much each time is told, with its least figure. The first time each panel is also opened 20 times
// more, and what that leaves in memory is told. It takes its time: GTEST_FILTER='*OnTheEasel/en' takes a part of it.
#include "app/drive/Hand.h"
#include "tests/app/tours/Languages.h"
#include <benchmark/benchmark.h>

constexpr double longestFrame = 25; // milliseconds of the processor, but for the first frame of a new screen
constexpr double mostAtRest = .05;  // share of a core
constexpr double mostKept = .5;     // MB, after 20 openings

namespace {
struct Stopwatch : Tour::Stopwatch, testing::EmptyTestEventListener {
    using Figures = std::map<QString, double>; // by what they are about
    Figures now, kept;
    std::optional<Figures> always;

    void OnTestIterationEnd(const testing::UnitTest&, int) override
    {
        const Figures found = std::exchange(now, {});
        if (!always)
            always = found;
        std::erase_if(*always, [&](auto& figure) { return !found.contains(figure.first); });
        for (auto& [what, figure] : *always)
            figure = std::min(figure, found.at(what));
    }
    void OnTestStart(const testing::TestInfo& test) override { m_tour = QString(test.name()).section('/', 0, 0); }

    void begin(Tour& tour) override
    {
        stage().window.show();
        listen(tour, "start");
    }
    void look(Tour& tour, const QString& screen) override
    {
        listen(tour, screen + " opens");
        for (const QPointer<QQuickItem> list : Tour::listsIn(stage().canvas))
            for (int times = 0; times < 5 && list && hasMore(list); ++times)
                flick(tour, list);
        listen(tour, screen + " is flicked through");
        tour.run(3);
        // Fireworks keep the screen busy, but they end.
        for (int seconds = 0; loop().calmFor() <= 0 && seconds < 15; ++seconds)
            tour.run(1);
        double atRest = coresAtRest(2);
        if (atRest > mostAtRest) // a motion that calls the eye now and then may just have run
            atRest = coresAtRest(18);
        if (atRest > mostAtRest)
            now["cores: " + screen + " at rest"] = atRest;
        listen(tour, {});
    }
    void reopen(Tour& tour, const QString& panel, const std::function<void()>& open) override
    {
        listen(tour, panel + " closes");
        if (m_reopened.contains(panel))
            return;
        m_reopened << panel;
        double before = 0;
        for (int times = 0; times <= 20; ++times) {
            open();
            tour.run(.5);
            tour.close();
            if (times == 0)
                before = memory(tour);
        }
        if (const double more = memory(tour) - before; more > mostKept)
            kept["MB: 20 openings of " + panel] = more;
        listen(tour, panel + " comes again");
    }

private:
    void listen(Tour& tour, const QString& what) // records the frames since the last call
    {
        const Json frames = tour.does(QString("frames %1").arg(longestFrame));
        for (const auto& frame : frames["late"].array())
            if (!what.isEmpty())
                now[QString("ms: %1, %2, frame %3").arg(m_tour, what).arg(frame["frame"].toInt() - qint64(m_frame))]
                    = frame["ms"].toDouble();
        m_frame = loop().frame;
    }
    static double memory(Tour& tour)
    {
        stage().templates.collectGarbage();
        return tour.does("memory")["MB"].toDouble();
    }
    static bool hasMore(const QQuickItem* list)
    {
        return list->property("contentY").toDouble() < list->property("contentHeight").toDouble() - list->height() - 20;
    }
    static void flick(Tour& tour, const QQuickItem* list)
    {
        const QPointF middle = list->mapToItem(stage().canvas, list->boundingRect().center());
        const QPointF way(0, std::min(600., list->height() * .4));
        PressAt(middle + way);
        for (int step = -2; step <= 3; ++step) {
            MoveTo(middle - way * step / 3);
            tour.run(0);
        }
        ReleaseAt(middle - way);
        tour.run(1);
    }
    static double coresAtRest(double longest) // at the pace of a game that nobody touches
    {
        double seconds = 0, spent = 0;
        while (seconds < longest) {
            const double frame = std::clamp(loop().calmFor(), 1 / 60., 1 / 20.);
            seconds += frame;
            spent += MillisecondsOf([=] {
                loop().tick(frame);
                DrawFrame();
            });
        }
        return spent / 1000 / seconds;
    }

    QString m_tour;
    quint64 m_frame = 0;
    QSet<QString> m_reopened;
};
}

static void everyScreen(benchmark::State& state)
{
    testing::GTEST_FLAG(brief) = true;
    testing::InitGoogleTest();
    testing::GTEST_FLAG(repeat) = 3;
    if (auto& part = testing::GTEST_FLAG(filter); part == "*")
        part = "*Languages.*/en";
    auto* watch = new Stopwatch;
    Tour::stopwatch = watch;
    testing::UnitTest::GetInstance()->listeners().Append(watch);
    for (auto _ : state)
        state.counters["failed"] = RUN_ALL_TESTS();
    watch->always->merge(watch->kept);
    for (const auto& [what, figure] : *watch->always)
        std::printf("%6.3f %s\n", figure, qPrintable(what));
    state.counters["found"] = double(watch->always->size());
}
BENCHMARK(everyScreen)->Unit(benchmark::kSecond)->Iterations(1);
