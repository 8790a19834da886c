// The fourth page of the widget sheet: offers that go round, and the track of an event.
#pragma once
#include "engine/Node.h"

class AutoScrollWindow;
class ToggleView;
class UI_MiddleProgress;
class UiButton;

class SheetFair : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/AutoScrollWindow.h")
    Q_MOC_INCLUDE("ui/widgets/ToggleView.h")
    Q_MOC_INCLUDE("ui/widgets/UI_MiddleProgress.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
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
