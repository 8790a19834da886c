// A reward out of a chest, with its name and its level or count; it can be marked as doubled.
#pragma once
#include "engine/Node.h"

class IconRoot;
class ShowItemInfo;
class UiText;
struct MergeRewardItem;

class Item_GiftBag : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("game/shell/tips/ShowItemInfo.h")
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(IconRoot, itemRoot)
    REF(UiText, text_name)
    REF(UiText, text_lv)
    REF(ShowItemInfo, btnInfo)
    REF(QQuickItem, doubleTrans) // the mark
public:
    void SetData(const MergeRewardItem& reward);
    void ShowDouble(double layout); // after so many seconds
};
