#include "game/seasons/boards/BranchSystem.h"
#include "base/AnalyticsUtil.h"
#include "base/ExtensionTool.h"
#include "base/Localization.h"
#include "base/SavedNumbers.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/mainline/orders/MainlineDynamicRewardManager.h"
#include "game/seasons/boards/BranchDefinition.h"
#include "game/seasons/boards/BranchRewardDefinition.h"
#include "game/seasons/branch/UIPanelData_BranchRedeem.h"
#include "game/seasons/branch/UIPanelData_BranchTask.h"
#include "game/shell/GameManager.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include "ui/panels/UISystem.h"

using enum RewardLadder::Side;
using Localization::Translate;
using BranchControl = BranchControlDefinition;
using BranchStep = BranchRewardDefinition;
using BranchDate = Quelto::DateTimeOffsetString2JsonConverter;

static constexpr int seasonDays = 3;
static constexpr auto startKey = "CurVersionTime", branchClaimsKey = "Branch_ClaimedRewards",
                      branchTasksKey = "Branch_CurTasks",
                      consolationKey
    = "Save_Key_BranchGuaranteeRewardsPop"; // true: due, false: paid, no key: not decided yet

BranchSystem& BranchSystem::Instance() { return single<BranchSystem>(); }

const BranchControl* BranchSystem::CurBranchDef() const { return BranchControl::Find(m_version); }
MergeLevelType BranchSystem::Board() const
{
    const auto* season = CurBranchDef();
    return season ? season->BranchType : MergeLevelType::none;
}

// ---- Another season

void BranchSystem::InitBranchSystem()
{
    m_track.taken[Free] = SavedNumbers::Get(branchClaimsKey);
    m_track.isOpen = [this](int points, auto) { return IsRunning(Board()) && points <= m_points; };
    FillTrack();
    CheckSeason();
}

static QDateTime todayHere() { return ExtensionTool::TodayZeroUtcTime(false); }

void BranchSystem::CheckSeason()
{
    const QDateTime now = TimeManager::UtcNow();
    const bool isDamaged = !m_start->isValid() && !SaveUtils::GetString(startKey).isEmpty();
    if (isDamaged)
        SaveUtils::SetAside(startKey);
    if (m_start > now || !IsRunning(Board()))
        GoBack();
    const QDateTime latest = todayHere().addDays(IsWon() ? -seasonDays : 0);
    if (m_start > latest && !IsWon()) // the phone's clock was ahead, or is behind now
        KeepForReturn();
    if (isDamaged || m_start > latest)
        m_start = latest;

    if (!IsRunning(Board()))
        GiveLeft();
    if (!m_start->isValid() || now > End(Board()).addDays(1))
        BeginSeason();
    else if (IsMissed() && IsUnlocked() && !SaveUtils::HasKey(consolationKey)) {
        m_lastVersion = m_version.get();
        SaveUtils::SetBool(consolationKey, true);
    }
}

void BranchSystem::Leave() // settles the season, since another one follows
{
    GiveLeft();
    // The player hasn't taken the consolation, which goes with the season: it is given now.
    if (SaveUtils::GetBool(consolationKey) && m_track.taken[Free].isEmpty()) {
        SaveUtils::SetBool(consolationKey, false);
        GameManager::Instance().GiveRewardItem(GuaranteedRewards(), "BRANCHEND", {}, { .needFlyCurrency = false });
    }
    KeepForReturn();
}

void BranchSystem::KeepForReturn() { m_before = QString::fromStdString(GetSaveDataToFirestore().write()); }

// A wrong clock may have ended a season, or moved its first day. By a clock that is right again it goes on.
void BranchSystem::GoBack()
{
    const Json before = Json::parse(m_before->toUtf8());
    const QDateTime start = BranchDate::Read(before["startTime"]), now = TimeManager::UtcNow();
    if (!start.isValid() || now < start || now > start.addDays(seasonDays))
        return;
    if (Quelto::ConvertExtensions::Int(before["currentVerson"]) == m_version) {
        if (!IsWon())
            m_start = start;
        return;
    }
    Leave();
    TakeUp(before);
    m_track.taken[Free] = SavedNumbers::Get(branchClaimsKey);
    m_tasks = SaveUtils::GetNames(branchTasksKey);
    FillTrack();
}

void BranchSystem::GiveLeft()
{
    Rewards left;
    for (const auto& [points, rewards] : m_track.steps)
        if (points <= m_points && !m_track.taken[Free].contains(points)) {
            m_track.taken[Free] << points;
            left << rewards[Free];
        }
    if (left.isEmpty())
        return;
    SavedNumbers::Set(branchClaimsKey, m_track.taken[Free]);
    OwedRewards::Instance().KeepForHome(
        left, "branchReward", Translate("Obj/Fair/Left", { Translate(Title(Board())) }));
}

