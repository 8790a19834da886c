#include "game/events/signin/TailorWindow.h"
#include "ui/widgets/motion/UiMotion.h"

REGISTER(TailorWindow)

void TailorWindow::SetDrawn(double drawn)
{
    if (drawn != std::exchange(m_drawn, drawn))
        emit drawnChanged();
}

void TailorWindow::Open()
{
    const auto draw = [this, from = m_drawn](double share) { SetDrawn(from + (1 - from) * share); };
    motion::play(tw::value(.4, draw, QEasingCurve::InOutCubic), this);
}
