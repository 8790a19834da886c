// Explains an item that has no chain worth showing: its picture, its name and a sentence.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_ShowDescTip : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    Q_PROPERTY(QString hero MEMBER m_hero NOTIFY filled) // the item's picture
public:
    Steps OnShowUI() override;

signals:
    void filled();

private:
    QString m_hero;
};
