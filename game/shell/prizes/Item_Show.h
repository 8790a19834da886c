// A reward with its info button; a single one without a count.
#pragma once
#include "engine/scene/Node.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiTitle.h"

struct MergeRewardItem;

class Item_Show : public Node {
    Q_OBJECT
    REF(IconRoot, itemRoot)
    REF(UiTitle, text_Count)
    REF(ShowItemInfo, btn_info)
public:
    void SetData(const MergeRewardItem& reward);
};
