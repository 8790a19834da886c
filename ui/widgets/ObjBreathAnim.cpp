#include "ui/widgets/ObjBreathAnim.h"
#include "ui/widgets/Nudge.h"

REGISTER(ObjBreathAnim)

void ObjBreathAnim::onEnabled()
{
    auto* nudge = Nudge::Of(item());
    const auto shift = [nudge](double from, double to, double seconds, QEasingCurve ease) {
        return tw::value(
            seconds,
            [=](double share) {
                nudge->shift.setY(from + (to - from) * share);
                nudge->update();
            },
            std::move(ease));
    };
    const auto grow = [nudge, by = 1.05 * degree - 1](double share) {
        nudge->scale = 1 + by * share;
        nudge->update();
    };
    const double high = 10 * degree;
    const auto story = tw::sequence();
    if (m_type == UpDown)
        story->append(shift(0, -high, 1, QEasingCurve::OutQuad))
            .append(shift(-high, high, 2, QEasingCurve::InOutQuad))
            .append(shift(high, 0, 1, QEasingCurve::InQuad));
    else if (m_type == Breath)
        story->append(tw::value(1, grow, QEasingCurve::InOutQuad));
    else if (m_type == Fade)
        story->append(tw::fade(item(), 0, 1 / degree));
    else
        return;
    m_play = tw::play(story, item());
    m_play->loops = -1;
    m_play->yoyo = m_type != UpDown;
}

void ObjBreathAnim::onDisabled()
{
    Stop();
    auto* nudge = Nudge::Of(item());
    nudge->shift = {};
    nudge->scale = 1;
    nudge->update();
    if (m_type == Fade)
        item()->setOpacity(1);
}

void ObjBreathAnim::Stop()
{
    if (m_play)
        m_play->kill();
}
