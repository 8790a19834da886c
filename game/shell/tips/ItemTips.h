// Explains an item. Which panel does so, and what there is to tell, is decided here.
//
//   ShowItemTip(*MergeItemDefinition::Find("Blender_4"));
#pragma once
#include "game/items/MergeItemDefinition.h"
#include "game/items/MergeLevelType.h"
#include "ui/panels/UIPanelDataBase.h"

class UIPanelBase;

struct UIPanelData_ShowTip : UIPanelDataBase { // for all tips of items
    UIPanelData_ShowTip(const QString& prefabName, UIShowLayer layer, const MergeItemDefinition& item, bool showBuy)
        : UIPanelDataBase(prefabName, layer), item(item), showBuy(showBuy)
    {
        DataUniqueID = item.PrefabName; // a quick second tap on the same item opens nothing more
    }
    const MergeItemDefinition& item;
    bool showBuy; // items that the shop sells show their price
};

struct UIPanelData_PreviewSkin : UIPanelDataBase { // a background for the home screen
    explicit UIPanelData_PreviewSkin(MergeLevelType type)
        : UIPanelDataBase("UIPanel_PreviewSkin", UIShowLayer::TopPopup), type(type)
    {
    }
    MergeLevelType type;
};

void ShowItemTip(const MergeItemDefinition& item, bool showBuy = false, MergeLevelType skin = MergeLevelType::none);
QList<UIPanelBase*> OpenChainTips();

// What may come out of the item, at the player's level of the main line.
QStringList ContentsOf(const MergeItemDefinition& item);

struct RewardWords {
    QString name, amount; // "Little Blender", "Level 4"; "Coins", "x250"
};
RewardWords WordsOf(const MergeRewardItem& reward);
