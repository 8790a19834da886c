// A crate on the belt: one gift of a chain, and what it takes. Only the one whose turn it is can be taken.
#pragma once
#include "game/events/cyclegift/GiftMachine.h"
#include "game/shell/prizes/PrizeRow.h"
#include "game/shop/purchase/PayButton.h"

class CycleGiftChain;

class UI_CycleGift_Card : public Node {
    Q_OBJECT
    REF(GiftCrate, crate)
    REF(PrizeRow, prizes)
    REF(UiButton, btn_buy) // for a gift that costs nothing or gems
    REF(UiButton, btn_ad)
    REF(PayButton, btn_pay)
    REF(QQuickItem, icon_Lock)
    REF(QQuickItem, go_gou) // a tick: the gift was taken
public:
    bool isLift = false;
    void Refresh(CycleGiftChain& chain, int index);
    void ShowTaken();

private:
    void Price(UiButton* button);
    void Lock(UiButton* button);
};
