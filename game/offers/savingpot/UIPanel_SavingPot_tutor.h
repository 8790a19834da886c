// How the saving pot works, in three steps. Each stands on a jam label.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_SavingPot_tutor : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_content1)
    REF(UiText, t_content2)
    REF(UiText, t_content3)
    REF(UiButton, btn_continue)
    Q_PROPERTY(QString content MEMBER m_content NOTIFY refreshed)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

signals:
    void refreshed();

private:
    QString m_content;
};
