// One thing that an order wants: its picture, how many of it are there, and a tick once these are enough.
#pragma once
#include "engine/Node.h"
#include "game/items/MergeRewardItem.h"

class IconRoot;
class ShowItemInfo;
class UiDot;
class UiText;
class UiTray;

class TaskItemNeed : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("game/shell/tips/ShowItemInfo.h")
    Q_MOC_INCLUDE("ui/widgets/IconRoot.h")
    Q_MOC_INCLUDE("ui/widgets/UiDot.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    Q_MOC_INCLUDE("ui/widgets/UiTray.h")
    REF(UiTray, tray)
    REF(IconRoot, icon)
    REF(UiText, t_ItemNum)
    REF(UiDot, completeTag)
    REF(UiDot, trans_itemCanbuy)
    REF(ShowItemInfo, info)
public:
    void Init(const MergeRewardItem& item);
    void Refresh(int held);
    bool IsHeld() const { return m_held >= m_item.num; }
    const QString& ItemName() const { return m_item.name; }

private:
    MergeRewardItem m_item;
    int m_held = 0;
};
