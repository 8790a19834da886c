// The timed activities of this game, and where each of them is set and kept.
#pragma once
#include "sdk/cloud/activity/ActivitySystem.h"

inline QList<Quelto::Activity::ActivityConfigKey> ActivitySystemOpenConfig()
{
    // Each like { ActivityType::CycleGift2, "activity_cyclegift2", ActivitySystem::CloudDataCollection_Default,
    // "cyclegift2", &Activity_CycleGift2::Instance() }.
    // TODO(promotion): CrossPromotion, "activity_cross_promotion", "CrossPromotion"
    // TODO(events): CycleGift2, "activity_cyclegift2", "cyclegift2"
    return {};
}
