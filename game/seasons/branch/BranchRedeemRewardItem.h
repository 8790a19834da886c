// A gift on a season's track. The rare ones shine.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiCard.h"
#include "ui/widgets/words/UiTitle.h"

struct MergeRewardItem;

class BranchRedeemRewardItem : public Node {
    Q_OBJECT
    REF(UiCard, bg)
    REF(QQuickItem, bgBetter)
    REF(IconRoot, itemRoot)
    REF(UiTitle, textCount)
    REF(ShowItemInfo, btnInfo)
public:
    using Node::Node;
    // Sets each part anew, hidden ones included, because BranchRedeemCell keeps its items and
    // fills them again with other gifts. `board` goes to the info button as its skin.
    void SetData(const MergeRewardItem& reward, bool isRare, MergeLevelType board);
};
