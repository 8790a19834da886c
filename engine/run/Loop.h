// The frame loop: the only thing that lets time pass. The program calls tick() for each frame, a test calls it itself.
#pragma once
#include "engine/run/Steps.h"
#include <QAbstractAnimation>
#include <QAnimationDriver>
#include <QSet>
#include <functional>
#include <vector>

class Hooks;

// Makes Qt's own animations, timers and flings follow the loop's clock.
class StepDriver : public QAnimationDriver {
public:
    StepDriver() { m_pulse.start(); }
    void advance() override {}
    qint64 elapsed() const override { return m_now; }
    void moveTo(qint64 ms);

private:
    // With nothing to do, or only pauses and QML timers, Qt stops its driver and goes by the system's clock: timers are
    // late then, and the next animation jumps to its end. So one animation without an end always runs.
    struct Pulse : QAbstractAnimation {
        int duration() const override { return -1; }
        void updateCurrentTime(int) override {}
    };
    Pulse m_pulse;
    qint64 m_now = 0;
};

class Loop {
public:
    static constexpr double fixedStep = 0.02;
    static constexpr double longestFrame = 1; // a phone that slept for an hour doesn't lose a level over it

    double scale = 1;                  // game time passes this much faster than real time
    double dt = 0, unscaledDt = 0;     // seconds of this frame
    double time = 0, unscaledTime = 0; // seconds since the program began
    quint64 frame = 0;
    StepDriver driver; // install() right after QGuiApplication

    // One frame: start hooks, fixed steps, Qt's animations, onTick, tweens, sequences, onLate, end of frame. Qt draws
    // between the frames.
    void tick(double realSeconds);
    void run(double seconds, double step = 1 / 60.); // many ticks

    void atEndOfFrame(std::function<void()> action); // destroyItem() frees its items in this way

    // Unscaled seconds. The action follows even if the host is hidden by then, but not if it is gone.
    void after(double seconds, QObject* host, std::function<void()> action);

    // Call it in every frame while a panel comes or goes: the screen behind it is one picture then, which what moves
    // without end would spoil.
    void restIdleMotions() { m_restUntil = unscaledTime + .05; }
    bool idleMotionsRest() const { return unscaledTime < m_restUntil; }

    // Somebody plays, or something moves that will come to an end: call it in every frame. While all is calm, fewer
    // frames will do for what moves without end.
    void stir(double seconds = .1) { m_stirUntil = std::max(m_stirUntil, unscaledTime + seconds); }
    // Something is due in so many seconds, and the next frame may not come later. Call it in every frame until then.
    void expect(double seconds) { m_nextDue = std::min(m_nextDue, unscaledTime + seconds); }
    // Seconds that the next frame may wait; 0: something moves.
    double calmFor() const { return unscaledTime > m_stirUntil ? m_nextDue - unscaledTime : 0; }

    // Something else covers the whole game: `meanwhile` gets the time, and all of the game stands still, its clocks
    // too. One more frame passes first, in which saved values land. An empty `meanwhile` lets the game go on where it
    // was.
    void standStill(std::function<void(double realSeconds)> meanwhile);
    bool standsStill() const { return bool(m_meanwhile); }

    RunPtr startSteps(QObject* host, std::function<Steps()> body);
    void stopSteps(const QObject* host);
    void clear(); // ends all sequences and tweens, frees what was destroyed

private:
    friend class Hooks;
    friend void destroyItem(QQuickItem*);
    void add(Hooks* hooks);
    void remove(Hooks* hooks);
    void forget(const QSet<const QObject*>& destroyed); // their sequences, delayed actions and tweens end
    template <class F> void each(const char* hook, F f);
    void endFrame();

    std::vector<Hooks*> m_hooks; // the active ones; null where one left, compacted at the end of the frame
    std::vector<RunPtr> m_runs;
    std::vector<std::function<void()>> m_endOfFrame;
    std::function<void(double)> m_meanwhile;
    quint64 m_lastFrame = 0; // the last one before the game stands still
    size_t m_known = 0;      // hooks that were there when the frame began: later ones tick from the next frame on
    double m_fixedLeft = 0, m_restUntil = 0, m_stirUntil = 0, m_nextDue = HUGE_VAL;
    bool m_ticking = false;
};

Loop& loop();
