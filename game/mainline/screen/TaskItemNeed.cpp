#include "game/mainline/screen/TaskItemNeed.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Loop.h"
#include "engine/run/Tween.h"
#include "engine/wiring/Upstairs.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/tips/ItemShop.h"

REGISTER(TaskItemNeed)

void TaskItemNeed::Init(const MergeRewardItem& item, MergeLevelType board)
{
    m_item = item;
    m_canBeBought = board == MergeLevelType::mainLine;
    icon->Show(item.ShowRewardPrefabName());
    if (info)
        info->RefreshPrefabName(item.ShowRewardPrefabName(), { .showBuy = m_canBeBought, .isTipUI = true });
}

void TaskItemNeed::ShowFind(bool isNew)
{
    if (auto* picture = qobject_cast<Picture*>(icon->icon()))
        picture->setTint(IsHeld() ? Qt::white : palette().night);
    icon->setOpacity(IsHeld() ? 1 : .5);
    if (!isNew)
        return;
    tw::kill(icon, true); // the last find may still be dropping
    const double place = icon->y();
    icon->setY(place - 120);
    constexpr double drop = .5, lands = .36 * drop; // when the picture touches the ground, before it bounces
    tw::play(tw::y(icon, place, drop, QEasingCurve::OutBounce), icon);
    if (dust)
        loop().after(lands, dust, [this] { dust->play(9); });
}

void TaskItemNeed::Refresh(int held)
{
    const bool isNew = m_held >= 0 && !IsHeld() && held >= m_item.num;
    m_held = held;
    if (m_isFind)
        ShowFind(isNew);
    if (tray)
        tray->SetRamp(IsHeld() ? palette().green : colour);
    completeTag->setVisible(IsHeld());
    if (trans_itemCanbuy)
        trans_itemCanbuy->setVisible(m_canBeBought && !IsHeld() && TaskGoalsManager::Instance().curLevelIndex() > 6
            && upstairs<ItemShop>().ChickItemCanBuy(m_item.name));
    const int shown = bar ? std::min(held, m_item.num) : held; // a bar shows no more than it needs
    t_ItemNum->SetText(QString("%1/%2").arg(shown).arg(m_item.num));
    t_ItemNum->SetColor(IsHeld() ? palette().tick : colour == palette().cream ? palette().ink2 : colour.lip);
    if (bar)
        bar->SetValue(std::min(1., double(held) / std::max(1, m_item.num)));
}
