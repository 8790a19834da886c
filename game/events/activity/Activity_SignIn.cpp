/*
 * Keeps a calendar of sign-ins whose rules come from remote settings, and counts signed days for
 * further rewards. InitActivity reads the settings, loads the saved progress, lets ProgressData
 * start a new cycle where one is due, and then hands the state to the base class. Later sign-ins
 * and collected rewards change m_data and are saved at once. Days are UTC dates of the server's
 * clock, so a day ends at UTC midnight for each player.
 */
#include "game/events/activity/Activity_SignIn.h"
#include "base/SaveUtils.h"
#include "sdk/cloud/activity/ActivityKeys.h"
#include "sdk/core/data/DateTimeExtensions.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/time/TimerSystem.h"

using Quelto::MemberReader, Quelto::RewardPackContainer, Quelto::TimerSystem;
using namespace Quelto::Activity;
using enum ActivityModuleState;

static constexpr const char *signInVersion = "SIGNIN_DataVersion", *dailyCycle = "SIGNIN_DailyCycle",
                            *resetSignIn = "SIGNIN_ResetSignIn", *lastSignIn = "SIGNIN_LastSignIn",
                            *dates = "SIGNIN_SignInDates", *days = "SIGNIN_CumulativeDays",
                            *collectedDays = "SIGNIN_CollectedCumulative";
static const ActivityKeys signInKeys { { { signInVersion, ActivityKeys::Int }, { dailyCycle, ActivityKeys::Int },
    { resetSignIn, ActivityKeys::Text }, { lastSignIn, ActivityKeys::Text }, { dates, ActivityKeys::Text },
    { days, ActivityKeys::Int }, { collectedDays, ActivityKeys::Text } } };

// ---- Settings

static constexpr int longestCycle = 1000; // days

// "daily_rewards" has a list of rewards for each day, "daily_reward" a single one.
static QMap<int, RewardPackContainer> rewardsByDay(const Json& config, const std::string& name)
{
    QMap<int, RewardPackContainer> all;
    // The list form wins if both names are there; with neither, the map stays empty. A single
    // reward must have a name and is wrapped in a list of one, so that both forms share the
    // conversion.
    const Json *lists = config.find(name + "s"), *single = config.find(name);
    for (const auto& [day, rewards] : lists ? lists->object() : single ? single->object() : Json::Object()) {
        if (!lists && !rewards.find("name"))
            throw Quelto::Error("a reward has no name");
        all[Quelto::ConvertExtensions::Require<int>(Json(day))]
            = RewardPackContainer::JsonArrayToContainer(lists ? rewards : Json(Json::Array { rewards }), "SignIn");
    }
    return all;
}

ActivityConfig_SignIn::ActivityConfig_SignIn(const QString& config) : ActivityConfigBase(config)
{
    if (LoadState != Success)
        return;
    try {
        SignInType = DailySignInType(Quelto::ConvertExtensions::Require<int>(json["sign_in_type"]));
        if (SignInType == DailySignInType::None) {
            LoadState = Closed;
            return;
        }
        const MemberReader read { json };
        read("max_miss", MaxMissDay);
        MaxMissDay = std::max(MaxMissDay, 0);
        read("daily_cycle", DailyCycle);
        read("cumulative_cycle", CumulativeCycle);
        if (DailyCycle < 0 || DailyCycle > longestCycle)
            throw Quelto::Error("a cycle can't have so many days");
        DailyRewardsDic = rewardsByDay(json, "daily_reward");
        // DailyCycle must be known by now: in a cycle of seven days, rewards for day 0 or day 8
        // are dropped.
        DailyRewardsDic.removeIf([this](auto reward) { return reward.key() < 1 || reward.key() > DailyCycle; });
        if (CumulativeCycle > 0)
            CumulativeRewardsDic = rewardsByDay(json, "cumulative_reward");
    } catch (const Quelto::Error& error) {
        Quelto::LogUtils::LogErrorToSDK("[sign-in]", error);
        LoadState = ActivityModuleState::Error;
    }
}

// ---- What is saved

int ActivityData_SignIn::SignedDays() const { return int(std::ranges::count_if(signInDates, &QDateTime::isValid)); }

void ActivityData_SignIn::LoadFromLocal()
{
    // Clear has to come first, because it resets LoadState too and the days below are appended.
    // Data of another version is ignored, which leaves an empty record.
    Clear();
    LoadState = Success;
    if (SaveUtils::GetInt(signInVersion, -1) != DataVersion())
        return;
    resetDate = SaveUtils::GetDate(resetSignIn);
    lastSignInDate = SaveUtils::GetDate(lastSignIn);
    const QStringList saved = SaveUtils::GetString(dates).split(',');
    // The saved count sets the length, since even an empty text splits into one part. Missing
    // parts are read as empty text, and the limit keeps a damaged count from building a huge list.
    for (int day = 0; day < std::min(SaveUtils::GetInt(dailyCycle), longestCycle); ++day)
        signInDates << Quelto::DateTimeExtensions::ParseDate(saved.value(day));
    cumulativeDays = std::max(SaveUtils::GetInt(days), 0);
    collectCumulativeReward = SplitNumbers(SaveUtils::GetString(collectedDays));
}

void ActivityData_SignIn::SaveToLocal()
{
    QStringList signedDays;
    for (const QDateTime& date : signInDates)
        signedDays << (date.isValid() ? Quelto::DateTimeOffsetString2JsonConverter::Write(date).toQString() : "");
    SaveUtils::SetInt(signInVersion, DataVersion());
    SaveUtils::SetInt(dailyCycle, int(signInDates.size()));
    SaveUtils::SetDate(resetSignIn, resetDate);
    SaveUtils::SetDate(lastSignIn, lastSignInDate);
    SaveUtils::SetString(dates, signedDays.join(','));
    SaveUtils::SetInt(days, cumulativeDays);
    SaveUtils::SetString(collectedDays, JoinNumbers(collectCumulativeReward));
}

