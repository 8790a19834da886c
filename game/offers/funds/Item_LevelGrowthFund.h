// A star level on the vine of the growth fund: a green leaf for everybody, a golden one for the group's buyers.
#pragma once
#include "game/offers/funds/GrowthLeaf.h"
#include "ui/widgets/controls/UiButton.h"

class Item_LevelGrowthFund : public Node {
    Q_OBJECT
    REF(VineStem, stem)
    REF(VineFlower, flower)
    REF(GrowthLeaf, leaf_Free)
    REF(GrowthLeaf, leaf_Vip)
    REF(UiButton, btn_claimFree)
    REF(UiButton, btn_claimVip)
public:
    using Node::Node;
    void onCreated() override;
    void SetData(const RewardLadder::Step& step, int row);
    void Refresh();

    // `reached` levels have bloomed, the last one maybe in part. While the vine grows, nothing can be picked.
    void Grow(double reached, bool isGrowing);
    void ShowAllBtn();

    std::function<void(int level)> onBuy; // the player wants the golden leaf, and hasn't bought its group

private:
    void BTNClaimClickEvent(RewardLadder::Side side);
    void Bloom();

    int m_lv = 0, m_row = 0;
    bool m_isOpen = false, isBtnHidding = false;
};
