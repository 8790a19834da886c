// One of the things that a hungry producer wants to be fed, with how many of them it has had.
#pragma once
#include "engine/Node.h"
#include "game/board/model/MergeItemData.h"

class IconRoot;
class ShowItemInfo;
class UiText;

class SwallowItem : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("game/shell/tips/ShowItemInfo.h")
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(IconRoot, itemTrans)
    REF(UiText, itemCout)
    REF(QQuickItem, itemComplete)
    REF(ShowItemInfo, itemInfo)
public:
    void InitWithData(const MergeItemData& eater, const QString& prefabName);
};
