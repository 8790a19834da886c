// An item that a hungry producer wants to be fed, and how many of these it has had.
#pragma once
#include "engine/scene/Node.h"
#include "game/board/model/MergeItemData.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/words/UiText.h"

class SwallowItem : public Node {
    Q_OBJECT
    REF(IconRoot, itemTrans)
    REF(UiText, itemCout)
    REF(QQuickItem, itemComplete)
    REF(ShowItemInfo, itemInfo)
public:
    void InitWithData(const MergeItemData& eater, const QString& prefabName);
};
