/*
 * Draws the curtains aside: m_drawn runs from 0 to 1 in .4 seconds, and drawing() tells of each
 * step.
 */
#include "game/events/signin/TailorWindow.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(TailorWindow)

void TailorWindow::Open()
{
    const auto draw = [this](double share) {
        m_drawn = share;
        emit drawing();
    };
    motion::play(tw::value(.4, draw, QEasingCurve::InOutCubic), this)->begin();
}
