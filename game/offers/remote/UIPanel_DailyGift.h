// The day's packs: Mr William's trolley with one open dish. What follows today is still under a small cover.
#pragma once
#include "game/offers/OfferPanel.h"
#include "game/offers/tea/TeaDish.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_DailyGift : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(ClockItem, clock)
    REF(TeaDish, trans_RewardList)
    REF(UiText, t_desc)
    Q_PROPERTY(int stepsToCome MEMBER m_stepsToCome NOTIFY served)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

signals:
    void served();

private:
    bool IsOnOffer() const override;
    int m_stepsToCome = 0;
};
