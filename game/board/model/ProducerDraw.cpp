/*
 * Chooses a producer's next item: a fixed list for the first draws of Blender_4 in the tutorial,
 * otherwise a random draw from its pool, without cards while no season runs.
 */
#include "game/board/model/ProducerDraw.h"
#include "engine/wiring/Upstairs.h"
#include "game/board/model/MergeItemData.h"
#include "game/items/CardSeason.h"
#include "game/items/MergeRewardItemPool.h"
#include "ui/tutorial/UI_TutorManager.h"

MergeRewardItem FindItemFromPool(MergeItemData& producer)
{
    static const QStringList firstLesson { "Candy_1", "Desserts_1", "Desserts_1" }; // Candy_1 frees another from a web
    // The count picks the entry and then moves on: 0 gives Candy_1, 1 and 2 give Desserts_1, and
    // from 3 on the pool decides.
    if (UI_TutorManager::Instance().IsTutoring() && producer.PrefabName() == "Blender_4"
        && producer.poolSpawnCount < firstLesson.size())
        return { firstLesson[producer.poolSpawnCount++], 1 };
    const bool hasSeason = upstairs<CardSeason>().IsRunning();
    return MergeRewardItemPool::GetRandomRewardItemFromPool(
        producer.PondId(), [=](const MergeRewardItem& item) { return hasSeason || !item.IsCollectCardItem(); });
}
