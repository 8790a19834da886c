// Explains an item that has no chain worth showing: its picture, its name and a sentence.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiButton;
class UiRibbon;
class UiText;

class UIPanel_ShowDescTip : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiButton, btn_Close)
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    Q_PROPERTY(QString hero MEMBER m_hero NOTIFY filled) // its picture
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

signals:
    void filled();

private:
    QString m_hero;
};
