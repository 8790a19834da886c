// The timed activities of this game, and where each of them is set and kept.
#pragma once
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "sdk/cloud/activity/ActivitySystem.h"

inline QList<Quelto::Activity::ActivityConfigKey> ActivitySystemOpenConfig()
{
    // TODO(events): CycleGift2, "activity_cyclegift2", "cyclegift2"
    using namespace Quelto::Activity;
    return {
        { ActivityType::CrossPromotion, "activity_cross_promotion", ActivitySystem::CloudDataCollection_Default,
            "CrossPromotion", &Activity_CrossPromotion::Instance() },
    };
}
