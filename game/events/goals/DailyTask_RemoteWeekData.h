// How the day's goals open, and what their points are worth: the remote value "daily_goals_week".
#pragma once
#include "game/items/MergeRewardItem.h"
#include <QDateTime>
#include <QList>
#include <QMap>

struct DailyTask_RemoteWeekData {
    int startLv = 3;                                       // the level of the town that opens the goals
    int dailyConfig_count = 7;                             // so many days have goals of their own
    QDateTime startTime { { 9999, 12, 31 }, {}, Qt::UTC }; // weeks begin on the weekday of this date

    using Track = QList<std::pair<int, MergeRewardItem>>; // what is given for so many points
    QMap<int, Track> totalWeekDataDict;                   // by number; the tracks take turns, week by week

    void Init(); // a value that is missing or damaged stays as it was
};