void ActivityData_SignIn::Clear() { *this = {}; }

Activity_SignIn& Activity_SignIn::Instance() { return single<Activity_SignIn>(); }

Json Activity_SignIn::GetLocalDataForCloudData() const { return signInKeys.Read(); }
void Activity_SignIn::SetCloudDataToLocalData(const Json& block) { signInKeys.WriteOrForget(block); }

// ---- Days

static QDate today() { return TimerSystem::ServerUtcNow().date(); }

void Activity_SignIn::InitActivity(const QString& config)
{
    m_config = ActivityConfig_SignIn(config);
    if (m_config.LoadState == Success) {
        m_data.LoadFromLocal();
        // The base class gets its state after this, so ProgressData works on m_data directly and
        // doesn't ask IsOpen.
        ProgressData();
    }
    SetInitState(m_config.LoadState);
    if (m_config.LoadState == Success)
        RefreshAfter(Quelto::DateTimeExtensions::GetDayStart(TimerSystem::ServerUtcNow()).addDays(1));
}

void Activity_SignIn::ProgressData()
{
    const bool isNewDay = !m_data.lastSignInDate.isValid() || m_data.lastSignInDate.date() < today();
    const auto cycle = m_data.signInDates.size();
    // Places before today's are checked for gaps: on day 5 of 7, the first four. The clamp keeps
    // the range inside the list when the cycle is long over or the clock has gone back.
    const auto missed
        = std::ranges::count_if(m_data.signInDates.first(std::clamp<qsizetype>(CurrentDay() - 1, 0, cycle)),
            [](auto& date) { return !date.isValid(); });
    const bool isBroken
        = m_config.SignInType == DailySignInType::Consecutive && (missed > m_config.MaxMissDay || CurrentDay() > cycle);
    // A full cycle is renewed when today has no sign-in yet, so today's place can still be shown.
    // A cumulative cycle that isn't full doesn't break, however many days pass. A changed length
    // restarts either kind and empties its places.
    const bool isFull = m_data.SignedDays() == cycle;
    if (cycle != m_config.DailyCycle || (isFull ? isNewDay : isBroken)) {
        m_data.resetDate = TimerSystem::ServerUtcNow();
        m_data.signInDates = QList<QDateTime>(m_config.DailyCycle);
        m_data.SaveToLocal();
    }
    // Surplus days carry over: 31 days in a cycle of 30 leave 1. While the last sign-in is
    // today's, nothing is taken off, so the rewards it has reached can still be collected.
    if (m_config.CumulativeCycle > 0 && m_data.cumulativeDays >= m_config.CumulativeCycle && isNewDay) {
        m_data.cumulativeDays -= m_config.CumulativeCycle;
        m_data.collectCumulativeReward.clear();
        m_data.SaveToLocal();
    }
}

int Activity_SignIn::CurrentDay() const
{
    // The day of the reset is 1, so two days later it is 3. The result can lie past the cycle, and
    // callers must check it before using it as a place.
    return m_data.resetDate.isValid() ? int(m_data.resetDate.date().daysTo(today())) + 1 : 1;
}

bool Activity_SignIn::HasSignedInToday() const
{
    // A last sign-in dated after today, as when the clock has gone back, still blocks another one.
    return IsOpen() && m_data.lastSignInDate.isValid() && m_data.lastSignInDate.date() >= today();
}

bool Activity_SignIn::TrySignInNow()
{
    if (!IsOpen() || HasSignedInToday())
        return false;
    // A cumulative cycle fills from the front: with three days signed, the next place is index 3.
    // A consecutive one uses today's own place and leaves missed ones empty.
    const int place = m_config.SignInType == DailySignInType::Cumulative ? m_data.SignedDays() : CurrentDay() - 1;
    m_data.lastSignInDate = TimerSystem::ServerUtcNow();
    ++m_data.cumulativeDays;
    // A sign-in outside the cycle has no place, but has still raised cumulativeDays.
    if (place >= 0 && place < m_data.signInDates.size())
        m_data.signInDates[place] = m_data.lastSignInDate;
    m_data.SaveToLocal();
    return true;
}

bool Activity_SignIn::HasSignedInAtDay(int day) const
{
    return IsOpen() && m_data.signInDates.value(day - 1).isValid();
}

bool Activity_SignIn::TrySignInAtMissDay(int day)
{
    if (!IsOpen() || m_config.SignInType != DailySignInType::Consecutive || day < 1 || day >= CurrentDay()
        || day > m_data.signInDates.size() || HasSignedInAtDay(day))
        return false;
    // The place gets the current time, not the missed date. lastSignInDate stays as it is, so
    // today's own sign-in remains possible.
    ++m_data.cumulativeDays;
    m_data.signInDates[day - 1] = TimerSystem::ServerUtcNow();
    m_data.SaveToLocal();
    return true;
}

// ---- Rewards for days in all

bool Activity_SignIn::HasCollcetedCumulativeRewardAtDay(int day) const
{
    return IsOpen() && m_data.collectCumulativeReward.contains(day);
}

bool Activity_SignIn::CanCollcetCumulativeRewardAtDay(int day) const
{
    return IsOpen() && m_data.cumulativeDays >= day && m_config.CumulativeRewardsDic.contains(day)
        && !m_data.collectCumulativeReward.contains(day);
}

bool Activity_SignIn::TryCollectCumulativeReward(int day)
{
    if (!CanCollcetCumulativeRewardAtDay(day))
        return false;
    m_data.collectCumulativeReward << day;
    m_data.SaveToLocal();
    return true;
}
