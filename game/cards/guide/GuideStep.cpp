#include "game/cards/guide/GuideStep.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(GuideStep)

void GuideStep::Hide()
{
    tw::kill(picture);
    picture->setScale(0);
}

void GuideStep::PopIn(double delay)
{
    Hide();
    motion::play(tw::scale(picture, 1, .2, QEasingCurve::OutBack), picture)->delay = delay;
}
