// One of Mr William's plates with what is served on it.
#pragma once
#include "game/offers/tea/TeaThings.h"
#include "game/shell/tips/PrizeRow.h"

class TeaDish : public Node {
    Q_OBJECT
    REF(TeaPlate, plate)
    REF(PrizeRow, prizes)
public:
    void Serve(const Rewards& rewards); // without any there is no plate
    void DropThings();                  // one after the other, from above
    void TakeThings();                  // they were sold, and fly off
};
