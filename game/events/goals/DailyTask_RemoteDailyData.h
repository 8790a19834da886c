// The goals of one day and the chest for them. The game's makers set one for each day of the week from afar; another
// one comes with the game.
#pragma once
#include "game/events/goals/DailyTaskData.h"
#include "sdk/core/time/TimeWindow.h"
#include <QList>
#include <QMap>

class Json;

struct DailyTask_RemoteDailyData {
    Quelto::TimeWindow window;         // when these are the day's goals
    QList<DailyTaskData> dailyTaskDic; // empty: the record is damaged, and can't be used
    MergeRewardItem final_reward;

    explicit DailyTask_RemoteDailyData(const Json& set, const QString& name);

    using Sets = QMap<int, DailyTask_RemoteDailyData>;
    static Sets Init(int config_Count);             // reads "daily_goals_1" to "daily_goals_" with this number
    static int GetTodayDailyData(const Sets& sets); // -1: there are none
};
