#include "app/start/Heartbeat.h"
#include "engine/run/AppPause.h"
#include "engine/run/Loop.h"
#include "engine/run/Pace.h"
#include "engine/scene/Stage.h"
#include "engine/sound/Sound.h"
#include <QQuickWindow>
#include <ctime>

static double secondsSinceBoot() // with the time in which the device slept
{
    timespec now;
    clock_gettime(CLOCK_BOOTTIME, &now);
    return now.tv_sec + now.tv_nsec / 1e9;
}

Heartbeat::Heartbeat() : m_last(secondsSinceBoot()), m_woken(loop().unscaledTime)
{
    if (QQuickWindow::sceneGraphBackend() == "software") // without a graphics card, frames cost processor time
        pace().calmFrames = 20;
    m_timer.setTimerType(Qt::PreciseTimer);
    connect(&m_timer, &QTimer::timeout, this, &Heartbeat::beat);
    m_timer.start(1000 / pace().framesPerSecond);
    stage().window.installEventFilter(this);
    appPause().changed.listen(this, [this](bool isPaused) {
        sound().rest(isPaused);
        if (isPaused)
            return;
        pace().heldUp += passed(); // before all else: whoever hears of the pause's end may ask for the time
        wake();
        m_timer.start();
    });
}

double Heartbeat::passed()
{
    const double now = secondsSinceBoot();
    return now - std::exchange(m_last, now);
}

void Heartbeat::beat()
{
    const double seconds = passed(), frame = std::min(seconds, .25);
    pace().heldUp += seconds - frame;
    loop().tick(frame);
    keepPace();
    if (appPause().isOn() && !loop().standsStill()) // whatever was saved for the pause has landed with this frame
        m_timer.stop();
}

void Heartbeat::keepPace()
{
    constexpr double untilAlone = 30;
    const bool isAlone = loop().unscaledTime - m_woken > untilAlone;
    const int calmFrames = isAlone ? pace().lonelyFrames : pace().calmFrames;
    const double shortest = 1000 / pace().framesPerSecond, longest = 1000 / calmFrames;
    const int wait = int(std::ceil(std::clamp(1000 * loop().calmFor(), shortest, longest)));
    if (wait != m_timer.interval())
        m_timer.setInterval(wait); // only if it changes: setInterval begins the wait anew
}

void Heartbeat::wake()
{
    m_woken = loop().unscaledTime;
    loop().stir(3); // lists that were flung roll on for a while
    keepPace();
}

bool Heartbeat::eventFilter(QObject*, QEvent* event)
{
    if (event->isInputEvent()) {
        if (loop().calmFor() > 0) // a motion that this touch begins would skip the time since the last frame
            pace().heldUp += passed();
        wake();
    }
    return false;
}
