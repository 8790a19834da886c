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
    static constexpr double untilItStands = .45; // seconds until the stand, tray or trolley with the dishes has come

    void Sell(const PayPackDefinition& pack);
    void Serve(const Rewards& rewards); // shows no price

    void DropThings(double delay); // the things fall from above, one after the other
    void TakeThings();             // the player has got the things: they fly off
};
