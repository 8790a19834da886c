// The first page of the widget sheet: everything that is turned, typed and pressed.
#pragma once
#include "engine/scene/Node.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/controls/UiToggle.h"
#include "ui/widgets/surfaces/RedPoint.h"
#include "ui/widgets/surfaces/UiBar.h"
#include <functional>

// Holds a step counter only; the name, purse and settings that its widgets change live in
// SheetState.
class SheetControls : public Node {
    Q_OBJECT
    REF(UiField, name)
    REF(UiButton, save)
    REF(UiToggle, sounds)
    REF(UiToggle, mail)
    REF(UiBar, steps)
    REF(UiButton, help)
    REF(UiButton, go)
    REF(UiButton, play)
    REF(UiButton, info)
    REF(UiButton, leave)
    REF(UiButton, coins)
    REF(UiButton, gems)
    REF(UiButton, back)
    REF(UiButton, hold)
    REF(UiButton, send)
    REF(RedPoint, plea)
public:
    // These are called without a check, so the owner must set all three before a button can be
    // clicked.
    std::function<void()> onPlay, onLeave, onBack;
    // May stay empty; it is checked before the call.
    std::function<void(bool)> onMail;
    void onCreated() override;
    void onEnabled() override;

private:
    void TakeStep();
    void Send();
    // From 1 to 8; the first TakeStep makes it 6.
    int m_steps = 5;
};
