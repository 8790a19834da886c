// The month's pass for sale: all that it brings falls inside its globe like snow, and a tap shakes it.
#pragma once
#include "game/seasons/pass/panels/GlobeGifts.h"
#include "game/seasons/pass/panels/MonthPanel.h"
#include "game/shop/purchase/PayButton.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiTitle.h"

class UIPanel_BuyBattlePass : public MonthPanel {
    Q_OBJECT
    REF(UiRibbon, lbl_title)
    REF(TouchItem, globe)
    REF(GlobeGifts, gifts)
    REF(UiText, t_name)    // the player's name, on the plate of the globe's foot
    REF(QQuickItem, flash) // lights up over the name
    REF(ClockItem, lbl_CD)
    REF(UiTitle, t_gifts) // how many gifts the pass brings
    REF(UiTitle, t_energy)
    REF(UiText, lbl_rewardDesc1)
    REF(UiText, lbl_rewardDesc2)
    REF(UiText, lbl_rewardDesc3)
    REF(UiText, lbl_tip)
    REF(PayButton, btn_Buy)
    REF(QQuickItem, yours) // stands in place of the price once the pass is bought
    REF(UiTitle, t_yours)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;
    void onTick(double seconds) override;

protected:
    Steps HideTween() override;

private:
    void Refresh();
    void SetDown();
    void Shake();
    void Sold();

    bool m_isOnSale = false, m_isSold = false;
};