void BranchSystem::WelcomePlayer(int level)
{
    if (level != OpenLevel())
        return;
    m_start = todayHere();
    refreshed();
}

void BranchSystem::BeginSeason()
{
    Leave();
    SaveUtils::DeleteKey(consolationKey);

    m_version = BranchControl::After(m_version);
    m_start = todayHere();
    m_points = 0;
    m_track.taken[Free].clear();
    SaveUtils::SetString(branchClaimsKey, "");
    const auto& orders = BranchDefinition::Of(Board());
    m_tasks = orders.isEmpty() ? QStringList() : QStringList { orders.first().order.id };
    MergeLevelManager::Instance().TryDeleteMapDataByDungeonType(Board());
    MainlineDynamicRewardManager::Instance().TryRemoveByStartWithName("branch_" + QString::number(m_version));
    FillTrack();
}

// ---- The season's track

// What this game can't give isn't offered: the table may be newer.
static QList<BranchStep::Gift> giftsOf(const BranchStep& step)
{
    auto gifts = step.Gifts();
    gifts.removeIf([](auto& gift) { return !MainlineDynamicRewardManager::CanGive(gift.reward); });
    return gifts;
}

static QList<RewardLadder::Step> stepsOf(const BranchControl& season)
{
    QList<RewardLadder::Step> steps;
    for (const auto& step : BranchStep::Of(season.BranchType)) {
        const char* kind = &step.Gifts() == &step.card ? "cardreward" : "commonreward";
        Rewards rewards;
        for (const auto& gift : giftsOf(step)) {
            const QString slot = QString("branch_%1%2_reward%3_%4")
                                     .arg(season.BranchVersion)
                                     .arg(step.goalPoint)
                                     .arg(rewards.size())
                                     .arg(kind);
            rewards << MainlineDynamicRewardManager::Instance().Choose(slot, gift.reward);
        }
        steps << RewardLadder::Step { step.goalPoint, { rewards, Rewards() } };
    }
    return steps;
}

void BranchSystem::FillTrack()
{
    const auto* season = CurBranchDef();
    m_track.steps = season ? stepsOf(*season) : QList<RewardLadder::Step>();
    refreshed();
}

const RewardLadder& BranchSystem::Track(MergeLevelType board) const
{
    static const RewardLadder none;
    return IsCurrent(board) ? m_track : none;
}

bool BranchSystem::IsRare(MergeLevelType board, int goalPoint, int reward) const
{
    const auto& steps = BranchStep::Of(board);
    const auto step = std::ranges::find(steps, goalPoint, &BranchStep::goalPoint);
    return step != steps.end() && giftsOf(*step).value(reward).isRare;
}

bool BranchSystem::IsWon() const { return !m_track.steps.isEmpty() && HasClaimAllReward(Board()); }

bool BranchSystem::ClaimReward(MergeLevelType board, int goalPoint, Side side, QPointF from)
{
    const Rewards rewards = IsCurrent(board) ? m_track.Take(goalPoint, side) : Rewards();
    if (rewards.isEmpty())
        return false;
    SavedNumbers::Set(branchClaimsKey, m_track.taken[Free]);
    if (IsWon()) {
        m_start = todayHere().addDays(-seasonDays);
        isStallDone = true;
    }
    GameManager::Instance().GiveRewardItem(rewards, "branchReward", from);

    constexpr int pointsInStep = 20; // for reports
    const QString name = GetName(board);
    if (m_track.taken[Free].size() == 1)
        AnalyticsUtil::trackActivityStart(name, "");
    AnalyticsUtil::trackActivityStep(name, goalPoint / pointsInStep);
    if (IsWon())
        AnalyticsUtil::trackActivityEnd(name);
    refreshed();
    return true;
}

// ---- The season that ended

bool BranchSystem::IsMissed() const { return !IsRunning(Board()) && m_track.taken[Free].isEmpty(); }
bool BranchSystem::HasConsolation() const
{
    return SaveUtils::GetBool(consolationKey) && IsMissed() && !LastRewardList().isEmpty();
}
const BranchControl* BranchSystem::GetLastBranchControl() const { return BranchControl::Find(m_lastVersion); }

Rewards BranchSystem::LastRewardList() const
{
    Rewards all;
    if (const auto* season = GetLastBranchControl())
        for (const auto& step : stepsOf(*season))
            all << step.rewards[Free];
    return all;
}

Rewards BranchSystem::GuaranteedRewards() { return { { "Coins_2", 1 } }; }

void BranchSystem::PayConsolation(QPointF from)
{
    if (!HasConsolation())
        return;
    SaveUtils::SetBool(consolationKey, false);
    GameManager::Instance().GiveRewardItem(GuaranteedRewards(), "BRANCHEND", from);
}

