#include "game/mainline/screen/TaskItemNeed.h"
#include "engine/Upstairs.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/tips/ItemShop.h"

REGISTER(TaskItemNeed)

void TaskItemNeed::Init(const MergeRewardItem& item, MergeLevelType board)
{
    m_item = item;
    m_canBeBought = board == MergeLevelType::mainLine;
    icon->Show(item.ShowRewardPrefabName());
    info->RefreshPrefabName(item.ShowRewardPrefabName(), { .showBuy = m_canBeBought, .isTipUI = true });
}

void TaskItemNeed::Refresh(int held)
{
    m_held = held;
    if (tray)
        tray->SetRamp(IsHeld() ? palette().green : palette().cream);
    completeTag->setVisible(IsHeld());
    if (trans_itemCanbuy)
        trans_itemCanbuy->setVisible(m_canBeBought && !IsHeld() && TaskGoalsManager::Instance().curLevelIndex() > 6
            && upstairs<ItemShop>().ChickItemCanBuy(m_item.name));
    t_ItemNum->SetText(QString("%1/%2").arg(held).arg(m_item.num));
    t_ItemNum->SetColor(IsHeld() ? palette().tick : palette().ink2);
    if (bar)
        bar->SetValue(std::min(1., double(held) / std::max(1, m_item.num)));
}
