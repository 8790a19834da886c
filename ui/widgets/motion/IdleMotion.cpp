/*
 * Turns the time since an item came into sight into a pose, and hands it to the item's Nudge.
 * onTick adds up the seconds, the subclass's At computes the pose from them with done() and
 * swing(), and Show passes it on. At keeps no state of its own, so setting the time to 0 restarts
 * a motion. The Fade of ObjBreathAnim goes another way: a tween on the item's opacity.
 */
#include "ui/widgets/motion/IdleMotion.h"
#include "engine/run/Loop.h"
#include "engine/scene/Touch.h"

REGISTER(AutoTweenScale)
REGISTER(DelayAutoTweenScale)
REGISTER(UIButtonScale)
REGISTER(LightingAnimation)
REGISTER(RedPointAnimation)
REGISTER(PrizeHop)
REGISTER(ObjBreathAnim)

void IdleMotion::Show(const Pose& pose)
{
    auto* nudge = Nudge::Of(item());
    if (pose == std::exchange(nudge->pose, pose))
        return; // the item rests: nothing to draw anew
    nudge->update();
}

void IdleMotion::onTick(double seconds)
{
    // While idle motions rest, the time stands still too, so they go on later without a jump.
    if (!loop().idleMotionsRest())
        Show(At(m_time += seconds));
}

// How much is done of a change that begins at `start` and takes `seconds`, 0 to 1.
static double done(double now, double start, double seconds, QEasingCurve::Type ease = QEasingCurve::Linear)
{
    // valueForProgress limits its input to 0 to 1: a change gives 0 before its start and stays at
    // 1 after its end. So changes can simply be added and subtracted to form a course.
    return QEasingCurve(ease).valueForProgress((now - start) / seconds);
}

static double swing(double now, double seconds) // from 0 to 1 and back
{
    const double round = std::fmod(now, 2 * seconds);
    return done(round, 0, seconds, QEasingCurve::InOutQuad) - done(round, seconds, seconds, QEasingCurve::InOutQuad);
}

static Nudge::Pose sized(double scale) { return { { scale, scale }, {} }; }

Nudge::Pose AutoTweenScale::At(double seconds) const { return sized(1 + (m_tweenScale - 1) * swing(seconds, 1)); }

Nudge::Pose DelayAutoTweenScale::At(double seconds) const
{
    // Two pulses of .75 s each, up to 1.1, then 4 s of rest.
    const double now = std::fmod(seconds, 5.5);
    return sized(now < 1.5 ? 1 + .1 * swing(now, .375) : 1);
}

void UIButtonScale::onCreated()
{
    if (auto* button = qobject_cast<TouchItem*>(item()))
        connect(button, &TouchItem::heldChanged, this, [this] { m_breathes = false; });
}

void UIButtonScale::onEnabled()
{
    IdleMotion::onEnabled();
    // Each time the button is shown it breathes again, even if it was pressed before.
    m_breathes = true;
}

Nudge::Pose UIButtonScale::At(double seconds) const
{
    if (!m_breathes || seconds < 1)
        return {};
    const double now = std::fmod(seconds - 1, 1.6);
    const auto ease = QEasingCurve::InOutSine;
    // The scale goes from 1 to .94 at .35 s, 1.1 at .9 s, .98 at 1.25 s and back to 1 at 1.6 s.
    // The four amounts must add up to 0, or the motion jumps at each new round.
    return sized(1 - .06 * done(now, 0, .35, ease) + .16 * done(now, .35, .55, ease) - .12 * done(now, .9, .35, ease)
        + .02 * done(now, 1.25, .35, ease));
}

Nudge::Pose LightingAnimation::At(double seconds) const
{
    const double now = std::fmod(seconds, 2);
    // Falls faster and faster from -20 to 20, then rises ever more slowly, like a ball.
    return { { 1, 1 },
        { 0, -20 + 40 * (done(now, 0, 1, QEasingCurve::InQuad) - done(now, 1, 1, QEasingCurve::OutQuad)) } };
}

Nudge::Pose RedPointAnimation::At(double seconds) const
{
    const double now = std::fmod(seconds, 1.9);
    const double crouch = done(now, 0, .3, QEasingCurve::OutQuad) - done(now, .5, .2, QEasingCurve::OutQuad);
    // The width shrinks to .8 by 1.1 s, and returns in two steps from 1.3 to 1.5 s.
    const double slim = 2 * done(now, .8, .3) - done(now, 1.3, .1) - done(now, 1.4, .1);
    return { { 1 - .1 * slim, 1 - .2 * crouch }, { 0, -4 * (done(now, .7, .4) - done(now, 1.4, .2)) } };
}

void PrizeHop::SetOn(bool on)
{
    // Setting it on twice does not disturb a hop that is under way.
    if (on && !m_on)
        onEnabled(); // the motion starts from its beginning
    m_on = on;
}

Nudge::Pose PrizeHop::At(double seconds) const
{
    constexpr double rest = 1, step = .1875;
    if (!m_on || seconds < rest)
        return {};
    const double now = std::fmod(seconds - rest, 2);
    const auto did = [=](int steps) { return done(now, steps * step, step, QEasingCurve::OutQuad); };
    // Eight steps fill 1.5 s of each 2 s: widen, leap, wriggle to 15 degrees twice, land wide,
    // narrow again.
    const double wide = did(0) - did(1) + did(6) - did(7), high = did(1) - did(6);
    return { { 1 + .17 * wide, 1 }, { 0, -20 * high }, 15 * (did(2) - did(3) + did(4) - did(5)) };
}

Nudge::Pose ObjBreathAnim::At(double seconds) const
{
    if (m_type == Breath)
        return sized(1 + (1.05 * m_degree - 1) * swing(seconds, 1));
    if (m_type != UpDown)
        return {};
    const double now = std::fmod(seconds, 4);
    const double high = done(now, 0, 1, QEasingCurve::OutQuad) - 2 * done(now, 1, 2, QEasingCurve::InOutQuad)
        + done(now, 3, 1, QEasingCurve::InQuad);
    return { { 1, 1 }, { 0, -10 * m_degree * high } };
}

void ObjBreathAnim::onEnabled()
{
    IdleMotion::onEnabled();
    // The blink starts only here, so a change to Fade takes effect when the item is next shown.
    if (m_type != Fade)
        return;
    m_blink = tw::play(tw::fade(item(), 0, 1 / m_degree), item());
    m_blink->loops = -1;
    m_blink->yoyo = true;
}

void ObjBreathAnim::onDisabled()
{
    IdleMotion::onDisabled();
    if (!m_blink)
        return;
    m_blink->kill();
    // The blink may end halfway, so the item gets its full opacity back.
    item()->setOpacity(1);
}