// ---- The season's board

int BranchSystem::OpenLevel() const
{
    const int level = Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_Int("activity_open_level");
    return level > 0 ? level : 10;
}

bool BranchSystem::IsRunning(MergeLevelType board) const
{
    return IsCurrent(board) && TimeManager::UtcNow() <= End(board);
}
bool BranchSystem::IsOpen(MergeLevelType type) const { return CanEnter(type) && !HasClaimAllReward(type); }

QString BranchSystem::Title(MergeLevelType type) const
{
    const auto* season = BranchControl::Of(type);
    return season ? season->Title : QString();
}

QDateTime BranchSystem::End(MergeLevelType type) const
{
    return IsCurrent(type) ? m_start->addDays(seasonDays) : QDateTime();
}

int BranchSystem::ReturnCurScore(MergeLevelType board) const { return IsCurrent(board) ? m_points : 0; }

void BranchSystem::AddScore(MergeLevelType type, int points)
{
    if (!IsCurrent(type))
        return;
    m_points = ExtensionTool::SumInRange(m_points, points);
    refreshed();
}

BoardScore BranchSystem::Score(MergeLevelType type) const
{
    const auto& steps = Track(type).steps;
    if (steps.isEmpty())
        return {};
    const int next = GetCurrentIndex(type);
    return { m_points, steps.value(next, steps.last()).key, next < 0, m_points >= steps.last().key };
}

Rewards BranchSystem::Prizes(MergeLevelType type) const
{
    return Track(type).steps.value(GetCurrentIndex(type)).rewards[Free];
}

QList<BoardOrder> BranchSystem::Open(MergeLevelType type) const
{
    return IsRunning(type) ? BranchDefinition::Orders(type, m_tasks) : QList<BoardOrder>();
}

std::optional<BoardOrders::Delivered> BranchSystem::CompleteTask(MergeLevelType type, const QString& id)
{
    if (!IsRunning(type))
        return {};
    QStringList tasks = m_tasks;
    const auto* order = BranchDefinition::Find(type, id);
    const auto delivered = BranchDefinition::Deliver(type, id, tasks);
    if (!delivered)
        return {};
    m_tasks = tasks;
    AddScore(type, order->Points());
    return delivered;
}

void BranchSystem::ShowPanel(MergeLevelType type)
{
    if (BranchDefinition::Of(type).isEmpty())
        UISystem::Instance().ShowUI(UIPanelData_BranchRedeem(type));
    else
        UISystem::Instance().ShowUI(UIPanelData_BranchTask(type));
}

// ---- The cloud copy

Json BranchSystem::GetSaveDataToFirestore() const
{
    Json all = Json::Object {
        { "version", m_branchVersion.get() },
        { "loopCount", m_loopCount.get() },
        { "branchPoint", m_points.get() },
        { "claimIndex", Quelto::JsonUtil::Serialize(m_track.taken[Free]) },
        { "taskList", Quelto::JsonUtil::Serialize(m_tasks.get()) },
        { "startTime", BranchDate::Write(m_start) },
        { "currentVerson", m_version.get() },
        { "lastVerson", m_lastVersion.get() },
    };
    if (SaveUtils::HasKey(consolationKey))
        all.set("hasConsolation", SaveUtils::GetBool(consolationKey));
    return all;
}

void BranchSystem::SetSaveDataFromFirestore(const Json& data)
{
    if (!data.isObject()) // an older game's copy has no seasons: the one here goes on
        return;
    const bool runsHere = Quelto::ConvertExtensions::Int(data["currentVerson"]) == m_version
        && BranchDate::Read(data["startTime"]) == m_start;
    TakeUp(data);
    m_before = "";
    if (!runsHere) // the goods on the board belong to another season
        MergeLevelManager::Instance().TryDeleteMapDataByDungeonType(Board());
}

void BranchSystem::TakeUp(const Json& data)
{
    const auto number
        = [&](const char* name, int fallback) { return Quelto::ConvertExtensions::Int(data[name], fallback); };
    const QDateTime start = BranchDate::Read(data["startTime"]);
    m_branchVersion = number("version", m_branchVersion);
    m_loopCount = number("loopCount", m_loopCount);
    m_version = std::max(1, number("currentVerson", m_version));
    m_lastVersion = number("lastVerson", m_lastVersion);
    m_points = std::max(0, number("branchPoint", m_points));
    if (start.isValid())
        m_start = start;
    SaveUtils::SetString(branchClaimsKey, data["claimIndex"].toQString());
    SaveUtils::SetString(branchTasksKey, data["taskList"].toQString());
    SaveUtils::DeleteKey(consolationKey);
    if (const Json* due = data.find("hasConsolation"))
        SaveUtils::SetBool(consolationKey, due->toBool());
}
