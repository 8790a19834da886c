// A player who gave the town few stars can write to its mayor what is missing.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiField.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

struct UIPanelData_Suggest : UIPanelDataBase {
    explicit UIPanelData_Suggest(int stars) : UIPanelDataBase("UIPanel_Suggest", UIShowLayer::Popup), stars(stars) {}
    int stars;
};

class UIPanel_Suggest : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(UiText, t_Desc)
    REF(UiField, t_Suggest)
    REF(UiButton, btn_Rate)
public:
    void OnInitUI() override;

private:
    void RateBtnClick();
};
