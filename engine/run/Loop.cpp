/*
 * Carries each frame through its stages and keeps the lists that they walk. Hooks, sequences and
 * end-of-frame actions may come and go while game code runs, so the lists are walked by index, a
 * hook that leaves becomes null, and ended runs are taken out at one place in tick(). Sequences
 * and tweens ask expect() or stir() for the next frame they need. While something covers the game,
 * tick() only passes the time on.
 */
#include "engine/run/Loop.h"
#include "engine/run/Pace.h"
#include "engine/run/Tween.h"
#include "engine/scene/Node.h"
#include "engine/wiring/Guard.h"
#include <QCoreApplication>
#include <QScopedValueRollback>

Loop& loop()
{
    static Loop* const one = new Loop; // never destroyed: items die after main() has ended
    return *one;
}

void StepDriver::moveTo(qint64 ms)
{
    // The time must be set first: advanceAnimation() makes Qt read it through elapsed().
    m_now = ms;
    advanceAnimation();
}

void Loop::add(Hooks* hooks)
{
    hooks->m_place = m_hooks.size();
    m_hooks.push_back(hooks);
}

// Erasing would shift the others under a walk that is going on, and their m_place would be wrong.
void Loop::remove(Hooks* hooks) { m_hooks[hooks->m_place] = nullptr; }

template <class F> void Loop::each(const char* hook, F f)
{
    for (size_t i = 0; i < m_known; ++i)
        if (auto* hooks = m_hooks[i])
            guard(hooks->m_class, hook, [&] { f(hooks); });
}

void Loop::tick(double realSeconds)
{
    if (m_ticking) // game code opened an event loop of its own
        return;
    const QScopedValueRollback ticking(m_ticking, true);
    // Called after frame 10, standStill() sets m_lastFrame to 11: frame 11 still runs whole, and
    // the tick after it ends up here.
    if (m_meanwhile && frame >= m_lastFrame) {
        pace().heldUp += realSeconds;
        // Runs a copy, since the call may end the pause and so replace m_meanwhile while it is
        // still running.
        guard("what covers the game", [&, call = m_meanwhile] { call(realSeconds); });
        return;
    }
    ++frame;
    m_known = m_hooks.size();
    unscaledDt = realSeconds;
    // Only game time is capped, and before it is scaled: a frame of 5 seconds at scale 2 gives a
    // dt of 2 and an unscaledDt of 5.
    dt = std::min(realSeconds, longestFrame) * scale;
    unscaledTime += unscaledDt;
    time += dt;
    // Wishes hold for one frame; whoever still waits calls expect() again.
    m_nextDue = HUGE_VAL;

    each("onStart", [](Hooks* h) {
        if (!std::exchange(h->m_started, true))
            h->onStart();
    });
    // A dt of 0.05 makes two steps and leaves 0.01 for the next frame. The tiny allowance keeps a
    // sum just short of 0.02 from losing its step.
    for (m_fixedLeft += dt; m_fixedLeft >= fixedStep - 1e-9; m_fixedLeft -= fixedStep)
        each("onFixed", [](Hooks* h) { h->onFixed(); });

    QCoreApplication::sendPostedEvents(); // Qt starts its animations by posted events
    driver.moveTo(qRound64(unscaledTime * 1000));

    each("onTick", [this](Hooks* h) { h->onTick(dt); });
    tw::step(dt, unscaledDt);
    for (size_t i = 0; i < m_runs.size(); ++i) // a sequence may start others
        m_runs[i]->step(frame);
    std::erase_if(m_runs, [](auto& run) { return run->state != Run::Running; });
    each("onLate", [this](Hooks* h) { h->onLate(dt); });

    // Comes before the compaction, because items freed here may still take out their hooks by
    // m_place.
    endFrame();
    std::erase(m_hooks, nullptr);
    for (size_t i = 0; i < m_hooks.size(); ++i)
        m_hooks[i]->m_place = i;
}

void Loop::endFrame()
{
    // The list is emptied first: an action added by one of these waits for the end of the next
    // frame.
    for (const auto& action : std::exchange(m_endOfFrame, {}))
        guard("end of frame", action);
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete); // what Qt put off, it frees now
}

void Loop::run(double seconds, double step)
{
    for (int n = qRound(seconds / step); n > 0; --n)
        tick(step);
}

void Loop::standStill(std::function<void(double)> meanwhile)
{
    m_meanwhile = std::move(meanwhile);
    m_lastFrame = frame + 1;
}

void Loop::atEndOfFrame(std::function<void()> action) { m_endOfFrame.push_back(std::move(action)); }

void Loop::after(double seconds, QObject* host, std::function<void()> action)
{
    const auto run = startSteps(host, [=]() -> Steps {
        co_await WaitSeconds { seconds, true };
        action();
    });
    // stopSteps() passes such a run over, while forget() ends it with its host.
    run->outlivesHiding = true;
}

RunPtr Loop::startSteps(QObject* host, std::function<Steps()> body)
{
    auto run = std::make_shared<Run>(host, std::move(body));
    // Listed before it begins, so that stopSteps() finds it even from its own first stretch.
    m_runs.push_back(run);
    run->begin();
    return run;
}

void Loop::stopSteps(const QObject* host)
{
    for (size_t i = 0; i < m_runs.size(); ++i)
        if (m_runs[i]->host.isTo(host) && !m_runs[i]->outlivesHiding)
            m_runs[i]->stop();
}

void Loop::forget(const QSet<const QObject*>& destroyed)
{
    for (size_t i = 0; i < m_runs.size(); ++i)
        if (destroyed.contains(m_runs[i]->host.object()))
            m_runs[i]->stop();
    tw::forget(destroyed);
}

void Loop::clear()
{
    for (size_t i = 0; i < m_runs.size(); ++i)
        m_runs[i]->stop();
    tw::clear();
    endFrame();
    m_meanwhile = {};
    m_fixedLeft = 0;
    scale = 1;
}
