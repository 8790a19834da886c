// Energy that a member of the team has sent, in the energy popup. When it is taken, the next member's comes.
#pragma once
#include "game/teams/look/Portrait.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/words/UiText.h"

class UI_Energy_League : public Node {
    Q_OBJECT
    REF(Portrait, face)
    REF(UiText, txtSent)
    REF(UiButton, btnAddAD)
public:
    void onCreated() override;

private:
    void RefreshUIData();
};
