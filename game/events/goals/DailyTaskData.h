// A goal of the day.
#pragma once
#include "game/items/MergeRewardItem.h"

enum class dailyTaskType { none, spendCoin, spendGem, merge, spendEnergy };

struct DailyTaskData {
    QString taskID;
    dailyTaskType taskType = dailyTaskType::none;
    QString mergeTarget; // read, but not used yet: every merge counts
    int needCount = 0;
    MergeRewardItem taskReward;
    int weekScore = 0; // points for the week's track
    QString desc_Key;
    int ishide = 0; // the tier: it shows once all goals of the lower ones are claimed
};
