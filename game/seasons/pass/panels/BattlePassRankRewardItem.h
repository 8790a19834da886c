// A row of the pass's column: the two gifts of a stage, or those above the first one.
#pragma once
#include "game/seasons/pass/panels/PassGift.h"

class BattlePassRankRewardItem : public Node {
    Q_OBJECT
    REF(PassGift, free)
    REF(PassGift, vip)
public:
    using Node::Node;
    void Show(int stage, int reached); // reached: the stage that the level line has come to
    void Pop();                        // the level line has just come to this stage
};
