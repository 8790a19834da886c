// A reward with its info button; a single one without a count.
#pragma once
#include "engine/Node.h"

class IconRoot;
class ShowItemInfo;
class UiTitle;
struct MergeRewardItem;

class Item_Show : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("game/shell/tips/ShowItemInfo.h")
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiTitle.h")
    REF(IconRoot, itemRoot)
    REF(UiTitle, text_Count)
    REF(ShowItemInfo, btn_info)
public:
    void SetData(const MergeRewardItem& reward);
};
