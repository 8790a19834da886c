/*
 * Runs the frames of a driven game and, once a limit is set, measures what each costs the
 * processor. Time adds the cost of an act to m_spent; Pass runs the tick through it, takes the sum
 * out, draws the frame and compares both together with the limit. LateOnes hands over what was
 * gathered, empties it and sets the limit for the frames to come.
 */
#include "app/drive/FrameWatch.h"
#include "app/drive/Hand.h"
#include "app/start/Start.h"
#include "engine/drawing/ImageNode.h"
#include "engine/run/Loop.h"
#include "ui/panels/UISystem.h"
#include <QSemaphore>
#include <QThreadPool>
#include <ctime>

static double spentHere()
{
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return 1000. * double(time.tv_sec) + double(time.tv_nsec) / 1e6;
}

// A thread's clock can only be read this way from within, so a job in the pool reads it. Waiting
// for the semaphore keeps the local variables alive until the job has written. Differences make
// sense only if the same pool thread answers each time.
static double spent() // processor time of this thread, and of the one that paints large things for Qt
{
    double there = 0;
    QSemaphore asked;
    QThreadPool::globalInstance()->start([&] {
        there = spentHere();
        asked.release();
    });
    asked.acquire();
    return spentHere() + there;
}

double MillisecondsOf(const std::function<void()>& act)
{
    const double before = spent();
    act();
    return spent() - before;
}

void FrameWatch::Time(const std::function<void()>& act)
{
    if (m_over)
        m_spent += MillisecondsOf(act);
    else
        act();
}

void FrameWatch::Pass(double seconds)
{
    constexpr double frame = 1 / 60.;
    // Half a second makes 30 frames, and 0 seconds still one. It stops early when the game begins
    // anew.
    for (int n = std::max(1, qRound(seconds / frame)); n > 0 && !IsBeginningAnew(); --n) {
        Time([] { loop().tick(frame); });
        if (!m_over)
            continue;
        // Holds the tick and also the touches timed since the last frame.
        const double tick = std::exchange(m_spent, 0);
        const auto before = pixelsMade();
        const double draw = MillisecondsOf(DrawFrame);
        ++m_count;
        bool isNew = false; // a screen that was never there before
        QStringList screens;
        for (int layer = int(UIShowLayer::MainMenu); layer <= int(UIShowLayer::Top); ++layer)
            for (auto* screen : UISystem::Instance().GetUIParent(UIShowLayer(layer))->childItems())
                if (screen->isVisible() && !screen->objectName().isEmpty()) {
                    screens << screen->objectName();
                    // The pointers are only compared, never followed, so screens that are gone do
                    // no harm here. The first frame of a screen is counted but not called late.
                    isNew |= !m_screens.contains(screen);
                    m_screens << screen;
                }
        if (tick + draw > m_over && !isNew)
            m_late.push_back(Json::Object { { "frame", loop().frame }, { "ms", tick + draw }, { "draw", draw },
                { "pixelsMade", qint64(pixelsMade() - before) }, { "screens", screens.join(' ') },
                { "after", command } });
    }
}

// With 0 as the limit, drawing and timing stop again.
Json FrameWatch::LateOnes(double over)
{
    m_over = over;
    return Json::Object { { "all", std::exchange(m_count, 0) }, { "late", std::exchange(m_late, {}) } };
}
