// A slip of paper on which the player writes their name.
#pragma once
#include "engine/wiring/Signal.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_ChangeName : public UIPanelBase {
    Q_OBJECT
    REF(UiText, text_Title)
    REF(UiField, intputPlayerName)
    REF(UiText, text_des)
    REF(UiButton, btn_Fix)
public:
    static Signal<>& changeName(); // told when the player has changed their name

    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void OKBtnClock();
};
