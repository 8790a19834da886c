// A page of help in pictures.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"

class UIPanel_Tutorial_Merge : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(UiButton, btn_Close)
    Q_PROPERTY(QList<QQuickItem*> tutorRoot MEMBER tutorRoot)  // one page for each TutorialType
    Q_PROPERTY(QStringList lines MEMBER m_lines NOTIFY filled) // the words beside the page's pictures
public:
    void OnInitUI() override;

signals:
    void filled();

private:
    QList<QQuickItem*> tutorRoot;
    QStringList m_lines;
};
