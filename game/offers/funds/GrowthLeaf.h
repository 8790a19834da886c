// A leaf of the vine with the prizes that lie on it. Its stalk is where it turns.
#pragma once
#include "game/offers/funds/GrowthVine.h"
#include "game/shell/rewards/RewardLadder.h"
#include "game/shell/tips/PrizeRow.h"

class GrowthLeaf : public Node {
    Q_OBJECT
    REF(VineLeaf, face)
    REF(PrizeRow, prizes)
    REF(QQuickItem, tick)
    REF(QQuickItem, lock)
public:
    using Node::Node;
    void Show(const Rewards& rewards, double lean);
    void Refresh(RewardLadder::State state, bool isLocked);
    void DropLock(); // it was bought just now
    void Nod();      // something was picked
};
