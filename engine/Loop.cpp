/*
 * Moves game time on frame by frame and runs what waits for it. Hooks, sequences and end-of-frame
 * actions sit in three lists, which the code being called may itself change, so tick() walks them
 * as copies or up to a count fixed at its start. Scaled time drives the hooks, while Qt's
 * animations follow the unscaled clock.
 */
#include "engine/Loop.h"
#include "engine/Guard.h"
#include "engine/Node.h"
#include "engine/Tween.h"
#include <QCoreApplication>

Loop& loop()
{
    static Loop* const one = new Loop; // never destroyed: items die after main() has ended
    return *one;
}

void StepDriver::moveTo(qint64 ms)
{
    m_now = ms;
    advanceAnimation();
}

// The slot is emptied, not erased, so an each() that is under way keeps its indexes; tick()
// removes the nulls at its end.
void Loop::forget(Hooks* hooks) { std::replace(m_hooks.begin(), m_hooks.end(), hooks, static_cast<Hooks*>(nullptr)); }

template <class F> void Loop::each(const char* where, F f)
{
    // An index outlives the reallocation that a hook causes by adding another one.
    for (size_t i = 0; i < m_known; ++i)
        if (m_hooks[i] && m_hooks[i]->m_active)
            guard(where, [&] { f(m_hooks[i]); });
}

void Loop::tick(double realSeconds)
{
    ++frame;
    m_known = m_hooks.size();
    unscaledDt = realSeconds;
    dt = realSeconds * scale;
    unscaledTime += unscaledDt;
    time += dt;

    each("onStart", [](Hooks* h) {
        if (!std::exchange(h->m_started, true))
            h->onStart();
    });
    // What is left carries over: a dt of 0.05 runs two steps and keeps 0.01. The small tolerance
    // stops rounding errors from delaying a step by a frame.
    for (m_fixedLeft += dt; m_fixedLeft >= fixedStep - 1e-9; m_fixedLeft -= fixedStep)
        each("onFixed", [](Hooks* h) { h->onFixed(); });

    QCoreApplication::sendPostedEvents(); // Qt starts its animations by posted events
    // Rounding the total, not each frame, keeps the error from adding up: ticks of 1/60 s give 17,
    // 33, 50 ms.
    driver.moveTo(qRound64(unscaledTime * 1000));

    each("onTick", [this](Hooks* h) { h->onTick(dt); });
    tw::step(dt, unscaledDt);
    // A step may start or stop sequences; one started here gets its first step() in the next
    // frame.
    const auto runs = m_runs;
    for (const auto& run : runs)
        run->step(frame);
    std::erase_if(m_runs, [](auto& run) { return run->state != Run::Running; });
    each("onLate", [this](Hooks* h) { h->onLate(dt); });

    // Actions added by these actions wait for the next frame.
    for (const auto& action : std::exchange(m_endOfFrame, {}))
        guard("end of frame", action);
    std::erase(m_hooks, nullptr);
}

void Loop::run(double seconds, double step)
{
    for (int n = qRound(seconds / step); n > 0; --n)
        tick(step);
}

void Loop::atEndOfFrame(std::function<void()> action) { m_endOfFrame.push_back(std::move(action)); }

void Loop::after(double seconds, QObject* host, std::function<void()> action)
{
    startSteps(host, [=]() -> Steps {
        co_await WaitSeconds { seconds, true };
        action();
    });
}

RunPtr Loop::startSteps(QObject* host, std::function<Steps()> body)
{
    auto run = std::make_shared<Run>(host, std::move(body));
    m_runs.push_back(run);
    run->begin();
    return run;
}

void Loop::stopSteps(const QObject* host)
{
    const auto runs = m_runs;
    for (const auto& run : runs)
        if (run->host() == host)
            run->stop();
}

void Loop::clear()
{
    for (const auto& run : std::exchange(m_runs, {}))
        run->stop();
    tw::killAll();
    // These run now, because destroyItem() leaves its deletions among them.
    for (const auto& action : std::exchange(m_endOfFrame, {}))
        guard("end of frame", action);
    scale = 1;
}
