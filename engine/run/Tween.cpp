/*
 * Moves values over time. step() gives each play the seconds of the frame; the play turns them
 * into a position in its current round and hands this to its clip, together with the position
 * before. A Sequence passes both on to the parts that lie in between, so that a long frame skips
 * no part, and a Change puts the time through its curve and sets the value. Callbacks may end
 * plays at any point, so an ended play is only marked and loses its clip, and the code asks
 * isAlive() again before it goes on.
 */
#include "engine/run/Tween.h"
#include "engine/run/Loop.h"
#include "engine/wiring/Guard.h"

namespace tw {

// Only step() takes plays out, at its end, so that callbacks may add and end plays while others walk the list. The list
// is never destroyed: items that end their tweens may outlive main().
static std::vector<PlayPtr>& playing = *new std::vector<PlayPtr>;

constexpr double shortest = 1e-3; // an endless play of no length must come to an end within the frame

// Summed times fall a hair short, or beyond: what is nearly the start is the start, what is nearly the end is the end.
static double settled(double time, double length)
{
    constexpr double hair = 1e-9;
    return std::abs(time) < hair ? 0 : std::abs(time - length) < hair ? length : time;
}

namespace {

using Setter = std::function<void(double)>;

class Change : public Clip {
public:
    Change(QObject* item, double seconds, QEasingCurve ease, std::function<Setter()> begin)
        : m_ease(std::move(ease)), m_begin(std::move(begin))
    {
        target = Bond(item);
        length = seconds;
    }
    // A change of no length has no share to work out: forwards it jumps to its end, backwards to
    // its start.
    void at(double time, double before, const Play&) override { show(length > 0 ? time / length : time >= before); }
    void rewind() override
    {
        // A change that never showed has read no start value, so there is nothing to put back.
        if (m_set)
            show(0);
    }

private:
    void show(double progress)
    {
        if (m_faulty || target.isBroken())
            return;
        m_faulty = !guard("tween", [&] {
            // The start is read when the change first shows, not when it is made: in a sequence it
            // begins where earlier parts left the item. Later rounds keep that first start.
            if (!m_set)
                m_set = m_begin();
            m_set(m_ease.valueForProgress(progress));
        });
    }
    const QEasingCurve m_ease;
    const std::function<Setter()> m_begin; // reads the start value
    Setter m_set;
    bool m_faulty = false; // one fault is one log line, not one a frame
};

class Call : public Clip {
public:
    explicit Call(std::function<void()> action) : m_action(std::move(action)) {}
    // Both times are ignored, so a yoyo play that passes the call on its way back runs it again.
    void at(double, double, const Play&) override { guard("tween's callback", m_action); }
    void rewind() override {}

private:
    const std::function<void()> m_action;
};

template <class Get, class Set, class Value>
ClipPtr change(QQuickItem* item, Get get, Set set, Value to, double seconds, QEasingCurve ease)
{
    // The outer function reads the start, the inner one sets the value: from 10 to 30, a share of
    // 0.25 gives 15.
    return std::make_shared<Change>(item, seconds, std::move(ease),
        [=] { return [=, from = Value((item->*get)())](double share) { (item->*set)(from + (to - from) * share); }; });
}

}

SequencePtr sequence() { return std::make_shared<Sequence>(); }

Sequence& Sequence::append(ClipPtr clip)
{
    // Remembers where this clip starts, for join(). Append 1 second, join 0.5, append 2: they
    // start at 0, 0 and 1, and the length is 3.
    m_last = length;
    return insert(length, std::move(clip));
}

Sequence& Sequence::join(ClipPtr clip) { return insert(m_last, std::move(clip)); }

Sequence& Sequence::insert(double start, ClipPtr clip)
{
    // The clip's length is read now; what a nested sequence gains later doesn't make this one
    // longer.
    length = std::max(length, start + clip->length);
    const auto later = [](double start, const Part& other) { return start < other.start; };
    // Goes behind parts with the same start, so these run in the order in which they were added.
    m_parts.insert(std::upper_bound(m_parts.begin(), m_parts.end(), start, later), { start, std::move(clip) });
    return *this;
}

Sequence& Sequence::interval(double seconds)
{
    // A join() after an interval starts with the gap, not after it.
    m_last = length;
    length += seconds;
    return *this;
}

// m_last stays as it is: a join() after a call still goes with the clip before it.
Sequence& Sequence::call(std::function<void()> action) { return callAt(length, std::move(action)); }

Sequence& Sequence::callAt(double start, std::function<void()> action)
{
    return insert(start, std::make_shared<Call>(std::move(action)));
}

void Sequence::at(double time, double before, const Play& play)
{
    const bool forwards = time >= before;
    const auto show = [&](const Part& part) {
        const double length = part.clip->length;
        // Take a part from 1 to 2. A frame from 0.9 to 1.1 gives `then` -0.1 and `now` 0.1: it
        // begins. One from 1.9 to 2.3 gives 0.9 and 1.3: it is due once more, clamped to 1, and so
        // reaches its exact end. After that `then` is no longer below the length, and it rests.
        const double now = settled(time - part.start, length), then = settled(before - part.start, length);
        const bool isDue
            = forwards ? now >= 0 && (then < 0 || then < length) : now <= length && (then > length || then > 0);
        if (isDue && play.isAlive())
            part.clip->at(std::clamp(now, 0., length), then, play);
    };
    const auto parts = m_parts; // a callback may change the sequence
    if (forwards)
        std::for_each(parts.begin(), parts.end(), show);
    else
        std::for_each(parts.rbegin(), parts.rend(), show);
}

void Sequence::rewind()
{
    // From the last to the first: if two parts move x from 0 to 10 and on to 20, the first one has
    // the last word, and x is 0 again.
    for (auto part = m_parts.rbegin(); part != m_parts.rend(); ++part)
        part->clip->rewind();
}

Play::Play(ClipPtr clip, QObject* target, int id)
    : m_clip(std::move(clip)), m_target(target), m_id(id), m_born(loop().frame)
{
}

void Play::advance(double seconds)
{
    if (!isAlive())
        end(false);
    else if (!paused) {
        m_time += seconds * speed;
        // The delay counts in the play's own time, so a delay of 1 at speed 2 takes half a second.
        if (m_time < delay)
            return loop().expect((delay - m_time) / speed);
        // A calm play wants its next frame within a twentieth of a second, one that ends wants
        // full pace. An endless play that isn't calm asks for nothing here.
        if (isCalm)
            loop().expect(1 / 20.);
        else if (loops > 0)
            loop().stir();
        moveTo(m_time - delay);
    }
}

void Play::moveTo(double time)
{
    const auto clip = m_clip; // a callback may end this play
    const double length = std::max(clip->length, shortest);
    // One pass for each round that the time reaches. With a length of 1 and a time of 2.5, a play
    // still in its first round shows the ends of two rounds, then 0.5 of the third, so no round
    // loses its callbacks.
    while (isAlive()) {
        // The -1 lies before the start, which makes parts at 0 due.
        const double before = std::exchange(m_first, false) ? -1 : m_position;
        m_position = std::min(settled(time - m_round * length, length), length);
        // Odd rounds run backwards: with a length of 1, going from 0.2 to 0.3 shows the clip from
        // 0.8 to 0.7.
        if (yoyo && m_round % 2)
            clip->at(clip->length - std::min(m_position, clip->length), clip->length - before, *this);
        else
            clip->at(std::min(m_position, clip->length), before, *this);
        // Measured by the length that is at least `shortest`: a change of no length shows its end
        // at once, but its play ends a millisecond later.
        if (m_position < length)
            return;
        if (loops > 0 && m_round + 1 >= loops)
            return end(true);
        ++m_round;
        m_position = 0;
        // A yoyo play turns round where it is; any other one puts its values back and makes the
        // parts at 0 due again.
        if (!yoyo) {
            m_first = true;
            clip->rewind();
        }
    }
}

void Play::begin()
{
    // Shows the first moment at once instead of a frame later. A play that has already shown
    // something, or has a delay, is left alone.
    if (m_first && delay <= 0)
        moveTo(0);
}

void Play::rewind()
{
    if (!isAlive())
        return;
    // The delay counts as over, so a rewound play starts without it.
    m_time = delay;
    m_position = m_round = 0;
    m_first = true;
    m_clip->rewind();
}

void Play::kill(bool complete)
{
    // Goes to the end of the last round, where moveTo() ends the play as completed, and the
    // end(false) below then does nothing. An endless play has no such end and just stops.
    if (complete && loops > 0 && isAlive())
        moveTo(loops * std::max(m_clip->length, shortest));
    end(false);
}

void Play::end(bool done)
{
    // Asked before the flag falls. A play that isn't alive by then ends without calling anybody;
    // one that completes calls `completed` first, then `killed`.
    const bool isHeard = isAlive();
    if (!std::exchange(m_alive, false)) // before the callbacks: they start the next tween or kill all
        return;
    const auto onCompleted = std::exchange(completed, {}), onKilled = std::exchange(killed, {});
    m_clip.reset(); // its functions may hold this play
    if (isHeard && done && onCompleted)
        guard("tween's end", onCompleted);
    if (isHeard && onKilled)
        guard("tween's end", onKilled);
}

void Play::drop()
{
    // Emptied first, so that nobody hears of this end: the callbacks may belong to what was
    // destroyed.
    completed = killed = {};
    end(false);
}

PlayPtr play(ClipPtr clip, QObject* target, int id)
{
    loop().stir(); // a play may begin in a calm frame, and the next would come late
    return playing.emplace_back(std::make_shared<Play>(std::move(clip), target, id));
}

template <class F> static void each(F f) // plays that f adds are left out
{
    // By index, since a play that f adds may move the list in memory.
    for (size_t i = 0, end = playing.size(); i < end; ++i)
        f(*playing[i]);
}

bool Play::rests() const
{
    // Only endless plays rest. They get no time meanwhile and go on later from where they stood.
    if (loops >= 0)
        return false;
    const auto* item = qobject_cast<const QQuickItem*>(m_target.object());
    return loop().idleMotionsRest() || (item && !item->isVisible());
}

void step(double dt, double unscaledDt)
{
    // A play made in frame 7 first advances in frame 8, so it gets no time from before it began.
    each([&](Play& play) {
        if (play.m_born < loop().frame && !play.rests())
            play.advance(play.unscaled ? unscaledDt : dt);
    });
    std::erase_if(playing, [](auto& play) { return !play->m_alive; });
}

void kill(const QObject* target, bool complete)
{
    each([&](Play& play) {
        // isAlive() comes first, because an ended play has no clip to ask.
        if (play.isAlive() && (play.m_target.isTo(target) || play.m_clip->target.isTo(target)))
            play.kill(complete);
    });
}

void killId(int id, bool complete)
{
    each([&](Play& play) {
        // The id 0 stands for none and matches nothing.
        if (id && play.m_id == id)
            play.kill(complete);
    });
}

void forget(const QSet<const QObject*>& destroyed)
{
    each([&](Play& play) {
        if (play.isAlive()
            && (destroyed.contains(play.m_target.object()) || destroyed.contains(play.m_clip->target.object())))
            play.drop();
    });
}

void clear()
{
    // The dropped plays stay in the list until the next step().
    each([](Play& play) { play.drop(); });
}

ClipPtr value(double seconds, std::function<void(double)> set, QEasingCurve ease)
{
    // There is no start value to read: `set` gets the eased progress itself, from 0 to 1, or
    // beyond with a curve that overshoots.
    return std::make_shared<Change>(nullptr, seconds, std::move(ease), [=] { return set; });
}

ClipPtr x(QQuickItem* item, double to, double seconds, QEasingCurve ease)
{
    return change(item, &QQuickItem::x, &QQuickItem::setX, to, seconds, std::move(ease));
}

ClipPtr y(QQuickItem* item, double to, double seconds, QEasingCurve ease)
{
    return change(item, &QQuickItem::y, &QQuickItem::setY, to, seconds, std::move(ease));
}

ClipPtr move(QQuickItem* item, QPointF to, double seconds, QEasingCurve ease)
{
    // Both coordinates share one curve, so the item goes in a straight line.
    return change(item, &QQuickItem::position, &QQuickItem::setPosition, to, seconds, std::move(ease));
}

ClipPtr scale(QQuickItem* item, double to, double seconds, QEasingCurve ease)
{
    return change(item, &QQuickItem::scale, &QQuickItem::setScale, to, seconds, std::move(ease));
}

ClipPtr turn(QQuickItem* item, double to, double seconds, QEasingCurve ease)
{
    // Degrees, taken as plain numbers: from 350 to 10 the item turns back by 340, not on by 20.
    return change(item, &QQuickItem::rotation, &QQuickItem::setRotation, to, seconds, std::move(ease));
}

ClipPtr fade(QQuickItem* item, double to, double seconds, QEasingCurve ease)
{
    // An item faded to 0 still counts as visible for Qt, so rests() doesn't stop its endless
    // plays.
    return change(item, &QQuickItem::opacity, &QQuickItem::setOpacity, to, seconds, std::move(ease));
}

}
