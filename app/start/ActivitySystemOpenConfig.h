// The timed activities of this game, and where each of them is set and kept.
#pragma once
#include "game/events/cyclegift/Activity_CycleGift2.h"
#include "game/promotion/games/Activity_CrossPromotion.h"
#include "sdk/cloud/activity/ActivitySystem.h"

inline QList<Quelto::Activity::ActivityConfigKey> ActivitySystemOpenConfig()
{
    using namespace Quelto::Activity;
    return {
        { ActivityType::CrossPromotion, "activity_cross_promotion", ActivitySystem::CloudDataCollection_Default,
            "CrossPromotion", &Activity_CrossPromotion::Instance() },
        { ActivityType::CycleGift2, Activity_CycleGift2::Instance().remoteKey,
            ActivitySystem::CloudDataCollection_Default, "cyclegift2", &Activity_CycleGift2::Instance() },
    };
}
