// A leaf of the vine with the prizes that lie on it, as both growth funds have them. It turns about its stalk.
#pragma once
#include "game/offers/funds/GrowthVine.h"
#include "game/shell/prizes/PrizeRow.h"
#include "game/shell/rewards/RewardLadder.h"

class GrowthLeaf : public Node {
    Q_OBJECT
    REF(VineLeaf, face)
    REF(PrizeRow, prizes)
    REF(QQuickItem, tick)
    REF(QQuickItem, lock)
public:
    using Node::Node;
    void SetData(const Rewards& rewards, double lean);
    void Refresh(RewardLadder::State state, bool isLocked); // the padlock of one that was just bought falls off
    void SwingOut();                                        // it has just grown
    void Nod();                                             // something was picked

private:
    bool m_isLocked = false;
};
