/*
 * Decides by the item's name what a tap does, keeps that as onClick, and shows the button just
 * when there is something to do. A tap sends the outfit signal, opens a tip panel, or opens a
 * bubble. The bubble lies on the canvas, not in the button, so m_bubble keeps track of it and it
 * is removed when the button is disabled.
 */
#include "game/shell/tips/ShowItemInfo.h"
#include "base/AssetSystem.h"
#include "engine/scene/Scene.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/shell/tips/ItemTips.h"
#include "game/shell/tips/ShowBagReward.h"
#include "game/shell/tips/ShowCardPackage.h"
#include "ui/panels/UIPanelBase.h"
#include "ui/tutorial/UI_TutorManager.h"

REGISTER(ShowItemInfo)

constexpr int mostTips = 3; // how many tips can be open at once

Signal<const QString&>& ShowItemInfo::PreviewOutfit()
{
    // A type of its own, so that single() doesn't share this signal with another of the same
    // parameters.
    struct OutfitSignal : Signal<const QString&> {};
    return single<OutfitSignal>();
}

void ShowItemInfo::RefreshPrefabName(const QString& prefabName, const InfoPlace& place)
{
    m_place = place;
    const auto* item = MergeItemDefinition::Find(prefabName);
    if (icon_Lightning)
        icon_Lightning->setVisible(item && item->NeedEnergy);

    // Cleared first, since an old action would keep the button visible for an item that has
    // nothing to tell. The item's pointer is captured below, so definitions must outlive the
    // button.
    onClick = {};
    if (!item) {
        if (prefabName.startsWith("DressNpc_"))
            onClick = [=] { PreviewOutfit()(prefabName); };
    } else if (upstairs<CardSeason>().Pack(prefabName))
        onClick = [=, this] { ShowCardPackageInfo(prefabName); };
    else if (item->CategoryType == MergeItemDefinition::bag)
        onClick = [=, this] { ShowBoxBagInfo(prefabName); };
    else if (prefabName != "Icon_Reward_Coins" && !(place.isTipUI && item->CategoryType == MergeItemDefinition::used))
        onClick = [=, this] { ShowTipBtnClick(*item); };
    setVisible(bool(onClick));
}

void ShowItemInfo::ShowTipBtnClick(const MergeItemDefinition& item)
{
    if (UI_TutorManager::Instance().IsBinding())
        return;
    ShowItemTip(item, m_place.showBuy, m_place.skinType);
    // Closing the tip that holds this button keeps a chain of taps from piling up panels.
    if (m_place.curPanel && OpenChainTips().size() >= mostTips)
        m_place.curPanel->Close();
}

template <class T> T* ShowItemInfo::OpenBubble(const char* prefabName)
{
    // One bubble per button. The pointer is null if a touch has already closed the last one.
    destroyItem(m_bubble);
    auto* bubble = qobject_cast<T*>(AssetSystem::Instance().Instantiate(prefabName, stage().canvas));
    m_bubble = bubble;
    return bubble;
}

void ShowItemInfo::ShowCardPackageInfo(const QString& pack)
{
    auto* bubble = OpenBubble<ShowCardPackage>("ShowCardPackage");
    bubble->RefreshInfo(pack);
    bubble->PointAt(this);
}

void ShowItemInfo::ShowBoxBagInfo(const QString& bag)
{
    auto* bubble = OpenBubble<ShowBagReward>("ShowBagReward");
    bubble->SetReward(bag);
    bubble->PointAt(this);
}

void ShowItemInfo::onDisabled() { destroyItem(m_bubble); }
