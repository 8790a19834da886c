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
    void Refresh(RewardLadder::State state, bool isLocked); // if the leaf was just bought, its padlock falls off
    void SwingOut();                                        // for a leaf that has just grown
    void Nod();                                             // for a leaf whose prizes were picked

private:
    bool m_isLocked = false;
};
