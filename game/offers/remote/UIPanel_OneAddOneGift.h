// Buy one, get one: Mr William's tray with two plates. The second one is under a cover until the first is paid, and
// then the buyer takes it for nothing.
#pragma once
#include "game/offers/OfferPanel.h"
#include "game/offers/tea/TeaDish.h"
#include "ui/widgets/surfaces/UiRibbon.h"
#include "ui/widgets/words/ClockItem.h"
#include "ui/widgets/words/UiText.h"

class UIPanel_OneAddOneGift : public OfferPanel {
    Q_OBJECT
    REF(UiRibbon, t_title)
    REF(UiText, t_desc)
    REF(ClockItem, clock)
    REF(TeaDish, trans_buyPart)
    REF(TeaDish, trans_freePart)
    REF(QQuickItem, go_lockfree) // the cover with its padlock
    REF(QQuickItem, placeCard)   // tells what is under the cover
    REF(UiText, t_free)
    REF(PrizeRow, freeItems)
    REF(UiButton, btn_free)
public:
    void OnInitUI() override;
    Steps OnShowUI() override;

private:
    bool IsOnOffer() const override;
    double ShowTween() override; // also runs when the panel comes back from behind the popup with the purchase
    void Refresh();
    void LiftCover(double delay);
};
