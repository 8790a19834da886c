// Explains the album of cards in six pages of pictures.
#pragma once
#include "game/cards/guide/GuideStep.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/scroll/SlideScrollView.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"

class UIPanel_CollectCardGuide : public UIPanelBase {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(SlideScrollView, pageView)
    REF(QQuickItem, pages) // each child is a page with steps
    REF(ClockItem, clock)  // until the season ends
    REF(UiButton, btn_Left)
    REF(UiButton, btn_Right)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    QList<GuideStep*> StepsOf(int page) const;
    void SetTexts(int page);
    void ShowPage(int page);
    void GuideAnim(int page);
};
