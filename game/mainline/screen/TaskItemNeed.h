// An item that an order wants: its picture, how many of it are there, and a tick once these are enough.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/scene/Node.h"
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include "game/shell/tips/ShowItemInfo.h"
#include "ui/widgets/layout/IconRoot.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/surfaces/UiDot.h"
#include "ui/widgets/surfaces/UiTray.h"
#include "ui/widgets/words/UiText.h"

class TaskItemNeed : public Node {
    Q_OBJECT
    REF_OPT(UiTray, tray)
    REF(IconRoot, icon)
    REF(UiText, t_ItemNum)
    REF_OPT(UiBar, bar)
    REF(UiDot, completeTag)
    REF_OPT(UiDot, trans_itemCanbuy) // for items that the shop sells; only on the main line
    REF_OPT(ShowItemInfo, info)
    REF_OPT(Burst, dust)                    // where an item lands that was just found
    Q_PROPERTY(bool isFind MEMBER m_isFind) // shows a shadow until the item is there, which then drops into its place
public:
    void Init(const MergeRewardItem& item, MergeLevelType board);
    void Refresh(int held);
    bool IsHeld() const { return m_held >= m_item.num; }
    int Held() const { return std::clamp(m_held, 0, m_item.num); }
    const MergeRewardItem& Item() const { return m_item; }
    UiRamp colour = palette().cream; // the tray's colour until all pieces are there

private:
    void ShowFind(bool isNew);

    MergeRewardItem m_item;
    bool m_canBeBought = false, m_isFind = false;
    int m_held = -1; // -1: not counted yet
};
