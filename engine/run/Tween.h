// Values that change over time. A clip is a pure function of its own time, so that yoyo, nesting and completion need no
// code of their own.
//
//   auto story = tw::sequence();
//   story->append(tw::x(item, 100, 1)).join(tw::fade(item, .5, .5)).interval(.5).call(done);
//   tw::play(story, item)->loops = 3;
//
// On overlap the play that was added last wins. A dead target ends its play without a word, so name the target of a
// story or value whose functions use it.
#pragma once
#include "engine/wiring/Bond.h"
#include <QEasingCurve>
#include <QQuickItem>
#include <QSet>
#include <functional>
#include <memory>
#include <vector>

namespace tw {

class Play;

class Clip {
public:
    virtual ~Clip() = default;
    // before < time forwards, > time backwards, -1 at the first step. Nothing more happens once the play has ended.
    virtual void at(double time, double before, const Play& play) = 0;
    virtual void rewind() = 0; // shows its start again and calls nothing
    double length = 0;
    Bond target;
};
using ClipPtr = std::shared_ptr<Clip>;

class Sequence : public Clip {
public:
    Sequence& append(ClipPtr clip);
    Sequence& join(ClipPtr clip); // together with the last one appended
    Sequence& insert(double start, ClipPtr clip);
    Sequence& interval(double seconds);
    Sequence& call(std::function<void()> action);
    Sequence& callAt(double start, std::function<void()> action);
    void at(double time, double before, const Play& play) override;
    void rewind() override;

private:
    struct Part {
        double start;
        ClipPtr clip;
    };
    std::vector<Part> m_parts; // sorted by start
    double m_last = 0;
};
using SequencePtr = std::shared_ptr<Sequence>;
SequencePtr sequence();

class Play {
public:
    Play(ClipPtr clip, QObject* target, int id);
    int loops = 1; // -1: endless, while its target is to be seen
    bool yoyo = false, unscaled = false, paused = false;
    bool isCalm = false; // a small change that looks as good with twenty frames a second
    double delay = 0, speed = 1;
    std::function<void()> completed; // called when the play has come to its end
    std::function<void()> killed;    // called when the play has ended, whichever way

    double length() const { return m_clip ? m_clip->length : 0; } // of one round; 0: the play has ended
    bool isAlive() const { return m_alive && !m_target.isBroken() && !m_clip->target.isBroken(); }
    void begin();  // shows the start now, not with the next frame
    void rewind(); // shows the start again, and runs on from there
    void kill(bool complete = false);

private:
    friend void step(double, double);
    friend void kill(const QObject*, bool);
    friend void killId(int, bool);
    friend void forget(const QSet<const QObject*>&);
    friend void clear();
    bool rests() const;
    void advance(double seconds);
    void moveTo(double time);
    void end(bool done);
    void drop(); // ends the play without a callback

    ClipPtr m_clip;
    const Bond m_target;
    const int m_id;
    const quint64 m_born;
    bool m_alive = true, m_first = true;
    int m_round = 0;
    double m_time = 0, m_position = 0;
};
using PlayPtr = std::shared_ptr<Play>;

PlayPtr play(ClipPtr clip, QObject* target = nullptr, int id = 0); // starts with the next frame
void kill(const QObject* target, bool complete = false);
void killId(int id, bool complete = false); // 0: those without an id stay

// Called by the loop.
void step(double dt, double unscaledDt);
void forget(const QSet<const QObject*>& destroyed); // ends all plays of these targets
void clear();                                       // ends all, and no callback hears of it

// The clips. Each reads its start value at its first step, not when it is made.
ClipPtr value(double seconds, std::function<void(double)> set, QEasingCurve ease = QEasingCurve::OutQuad); // 0 to 1
ClipPtr x(QQuickItem* item, double to, double seconds, QEasingCurve ease = QEasingCurve::OutQuad);
ClipPtr y(QQuickItem* item, double to, double seconds, QEasingCurve ease = QEasingCurve::OutQuad);
ClipPtr move(QQuickItem* item, QPointF to, double seconds, QEasingCurve ease = QEasingCurve::OutQuad);
ClipPtr scale(QQuickItem* item, double to, double seconds, QEasingCurve ease = QEasingCurve::OutQuad);
ClipPtr turn(QQuickItem* item, double to, double seconds, QEasingCurve ease = QEasingCurve::OutQuad);
ClipPtr fade(QQuickItem* item, double to, double seconds, QEasingCurve ease = QEasingCurve::OutQuad);

}
