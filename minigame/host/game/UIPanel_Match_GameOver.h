// The tray is full, and the level lost. The panel shows what an advert would do: which three tiles step aside.
#pragma once
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_Match_GameOver : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, text_Failed)
    REF(QQuickItem, trans_TipImg)
    REF(UiText, t_tip)
    REF(UiButton, btn_Continue)
    REF(UiButton, btn_Retry)
    REF(UiText, ants)
    // Places in the tray of the three tiles that would step aside.
    Q_PROPERTY(QList<int> aside MEMBER m_aside NOTIFY asideChanged)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void OnBackKey() override { btn_Retry->onClick(); }

signals:
    void asideChanged();

private:
    void ShowTray();
    void ComeIn();

    QList<int> m_aside { 0, 2, 5 };
};
