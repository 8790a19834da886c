// A level of the town on the apple tree: a green leaf for everybody, a golden one for players who have bought the
// level's group, and one button for both.
#pragma once
#include "game/offers/funds/GrowthLeaf.h"
#include "ui/widgets/controls/UiButton.h"

class Item_CheckPointGrowthFund : public Node {
    Q_OBJECT
    REF(VineStem, stem)
    REF(VineFlower, flower)
    REF(GrowthLeaf, leaf_Free)
    REF(GrowthLeaf, leaf_Vip)
    REF(UiButton, btn_claim)
public:
    using Node::Node;
    void onCreated() override;
    void SetData(const RewardLadder::Step& step, int row); // row 0 is at the ground
    void Grow(double reached);                             // rows that have bloomed, the last one maybe in part
    void Refresh();

private:
    void BTNClaimClickEvent();

    int m_lv = 0, m_row = 0;
};
