// The lever for double energy: up, a tap spends twice as much. It always shows how the switch stands, and snaps over
// with it. With an onClick it can be pulled.
#pragma once
#include "engine/drawing/Burst.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/paint/UiPart.h"
#include "ui/widgets/words/UiTitle.h"

class EnergyLever : public UiClickable {
    Q_OBJECT
public:
    explicit EnergyLever(QQuickItem* parent = nullptr);

private:
    void Snap();
    void Show(double share); // 0 down, 1 up

    UiPart *const m_plate, *const m_arm, *const m_knob;
    UiTitle* const m_mode;
    Burst* const m_sparks;
    double m_shown = 0;
};
