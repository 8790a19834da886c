/*
 * Moves values over time, frame by frame. A Clip shows itself at a given time: Change eases one
 * value, Call fires an action, and Sequence passes the time on to its parts. A Play turns frame
 * times into clip times, with delay, speed, rounds and yoyo, until its rounds are over, it is
 * killed or its target is gone. step() drives the plays in the list, each from the frame after its
 * birth, and then drops the ended ones.
 */
#include "engine/Tween.h"
#include "engine/Guard.h"
#include "engine/Loop.h"

namespace tw {

static std::vector<PlayPtr> playing;
constexpr double nearly = 1e-9; // summed frame times fall a hair short of a length

namespace {

class Change : public Clip {
public:
    Change(double seconds, QEasingCurve ease) : m_ease(std::move(ease)) { length = seconds; }
    void at(double time, double) override
    {
        if (isGone())
            return;
        // The start value is read when the clip is first shown, not when it is made, so a clip in
        // a sequence goes on from where the ones before it left the item.
        if (!set)
            set = begin();
        const double share = m_ease.valueForProgress(length > 0 ? std::clamp(time / length, 0., 1.) : 1);
        guard("tween", [&] { set(share); });
    }
    // hasTarget tells an item that was destroyed from a clip of value(), which has none.
    bool isGone() const override { return hasTarget && !target; }

