// The fourth page of the widget sheet: offers that go round, and the track of an event.
#pragma once
#include "engine/Node.h"
#include "ui/widgets/AutoScrollWindow.h"
#include "ui/widgets/ToggleView.h"
#include "ui/widgets/UI_MiddleProgress.h"
#include "ui/widgets/UiButton.h"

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
