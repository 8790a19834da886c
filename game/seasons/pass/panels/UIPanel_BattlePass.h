// The month's pass: a column of stages with a gift for everybody and one for buyers, and the grand prize at its end.
// What was gained since the player was here last is shown first: the bar at the top counts up, then the level line runs
// down.
#pragma once
#include "engine/scene/RecyclingList.h"
#include "game/seasons/pass/panels/MonthPanel.h"
#include "game/seasons/pass/panels/PassGrandPrize.h"
#include "game/seasons/pass/panels/UI_TopProgress.h"
#include "game/shop/purchase/PriceLabel.h"
#include "ui/widgets/surfaces/UI_MiddleProgress.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"

class UIPanel_BattlePass : public MonthPanel {
    Q_OBJECT
    REF(UiRibbon, t_Title)
    REF(ClockItem, t_CountDownTime)
    REF(UiTitle, t_free)
    REF(UiTitle, t_vip)
    REF(UI_TopProgress, m_topProgress)

    REF(TapShield, column)
    REF(RecyclingList, wrapContent)
    REF(UI_MiddleProgress, m_middleProgress)
    REF(Burst, eff_Line)                // sparks at the end of the level line while it runs
    REF(PassGrandPrize, btn_GrandPrize) // in the row of the last stage
    REF(TouchItem, go_AnimMask)         // covers the panel while new points count up; a touch skips that

    REF(UiButton, btn_ShowTutor)
    REF(UiButton, btn_Buy)
    REF(PriceLabel, price)
    REF(QQuickItem, go_bought)
    REF(UiTitle, t_bought)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    void ShowMonth(); // fills the whole panel
    void RefreshView();
    void RefreshStages();
    void Welcome(); // called when the panel stands, and when another month begins in it
    void GoOn();    // glides to gifts that can be claimed, if they are out of view
    void Glide(int row, double seconds, QEasingCurve ease);

    void TryShowAnim();
    void RunLine(int exp);
    Steps SparkLine(int reached); // until the level line has come to this stage
    void EndAnim(int exp);

    QDateTime m_end;      // the end of the month that is shown
    int m_reached = 0;    // stages, as far as the level line has come
    bool m_isPay = false; // as the panel shows it
};
