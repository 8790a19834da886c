#pragma once
#include "game/board/model/MergeLevelManager.h"
#include "game/events/daily/DailyActiveSystem.h"
#include "game/events/daily/DailyDefinition.h"

inline void fulfilToday() // the player gets all that the day's event asks for
{
    auto& day = DailyActiveSystem::Instance();
    const auto& event = *DailyDefinition::Find(day.Daily_Type());
    for (const auto& aim : event.AmiMergeItems)
        for (int i = 0; i < aim.num; ++i)
            MergeLevelManager::Instance().Find(event.type)->storePackList.insert(MergeItemData::Create(aim.name));
    day.AddScore(event.type, event.Score.num);
}
