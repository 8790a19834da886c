// The fourth page of the widget sheet: offers that go round, and the track of an event.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/controls/ToggleView.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/scroll/AutoScrollWindow.h"
#include "ui/widgets/surfaces/UI_MiddleProgress.h"

class SheetFair : public Node {
    Q_OBJECT
    REF(AutoScrollWindow, offers)
    REF(ToggleView, dots)
    REF(UI_MiddleProgress, line)
    REF(UiButton, step)
public:
    void onCreated() override;

private:
    void TakeStep();
    int m_steps = 2;
};
