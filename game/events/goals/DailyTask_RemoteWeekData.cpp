/*
 * Reads the remote settings for the goals: opening level, start of the weeks, number of daily
 * sets, and the reward tracks. Init fills the fields, and readTrack turns each list into pairs of
 * threshold and reward.
 */
#include "game/events/goals/DailyTask_RemoteWeekData.h"
#include "base/GameConfig.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "sdk/core/reports/LogUtils.h"

static DailyTask_RemoteWeekData::Track readTrack(const Json& list)
{
    DailyTask_RemoteWeekData::Track track;
    for (const Json& cells : list.array()) {
        const TableRow row(cells);
        const auto parts = row.Text("Reward").split(',');
        // A reward is written as name and number: "a,5" gives 5 of a, "a,x" gives 1, and "a" alone
        // is skipped.
        if (parts.size() != 2)
            continue;
        const MergeRewardItem reward { parts[0], Quelto::ConvertExtensions::Parse<int>(parts[1]).value_or(1) };
        if (!MainlineDynamicRewardManager::CanGive(reward)) {
            Quelto::LogUtils::LogErrorToSDK("[daily_goals_week] can't give " + row.Text("Reward"));
            continue;
        }
        int score = -1;
        row.Read("Score", score);
        // Claims are kept by threshold, so each may stand in the track once; a later entry
        // replaces the reward of the earlier one.
        const auto same = std::ranges::find(track, score, &DailyTask_RemoteWeekData::Track::value_type::first);
        if (same == track.end())
            track.emplace_back(score, reward);
        else
            same->second = reward;
    }
    return track;
}

void DailyTask_RemoteWeekData::Init()
{
    const auto remote = GameConfig::GetRemote("daily_goals_week");
    if (!remote)
        return;
    const TableRow row(*remote);
    bool isOpen = true;
    row.Read("IsOpen", isOpen);
    if (!isOpen)
        return;
    row.Read("StartLv", startLv);
    row.Read("start", startTime, Qt::LocalTime);
    row.Read("config_count", dailyConfig_count);
    const Json weeks = Json::parse(row.Text("week").toUtf8());
    if (weeks.object().empty())
        return;
    // Cleared only once new tracks are there, so an empty value leaves the old ones in place.
    totalWeekDataDict.clear();
    // BeginWeek counts from 1 to the number of tracks, so the keys should run without gaps.
    for (const auto& [id, list] : weeks.object())
        totalWeekDataDict[QString::fromStdString(id).toInt()] = readTrack(list);
}
