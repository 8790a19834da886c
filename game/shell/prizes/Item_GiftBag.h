// A reward out of a chest, with its name and its level or count; it can be marked as doubled.
#pragma once
#include "engine/scene/Node.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiPlate.h"
#include "ui/widgets/words/UiText.h"

struct MergeRewardItem;

class Item_GiftBag : public Node {
    Q_OBJECT
    REF(UiPlate, plate)
    REF(IconRoot, itemRoot)
    REF(UiText, text_name)
    REF(UiText, text_lv)
    REF(ShowItemInfo, btnInfo)
    REF(QQuickItem, doubleTrans) // the mark "x2"
public:
    void SetData(const MergeRewardItem& reward);
    void ShowDouble(double layout); // shows the mark "x2" after `layout` seconds
};
