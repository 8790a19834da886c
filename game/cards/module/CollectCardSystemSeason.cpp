// Which season runs, and what becomes of the last one.
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"

using enum Quelto::Activity::ActivityModuleState;

// The first season of the table that isn't over; one with a "cycle" counts only while it runs. What a row doesn't set
// is as in the row before it.
CollectCardSystem::Season CollectCardSystem::SeasonAt(const QDateTime& now)
{
    Season season;
    QDateTime start;
    int days = 60;
    for (const TableRow row : GameTable(GameConfig::GetRemote("collectCard"))) {
        if (!row.Read("season", season.curSeason))
            return {};
        row.Read("startLevel", season.startLevel);
        row.Read("startTime", start, Qt::LocalTime);
        row.Read("lastDay", days);
        row.Read("jokerCardLastTime", season.jokeyCardLastTime);
        Quelto::TimeWindow all { .start = start, .end = start.addDays(days), .withEdges = false };
        row.Read("cycle", all.cycleDays);
        const bool isTaken = all.cycleDays > 0 ? all.Holds(now) : all.Round(now) == 0;
        season.window = all.At(isTaken ? all.Round(now) : 0);
        if (isTaken)
            break;
    }
    return season;
}

// Seasons are set from afar: this version of the game may lack the season's cards, or the ponds that packs draw from.
bool CollectCardSystem::CanRun(const Season& season, const QDateTime& now) const
{
    return season.window.Holds(now) && TaskGoalsManager::Instance().curLevelIndex() >= season.startLevel
        && !GroupsOf(season.curSeason).isEmpty()
        && std::ranges::any_of(m_packs, [&](auto& pack) { return PondOf(pack.second, season.curSeason); });
}

bool CollectCardSystem::CanOpen(const QString& name)
{
    ReadTables();
    const QDateTime now = TimeManager::ServerUtcNow();
    const Season season = IsRunning() ? m_season : SeasonAt(now);
    const auto *card = Card(name), *pack = Pack(name);
    const bool isThere = pack ? pack->createCount > 0 && PondOf(*pack, season.curSeason) : card && card->IsJoker();
    return isThere && (IsRunning() || (CanRun(season, now) && GameConfig::GetRemote("collectCardReward")));
}

bool CollectCardSystem::ReadRewards()
{
    m_rewards.clear();
    const auto remote = GameConfig::GetRemote("collectCardReward");
    if (!remote)
        return false;
    for (const auto& [group, rewards] : remote->object()) {
        // Even an empty list is kept: the album's prize waits until every group is claimed.
        auto& prize = m_rewards[QString::fromStdString(group)];
        for (const Json& one : rewards.array()) {
            const TableRow row(one);
            MergeRewardItem reward { row.Text("name") };
            row.Read("num", reward.num);
            prize << reward;
        }
    }
    return true;
}

void CollectCardSystem::InitSystem()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    if (IsRunning() && m_season.window.Holds(now))
        return;
    if (!std::exchange(m_isLoaded, true)) {
        Load();
        ReadTables();
        Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(nullptr, [this] { LookAtClock(); });
    }
    m_season = SeasonAt(now);
    m_state = !curSeason().isEmpty() && ReadRewards() ? Closed : Error;
    if (m_state == Closed)
        OpenAlbum(now);
    seasonChanged();
    if (IsRunning())
        CheckCompleteGroupByOpenPackage();
    if (CanClaimFinal())
        albumCompleted();
}

// The phone's clock may be wrong, and so may a date from afar. Therefore the last album is kept: should its time come
// once more, it goes on as it was.
void CollectCardSystem::OpenAlbum(const QDateTime& now)
{
    // An album whose season or date was damaged counts as this season's: secsTo is 0 if a date isn't valid.
    const bool isOurs
        = (m_album.season == curSeason() || m_album.season.isEmpty()) && !m_album.startTime.secsTo(startTime());
    if (!isOurs || !m_season.window.Holds(now))
        EndSeason(now);
    // If none of EndSeason's prizes can be shown, it has called InitSystem already.
    if (IsRunning() || !CanRun(m_season, now))
        return;
    if (!isOurs) {
        const Album last = ReadAlbum(m_lastAlbum);
        m_lastAlbum = WriteAlbum(m_album);
        m_album = last.season == curSeason() && last.startTime == startTime() ? last : Album();
        m_told.clear();
    }
    m_album.season = curSeason();
    m_album.startTime = startTime();
    m_album.isOver = false;
    for (const auto& [pack, count] : std::exchange(m_album.packs, {}).asKeyValueRange())
        RewardBoxManager::Instance().AddRewardItem(MergeLevelType::mainLine, { pack, count });
    Save();
    m_opened = now;
    m_state = Success;
}

// A season may end while the game runs. The next one begins when somebody calls InitSystem.
void CollectCardSystem::LookAtClock()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    if (!IsRunning() || m_season.window.Holds(now))
        return;
    m_state = Closed;
    EndSeason(now);
    seasonChanged();
}

// Pays the prizes that the player has earned but not claimed, and takes the season's packs from the bag.
void CollectCardSystem::EndSeason(const QDateTime& now)
{
    if (m_album.season.isEmpty())
        return;
    Rewards owed;
    for (const auto* group : GroupsOf(m_album.season))
        if (HasPrize(*group)) {
            owed << RewardsOf(group->groupName);
            m_album.hasClaimGroupRewards[group->groupName] = true;
        }
    if (HasFinalPrize()) {
        owed << FinalRewards();
        m_album.hasClaimFinalReward = true;
    }
    // The old packs go before the prizes bring new ones. If the album began in the future, the clock was ahead and is
    // right again: its packs stay.
    const bool ends = m_album.startTime < now && !std::exchange(m_album.isOver, true);
    if (ends)
        for (const auto& pack : RewardBoxManager::Instance().ChearCollectCardItemOnChangeSeason())
            m_album.packs[pack.name] += pack.num;
    Save();
    if (!owed.isEmpty())
        GameManager::Instance().GiveRewardItem(owed, "collectcard",
            RewardPopup { .cb = [this] { InitSystem(); }, // the next season may have begun
                .isAddWait = true,
                .desc = Localization::Translate("Obj/CollectCards/SeasonEnd") });
    else if (ends)
        albumEnded();
}