    QPointer<QObject> target;
    bool hasTarget = false;
    std::function<std::function<void(double)>()> begin; // reads the start value
    std::function<void(double)> set;

private:
    QEasingCurve m_ease;
};

class Call : public Clip {
public:
    explicit Call(std::function<void()> action) : m_action(std::move(action)) {}
    void at(double, double) override { guard("tween callback", m_action); }

private:
    std::function<void()> m_action;
};

// The setter holds the item as a bare pointer, so at() turns back once target is null. From 10 to
// 30, a share of 0.5 sets 20.
template <class Get, class Set, class Value>
ClipPtr change(QQuickItem* item, Get get, Set set, Value to, double seconds, QEasingCurve ease)
{
    auto clip = std::make_shared<Change>(seconds, std::move(ease));
    clip->target = item;
    clip->hasTarget = true;
    clip->begin = [=] {
        const Value from = (item->*get)();
        return [=](double share) { (item->*set)(from + (to - from) * share); };
    };
    return clip;
}

}

SequencePtr sequence() { return std::make_shared<Sequence>(); }

// Parts stay sorted by start, and upper_bound puts a new one behind those with the same start, so
// forwards they are shown in the order they were added.
Sequence& Sequence::add(Part part)
{
    length = std::max(length, part.start + part.clip->length);
    const auto later = [](double start, const Part& other) { return start < other.start; };
    m_parts.insert(std::upper_bound(m_parts.begin(), m_parts.end(), part.start, later), std::move(part));
    return *this;
}

// m_last is where the appended clip begins, for join(): a clip of 1 s appended at length 2 sets it
// to 2 and the length to 3, and a joined one starts at 2 as well.
Sequence& Sequence::append(ClipPtr clip)
{
    m_last = length;
    return insert(length, std::move(clip));
}

Sequence& Sequence::join(ClipPtr clip) { return insert(m_last, std::move(clip)); }
Sequence& Sequence::insert(double start, ClipPtr clip) { return add({ start, std::move(clip), false }); }

Sequence& Sequence::interval(double seconds)
{
    m_last = length;
    length += seconds;
    return *this;
}

Sequence& Sequence::call(std::function<void()> action) { return callAt(length, std::move(action)); }

Sequence& Sequence::callAt(double start, std::function<void()> action)
{
    return add({ start, std::make_shared<Call>(std::move(action)), true });
}

void Sequence::at(double time, double before)
{
    const bool forwards = time >= before;
    const auto show = [&](const Part& part) {
        const double start = part.start, end = start + part.clip->length;
        // A call fires when the step crosses it: forwards, its start lies after before and not
        // after time. A clip is shown if its span touches the step, even when the step leaps over
        // it: with start 1, length 0.5 and a step from 0.9 to 2 it is shown at its end, 0.5.
        const bool passed = part.isCall ? (forwards ? start > before && start <= time : start < before && start >= time)
                                        : (forwards ? time >= start && before <= end : time <= end && before >= start);
        if (passed)
            part.clip->at(std::clamp(time - start, 0., part.clip->length), before - start);
    };
    const auto parts = m_parts; // a callback may change the sequence
    if (forwards)
        std::for_each(parts.begin(), parts.end(), show);
    else
        std::for_each(parts.rbegin(), parts.rend(), show);
}

Play::Play(ClipPtr clip, QObject* target, int id)
    : m_clip(std::move(clip)), m_target(target), m_id(id), m_bound(target), m_born(loop().frame)
{
}

void Play::advance(double seconds)
{
    if (paused || !m_alive)
        return;
    if (m_clip->isGone() || (m_bound && !m_target)) {
        end(false);
        return;
    }
    m_time += seconds * speed;
    moveTo(m_time - delay);
}

void Play::moveTo(double time)
{
    const auto keep = shared_from_this();
    if (time < 0)
        return;
    // Never 0, or a clip without length that repeats endlessly would not leave the loop below.
    const double length = std::max(m_clip->length, 1e-6);
    // Rounds are finished one by one, so that a long frame skips no call: with length 2 and time
    // 5, two rounds are shown to their end and the third at 1.
    for (; m_alive; ++m_round, m_position = 0) {
        const double left = time - m_round * length;
        // Snapped to the full length, so that a setter gets a share of exactly 1 at the end.
        const double position = left > length - nearly ? length : left;
        const double before = std::exchange(m_position, position);
        // Odd rounds run backwards: position 0.5 of 2 is shown as 1.5.
        if (yoyo && m_round % 2)
            m_clip->at(m_clip->length - position, m_clip->length - before);
        else
            m_clip->at(std::min(position, m_clip->length), m_first ? -1 : before);
        m_first = false;
        if (position < length)
            return;
        if (loops > 0 && m_round + 1 >= loops) {
            end(true);
            return;
        }
        // A round that starts afresh passes -1 as before, so that a call at 0 fires. With yoyo the
        // round before has already shown the turning point, and a call there would fire twice.
        m_first = !yoyo;
    }
}

// Completing needs a last round, so an endless play just ends where it is. With 2 loops of length
// 1.5 it moves to 3, which ends it as done, and the end() below then does nothing.
void Play::kill(bool complete)
{
    if (!m_alive)
        return;
    const auto keep = shared_from_this();
    if (complete && loops > 0)
        moveTo(loops * std::max(m_clip->length, 1e-6));
    end(false);
}

// killed is called however the play ends, and after completed if it ran in full.
void Play::end(bool done)
{
    if (!std::exchange(m_alive, false)) // before the callbacks: they start the next tween or kill all
        return;
    if (done && completed)
        guard("tween's end", completed);
    if (killed)
        guard("tween's end", killed);
}

PlayPtr play(ClipPtr clip, QObject* target, int id)
{
    // A lone Change takes its item as target, so that kill(item) finds it; a sequence has to be
    // given one.
    if (const auto* change = dynamic_cast<Change*>(clip.get()); change && !target)
        target = change->target;
    auto play = std::make_shared<Play>(std::move(clip), target, id);
    playing.push_back(play);
    return play;
}

void step(double dt, double unscaledDt)
{
    // A copy, since callbacks may start plays and so change the list while it is walked.
    const auto plays = playing;
    for (const auto& play : plays)
        if (play->m_born < loop().frame)
            play->advance(play->unscaled ? unscaledDt : dt);
    std::erase_if(playing, [](auto& play) { return !play->isAlive(); });
}

void kill(const QObject* target, bool complete)
{
    const auto plays = playing;
    for (const auto& play : plays)
        if (play->m_target == target)
            play->kill(complete);
}

void killId(int id, bool complete)
{
    const auto plays = playing;
    for (const auto& play : plays)
        if (play->m_id == id)
            play->kill(complete);
}

void killAll()
{
    // The list is emptied first, so plays that the callbacks start meanwhile stay in it.
    for (const auto& play : std::exchange(playing, {}))
        play->kill();
}

// set is there from the beginning, so there is no start value to read: it gets the bare eased
// share.
ClipPtr value(double seconds, std::function<void(double)> set, QEasingCurve ease)
{
    auto clip = std::make_shared<Change>(seconds, std::move(ease));
    clip->set = std::move(set);
    return clip;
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
    return change(item, &QQuickItem::position, &QQuickItem::setPosition, to, seconds, std::move(ease));
}

ClipPtr scale(QQuickItem* item, double to, double seconds, QEasingCurve ease)
{
    return change(item, &QQuickItem::scale, &QQuickItem::setScale, to, seconds, std::move(ease));
}

// In degrees, straight through the numbers: from 350 to 10 it turns back by 340.
ClipPtr turn(QQuickItem* item, double to, double seconds, QEasingCurve ease)
{
    return change(item, &QQuickItem::rotation, &QQuickItem::setRotation, to, seconds, std::move(ease));
}

// Changes opacity alone: at 0 the item's visible property is still what it was.
ClipPtr fade(QQuickItem* item, double to, double seconds, QEasingCurve ease)
{
    return change(item, &QQuickItem::opacity, &QQuickItem::setOpacity, to, seconds, std::move(ease));
}

}
