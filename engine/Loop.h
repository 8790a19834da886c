// The frame loop: the only thing that lets time pass. The program calls tick() every 16 ms, a test calls it itself.
#pragma once
#include "engine/Steps.h"
#include <QAnimationDriver>
#include <functional>
#include <vector>

class Hooks;

// Qt's own animations, timers and flings follow our clock through this.
class StepDriver : public QAnimationDriver {
public:
    StepDriver()
    {
        connect(this, &QAnimationDriver::started, this, [this] { m_base = m_now; });
    }
    void advance() override {}
    qint64 elapsed() const override { return m_now - m_base; }
    void moveTo(qint64 ms);

private:
    qint64 m_now = 0, m_base = 0; // without the base, an animation after a quiet spell jumps to its end
};

class Loop {
public:
    static constexpr double fixedStep = 0.02;

    double scale = 1;                  // game time passes this much faster than real time
    double dt = 0, unscaledDt = 0;     // seconds of this frame
    double time = 0, unscaledTime = 0; // seconds since the program began
    quint64 frame = 0;
    StepDriver driver; // install() right after QGuiApplication

    // One frame: start hooks, fixed steps, Qt's animations, onTick, tweens, sequences, onLate, end of frame.
    void tick(double realSeconds);
    void run(double seconds, double step = 1 / 60.); // many ticks

    void atEndOfFrame(std::function<void()> action); // also where items are freed that a handler destroyed
    void after(double seconds, QObject* host, std::function<void()> action); // unscaled; gone with its host

    RunPtr startSteps(QObject* host, std::function<Steps()> body);
    void stopSteps(const QObject* host);
    void clear(); // stops all sequences and tweens and forgets what waits for the end of the frame

private:
    friend class Hooks;
    void add(Hooks* hooks) { m_hooks.push_back(hooks); }
    void forget(Hooks* hooks);
    template <class F> void each(const char* where, F f);

    std::vector<Hooks*> m_hooks; // null where one died; compacted at the end of the frame
    std::vector<RunPtr> m_runs;
    std::vector<std::function<void()>> m_endOfFrame;
    size_t m_known = 0; // hooks that were there when the frame began: later ones tick from the next frame on
    double m_fixedLeft = 0;
};

Loop& loop();
