// Explains an item that has no chain worth showing: its picture, its name and a sentence.
#pragma once
#include "ui/panels/UIPanelBase.h"

class UiRibbon;
class UiText;

class UIPanel_ShowDescTip : public UIPanelBase {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/UiRibbon.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    Q_PROPERTY(QString hero MEMBER m_hero NOTIFY filled) // its picture
public:
    Steps OnShowUI() override;

signals:
    void filled();

private:
    QString m_hero;
};
