// One of Mr William's plates with what is served on it, and its price at the rim.
#pragma once
#include "game/offers/tea/TeaThings.h"
#include "game/shell/prizes/PrizeRow.h"
#include "game/shop/purchase/PayButton.h"

class TeaDish : public Node {
    Q_OBJECT
    REF(PrizeRow, prizes)
    REF(PayButton, buy)
public:
    static constexpr double untilItStands = .45; // a stand, a tray or a trolley with dishes that comes

    void Sell(const PayPackDefinition& pack);
    void Serve(const Rewards& rewards); // for nothing

    void DropThings(double delay); // from above, one after the other
    void TakeThings();             // they are somebody's now, and fly off
};
