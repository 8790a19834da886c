// A row of a package: what is in it, with name, count or level, and info button.
#pragma once
#include "engine/scene/Node.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiText.h"

struct MergeRewardItem;

class UINovicePackageItem : public Node {
    Q_OBJECT
    REF(UiText, text_kind)
    REF(IconRoot, itemContainer)
    REF(UiText, text_count)
    REF(ShowItemInfo, btn_InfoTips)
public:
    void SetData(const MergeRewardItem& reward);
};
