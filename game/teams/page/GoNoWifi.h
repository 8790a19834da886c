// The team's house with its lamp out: the server hasn't answered yet.
#pragma once
#include "game/teams/page/GoAction.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

class GoNoWifi : public GoAction {
    Q_OBJECT
    REF(UiText, textNoWifi)
    REF(UiText, textNoWifiTip)
    REF(UiButton, btnAgain)
public:
    using GoAction::GoAction;
    void onCreated() override;
    void RefreshUI();
};
