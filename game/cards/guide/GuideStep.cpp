#include "game/cards/guide/GuideStep.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(GuideStep)

void GuideStep::PopIn(double delay)
{
    if (!std::exchange(m_isThere, true))
        motion::play(tw::scale(picture, 1, .2, QEasingCurve::OutBack), picture)->delay = delay;
}
