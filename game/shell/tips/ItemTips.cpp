/*
 * Picks the panel that explains an item, and works out what the item may yield and how a reward is
 * worded. ShowItemTip() and OpenChainTips() share one list of panel names, so tips opened from
 * that list are the ones counted later; background and description panels stand outside it.
 */
#include "game/shell/tips/ItemTips.h"
#include "base/Localization.h"
#include "engine/wiring/Upstairs.h"
#include "game/items/CardSeason.h"
#include "game/items/LootTable.h"
#include "game/shell/player/PlayerData.h"
#include "ui/panels/UISystem.h"

using Window = MergeItemDefinition::MergeItemWindowType;

// The number of the window type is the index here, so a change to that enum must be matched in
// this list.
static const QStringList chainTips { "UIPanel_ShowTip", "UIPanel_ShowCountTip", "UIPanel_ShowOutputTip",
    "UIPanel_ShowSpecialTip", "UIPanel_ShowRareTip" }; // in the order of the window types

// `skin` matters for backgrounds alone. The price is passed on for descriptions and for the
// universal type; other tips never get it.
void ShowItemTip(const MergeItemDefinition& item, bool showBuy, MergeLevelType skin)
{
    auto& panels = UISystem::Instance();
    if (item.WindowType == Window::showBG)
        panels.ShowUI(UIPanelData_PreviewSkin(skin));
    else if (item.WindowType == Window::description)
        panels.ShowUI(UIPanelData_ShowTip("UIPanel_ShowDescTip", UIShowLayer::Popup, item, showBuy));
    else
        panels.ShowUI(UIPanelData_ShowTip(chainTips[int(item.WindowType)], UIShowLayer::TopPopup, item,
            showBuy && item.WindowType == Window::universal));
}

QList<UIPanelBase*> OpenChainTips() { return UISystem::Instance().TryGetUIList(chainTips); }

QStringList ContentsOf(const MergeItemDefinition& item)
{
    QStringList sources { item.PondId, item.ModelSwitchPondID1, item.ModelSwitchPondID2, item.autoSpawnPrefab };
    if (item.CategoryType == MergeItemDefinition::taskBox) {
        // The keys are upper limits of levels. With keys 10 and 20, level 10 finds the first pool,
        // level 11 the second, and level 21 none.
        const auto now = item.taskBoxPondDict.lowerBound(PlayerData::Instance().curLevelIndex);
        sources = { now == item.taskBoxPondDict.end() ? QString() : *now };
    }
    QStringList contents;
    // A source that is no loot table stands for itself, as an item's name.
    for (const auto& source : sources)
        contents << (LootTable::IsId(source) ? LootTable::FindPrefabsFromPool(source) : QStringList(source));
    contents.removeAll({});
    if (!upstairs<CardSeason>().IsRunning()) // without an album, no producer gives cards
        contents.removeIf([](auto& name) { return MergeRewardItem { name, 1 }.IsCollectCardItem(); });
    contents.removeDuplicates();
    // Cut last, so that cards and duplicates don't use up the twelve places.
    return contents.mid(0, 12);
}

RewardWords WordsOf(const MergeRewardItem& reward)
{
    // A name without a definition gives an empty name and a count.
    const auto* item = MergeItemDefinition::Find(reward.ShowRewardPrefabName());
    // Items of category "used" never lie on a board: their level says nothing.
    const bool hasLevel = item && item->CategoryType != MergeItemDefinition::used;
    return { item ? item->GetTranslatedItemName() : QString(),
        hasLevel ? Localization::Translate("Obj/Item/Info/Level", { QString::number(item->Level) })
                 : "x" + reward.ShowRewardCountTxt() };
}
