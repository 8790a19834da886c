// A prize in the popup of rewards: its picture, how many, and what it is.
#pragma once
#include "engine/Node.h"
#include "game/items/MergeRewardItem.h"
#include "ui/widgets/UiPalette.h"

class IconRoot;
class UiDot;
class UiPlate;
class UiText;
class UiTitle;

class Item_Reward : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiDot.h")
    Q_MOC_INCLUDE("ui/widgets/UiPlate.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    Q_MOC_INCLUDE("ui/widgets/UiTitle.h")
    REF(UiPlate, plate)
    REF(IconRoot, itemRoot)
    REF(UiTitle, lbl_Count)
    REF(UiText, text_des)
    REF(UiDot, img_Tranx2)
public:
    explicit Item_Reward(QQuickItem* parent = nullptr) : Node(parent) {}

    void SetData(const MergeRewardItem& reward, bool isDouble, int index);
    void onTick(double seconds) override;

private:
    double m_radian = 0, m_restY = 0;
};
