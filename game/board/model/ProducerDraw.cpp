#include "game/board/model/ProducerDraw.h"
#include "engine/Upstairs.h"
#include "game/board/model/MergeItemData.h"
#include "game/items/CardSeason.h"
#include "game/items/MergeRewardItemPool.h"

MergeRewardItem FindItemFromPool(const MergeItemData& producer)
{
    // TODO(ui/tutorial): in the first lesson Blender_4 gives Desserts_1, Desserts_1 and Candy_1; saved as "poolSpawnCount"
    const bool hasSeason = upstairs<CardSeason>().IsRunning();
    return MergeRewardItemPool::GetRandomRewardItemFromPool(
        producer.PondId(), [=](const MergeRewardItem& item) { return hasSeason || !item.IsCollectCardItem(); });
}
