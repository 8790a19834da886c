// The gifts of a festival: its house, with a floor for each step of points. The panel closes when the festival is over.
#pragma once
#include "base/Saved.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/RecyclingList.h"
#include "game/seasons/boards/FairPanel.h"
#include "game/seasons/festival/FestivalSlider.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_FestivalRedeem : public FairPanel {
    Q_OBJECT
    REF(Picture, img_top) // the host, behind the roof
    REF(UiRibbon, t_title)
    REF(FestivalSlider, progress)
    REF(ClockItem, tmp_Time)
    REF(UiText, t_free)
    REF(UiText, t_luxury)
    REF(TapShield, column)
    REF(RecyclingList, scrollView)
    REF(UiButton, btn_buy)
    REF(QQuickItem, go_buyED)
    REF(UiTitle, t_bought)
    REF(UiButton, btn_EnterGame)
    REF(QQuickItem, go_noEnoughLevel)
    REF(UiText, tmp_noEnoughLv)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

protected:
    bool IsOnOffer() const override;

private:
    void RefreshView();
    int JumpRewardPos() const; // the floor that the panel begins with
    void FirstOpenEffect();

    Saved<QDateTime> m_firstEff { "festivalFirstEff" }; // when the windows last lit up
};
