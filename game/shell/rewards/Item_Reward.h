// A prize in the popup of rewards: its picture, how many, and what it is.
#pragma once
#include "engine/scene/Node.h"
#include "game/items/MergeRewardItem.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/paint/UiPalette.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/surfaces/UiPlate.h"
#include "ui/widgets/words/UiText.h"
#include "ui/widgets/words/UiTitle.h"

class Item_Reward : public Node {
    Q_OBJECT
    REF(UiPlate, plate)
    REF(IconRoot, itemRoot)
    REF(UiTitle, lbl_Count)
    REF(UiText, text_des)
    REF(UiDot, img_Tranx2)
public:
    explicit Item_Reward(QQuickItem* parent = nullptr) : Node(parent) {}

    static UiRamp RampOf(const MergeRewardItem& reward); // the colours of the plate below the prize
    static bool CanShow(const MergeRewardItem& reward);  // false: no picture, or unknown to this version
    void SetData(const MergeRewardItem& reward, bool isDouble, int index);
    void onTick(double seconds) override;

private:
    double m_radian = 0, m_restY = 0;
};
