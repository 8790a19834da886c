// A note that something is locked or not there yet.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiRibbon;
class UiText;

struct UIPanelData_LockAndComingSoon : UIPanelDataBase {
    explicit UIPanelData_LockAndComingSoon(const QString& text)
        : UIPanelDataBase("UIPanel_LockAndComingSoon", UIShowLayer::Popup), showtext(text)
    {
    }
    QString showtext;
};

class UIPanel_LockAndComingSoon : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiButton, btn_Continue)
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
};
