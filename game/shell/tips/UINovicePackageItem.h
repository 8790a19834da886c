// A row of a package: what is in it, with name, count or level, and info button.
#pragma once
#include "engine/Node.h"

class IconRoot;
class ShowItemInfo;
class UiText;
struct MergeRewardItem;

class UINovicePackageItem : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("game/shell/tips/ShowItemInfo.h")
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(UiText, text_kind)
    REF(IconRoot, itemContainer)
    REF(UiText, text_count)
    REF(ShowItemInfo, btn_InfoTips)
public:
    void SetData(const MergeRewardItem& reward);
};
