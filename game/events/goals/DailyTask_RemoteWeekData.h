// How the day's goals open, and what their points are worth: the remote value "daily_goals_week".
#pragma once
#include "game/items/MergeRewardItem.h"
#include <QDateTime>
#include <QList>
#include <QMap>

struct DailyTask_RemoteWeekData {
    int startLv = 3;                                       // from this level on
    int dailyConfig_count = 7;                             // so many days have goals of their own
    QDateTime startTime { { 9999, 12, 31 }, {}, Qt::UTC }; // weeks begin on the same weekday

    using Track = QList<std::pair<int, MergeRewardItem>>; // what is given for so many points
    QMap<int, Track> totalWeekDataDict;                   // they take turns

    void Init(); // what it doesn't find, or can't read, stays as it was
};
