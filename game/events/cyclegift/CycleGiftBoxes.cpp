/*
 * Picks a box for a place of a chain and keeps it until the round changes. GetCurrentRewardBox is
 * the way in: it loads the saved boxes when it is given another end of round, and has Choose fill
 * a place without a known box. The end date identifies the round, in memory and in the save.
 */
#include "game/events/cyclegift/CycleGiftBoxes.h"
#include "base/SaveUtils.h"
#include "game/items/LootTable.h"
#include "game/items/MergeItemDefinition.h"
#include "game/mainline/orders/TaskGoalsDefinition.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/data/RandomUtil.h"

const QStringList CycleGiftBoxes::RewardBoxStr { "RewardGardenBox", "RewardCandyBox", "RewardToolBox",
    "RewardCleaningBox", "RewardDessertBox", "RewardJewelrBox", "RewardLampBox", "RewardDetergentBox",
    "RewardPaintCanBox", "RewardTulipBox", "RewardBenchBox", "RewardLupinBox", "RewardCobwebbedScrewBox",
    "RewardKitchenwareBox", "RewardTablewareBox", "RewardDrinksBox", "RewardSoupsBox", "RewardYarnBox",
    "RewardSeafoodBox", "RewardSeashellBox", "RewardMeatBox", "RewardDairyBox", "RewardBakeryBox", "RewardSushiBox",
    "RewardPastaBox" };

QString CycleGiftBoxes::Choose() // a box with goods for two orders is twice as likely as one for a single order
{
    QList<std::pair<QString, QStringList>> pools;
    for (const QString& box : CycleGiftBoxes::RewardBoxStr)
        if (const auto* item = MergeItemDefinition::Find(box))
            pools.append({ box, LootTable::FindPrefabsFromPool(item->PondId) });
    QStringList wanted;
    // A box is added once for each needed item it holds, even within one order. If wanted holds
    // one box twice and another once, the first has two chances in three. An item counts for the
    // first box that holds it.
    for (const QString& order : TaskGoalsManager::Instance().leftTaskIdList())
        if (const auto* task = TaskGoalsDefinition::Find(order))
            for (const auto& need : task->needItemList) {
                const auto holdsIt = [&](const auto& pool) { return pool.second.contains(need.name); };
                if (const auto pool = std::ranges::find_if(pools, holdsIt); pool != pools.end())
                    wanted << pool->first;
            }
    return Quelto::RandomUtil::RandomElement(wanted.isEmpty() ? CycleGiftBoxes::RewardBoxStr : wanted);
}

void CycleGiftBoxes::Load(const QDateTime& endOfRound)
{
    m_endOfRound = endOfRound;
    // Boxes of another round are dropped from memory here, and from the save at the next Save.
    m_boxes.clear();
    if (SaveUtils::GetDate(DateKey()) == endOfRound)
        Quelto::JsonUtil::TryDeserialize(SaveUtils::GetString(m_key), m_boxes);
}

void CycleGiftBoxes::Save() const
{
    SaveUtils::SetDate(DateKey(), m_endOfRound);
    SaveUtils::SetString(m_key, Quelto::JsonUtil::Serialize(m_boxes));
}

QString CycleGiftBoxes::GetCurrentRewardBox(int place, const QDateTime& endOfRound)
{
    if (m_endOfRound != endOfRound)
        Load(endOfRound);
    // This refers into the map, so Load, which clears the map, must come before it. A new place
    // starts with an empty name and is filled below; so is one whose saved name isn't in the list.
    QString& box = m_boxes[QString::number(place)];
    if (!RewardBoxStr.contains(box)) {
        box = Choose();
        Save();
    }
    return box;
}
