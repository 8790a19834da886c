// A row of the pass's column: the two gifts of a stage, or those above the first one.
#pragma once
#include "game/seasons/pass/panels/PassGift.h"

class BattlePassRankRewardItem : public Node {
    Q_OBJECT
    REF(PassGift, free)
    REF(PassGift, vip)
public:
    using Node::Node;
    void Show(int stage, int reached); // so far the level line has come
    void Pop();                        // just now it has come here
};
