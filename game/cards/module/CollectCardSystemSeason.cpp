// Which season runs, and what becomes of the last one.
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "base/TimeManager.h"
#include "game/board/model/RewardBoxManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/shell/GameManager.h"

using enum Quelto::Activity::ActivityModuleState;

// The first one that isn't over; one that comes again only while it runs. Each has what the one before it had, where it says
// nothing of its own.
bool CollectCardSystem::ReadSeason(const QDateTime& now)
{
    m_season = {};
    QDateTime start;
    int days = 60;
    for (const TableRow row : GameTable(GameConfig::GetRemote("collectCard"))) {
        if (!row.Read("season", m_season.curSeason))
            return false;
        row.Read("startLevel", m_season.startLevel);
        row.Read("startTime", start, Qt::LocalTime);
        row.Read("lastDay", days);
        row.Read("jokerCardLastTime", m_season.jokeyCardLastTime);
        Quelto::TimeWindow all { .start = start, .end = start.addDays(days), .lastRound = 99, .withEdges = false };
        row.Read("cycle", all.cycleDays);
        const bool isTaken = all.cycleDays > 0 ? all.Holds(now) : all.Round(now) == 0;
        m_season.window = all.At(isTaken ? all.Round(now) : 0);
        if (isTaken)
            break;
    }
    return !m_season.curSeason.isEmpty();
}

bool CollectCardSystem::ReadRewards()
{
    m_rewards.clear();
    const auto remote = GameConfig::GetRemote("collectCardReward");
    if (!remote)
        return false;
    for (const auto& [group, rewards] : remote->object())
        for (const Json& one : rewards.array()) {
            const TableRow row(one);
            MergeRewardItem reward { row.Text("name") };
            row.Read("num", reward.num);
            m_rewards[QString::fromStdString(group)] << reward;
        }
    return true;
}

void CollectCardSystem::InitSystem()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    m_waitsForClock = !TimeManager::IsGetServerUtcSuccess();
    if (IsRunning() && m_season.window.Holds(now))
        return;
    if (!std::exchange(m_isLoaded, true)) {
        ReadTables();
        Load();
        Quelto::TimerSystem::Instance().OnUpdatePerSecond.listen(nullptr, [this] { LookAtClock(); });
    }
    m_state = ReadSeason(now) && ReadRewards() ? Closed : Error;
    if (m_state == Closed)
        OpenAlbum(m_season.window.Holds(now));
    seasonChanged();
    if (IsRunning()) {
        CheckCompleteGroupByOpenPackage();
        if (HasFinalPrize())
            albumCompleted();
    }
}

// Without the server's clock nothing begins or ends for good: a phone whose own clock is wrong must not cost an album.
void CollectCardSystem::OpenAlbum(bool isOpen)
{
    const bool isSame = m_album.season == curSeason(), isNew = m_album.season.isEmpty(); // or that much was damaged
    const bool isOurs = (isSame || isNew) && !m_album.startTime.secsTo(startTime());     // 0 also without a date
    if (m_waitsForClock && !(isOurs && isSame))
        return;
    if (!m_waitsForClock && !(isOurs && isOpen))
        EndSeason();
    if (!isOpen || TaskGoalsManager::Instance().curLevelIndex() < startLevel())
        return;
    if (!isOurs) {
        m_album = {};
        m_told.clear();
    }
    m_album.season = curSeason();
    m_album.startTime = startTime();
    if (!m_waitsForClock)
        m_album.jokeyCardList.removeIf([&](auto& joker) { return EndOf(joker) <= TimeManager::ServerUtcNow(); });
    Save();
    m_state = Success;
}

// A season may end in play; the next one begins with the next start of the game.
void CollectCardSystem::LookAtClock()
{
    const bool isKnown = TimeManager::IsGetServerUtcSuccess();
    if (IsRunning() && !m_season.window.Holds(TimeManager::ServerUtcNow())) {
        m_state = Closed;
        if (isKnown)
            EndSeason();
        seasonChanged();
    } else if (m_waitsForClock && isKnown)
        InitSystem();
}

// What is complete is paid, if it wasn't claimed; packs go with their season.
void CollectCardSystem::EndSeason()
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
    if (!std::exchange(m_album.hasClaimGroupRewards[m_album.season], true))
        RewardBoxManager::Instance().ChearCollectCardItemOnChangeSeason(); // before new ones come
    Save();
    if (!owed.isEmpty())
        GameManager::Instance().GiveRewardItem(owed, "collectcard",
            RewardPopup { .isAddWait = true, .desc = Localization::Translate("Obj/CollectCards/SeasonEnd") });
}
