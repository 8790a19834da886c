/*
 * Keeps the state of a jigsaw event: how many pieces were earned, which places are open and which
 * rewards were claimed. TryAddJigsawCount raises the earned total, TryUnlockJigsaw spends it on
 * random places, and TryClaimReward notes a reward as taken. Each works only while the event is
 * open, and saves at once when it succeeds. InitActivity must come first, since it brings the
 * config that the other methods check against.
 */
#include "game/events/activity/Activity_Jigsaw.h"
#include "base/SaveUtils.h"
#include "engine/run/Random.h"
#include "sdk/cloud/activity/ActivityKeys.h"
#include "sdk/core/data/JsonUtil.h"

using Quelto::MemberReader, Quelto::RewardPackContainer;
using namespace Quelto::Activity;
using enum ActivityModuleState;

static constexpr const char *jigsawVersion = "JIGSAW_Version", *jigsawEnd = "JIGSAW_EndDate", *earned = "JIGSAW_Count",
                            *unlocked = "JIGSAW_UnlockPos", *claimed = "JIGSAW_Claimed";
static const ActivityKeys jigsawKeys { { { jigsawVersion, ActivityKeys::Int }, { jigsawEnd, ActivityKeys::Text },
    { earned, ActivityKeys::Int }, { unlocked, ActivityKeys::Text }, { claimed, ActivityKeys::Text } } };

ActivityConfig_Jigsaw::ActivityConfig_Jigsaw(const QString& config) : ActivityConfigBase(config)
{
    if (LoadState != Success)
        return;
    try {
        MemberReader { json }("total_jigsaw", TotalJigsaw);
        // JSON keys are text, so each is turned into the number that TryClaimReward looks up. A
        // key that isn't a number fails the whole config.
        for (const auto& [key, rewards] : json["rewards"].object())
            Rewards[Quelto::ConvertExtensions::Require<int>(Json(key))]
                = RewardPackContainer::JsonArrayToContainer(rewards, "Jigsaw");
    } catch (const Quelto::Error& error) {
        Quelto::LogUtils::LogErrorToSDK("[jigsaw]", error);
        LoadState = ActivityModuleState::Error;
    }
}

void ActivityData_Jigsaw::LoadFromLocal()
{
    EndDate = SaveUtils::GetDate(jigsawEnd);
    JigsawCount = SaveUtils::GetInt(earned);
    UnlockPos = SplitNumbers(SaveUtils::GetString(unlocked));
    ClaimedReward = SplitNumbers(SaveUtils::GetString(claimed));
    LoadState = Success;
}

void ActivityData_Jigsaw::SaveToLocal()
{
    SaveUtils::SetInt(jigsawVersion, DataVersion());
    SaveUtils::SetDate(jigsawEnd, EndDate);
    SaveUtils::SetInt(earned, JigsawCount);
    SaveUtils::SetString(unlocked, JoinNumbers(UnlockPos));
    SaveUtils::SetString(claimed, JoinNumbers(ClaimedReward));
}

// EndDate isn't touched here.
void ActivityData_Jigsaw::Clear()
{
    JigsawCount = 0;
    UnlockPos.clear();
    ClaimedReward.clear();
}

Activity_Jigsaw& Activity_Jigsaw::Instance() { return single<Activity_Jigsaw>(); }

void Activity_Jigsaw::InitActivity(const QString& config)
{
    m_config = ActivityConfig_Jigsaw(config);
    OpenRound(m_config, m_data);
}

Json Activity_Jigsaw::GetLocalDataForCloudData() const { return jigsawKeys.Read(); }
void Activity_Jigsaw::SetCloudDataToLocalData(const Json& block) { jigsawKeys.WriteOrForget(block); }

bool Activity_Jigsaw::TryAddJigsawCount(int count)
{
    if (!IsOpen())
        return false;
    m_data.JigsawCount += count;
    m_data.SaveToLocal();
    return true;
}

// Opens a random closed place and puts it into position. On failure position is 0, which is no
// place, since they count from 1.
bool Activity_Jigsaw::TryUnlockJigsaw(int& position)
{
    position = 0;
    QList<int> free;
    for (int place = 1; place <= m_config.TotalJigsaw; ++place)
        if (!m_data.UnlockPos.contains(place))
            free << place;
    // JigsawCount is a total and isn't lowered by unlocking; the pieces left are the total minus
    // the open places. With 4 earned and 3 open, one more can be opened, then none until another
    // is earned. Pieces beyond the number of places open nothing.
    if (!IsOpen() || free.isEmpty() || m_data.UnlockPos.size() >= m_data.JigsawCount)
        return false;
    // Drawn from the closed places only, so no draw has to be repeated even when one is left.
    position = free[chance().below(int(free.size()))];
    m_data.UnlockPos << position;
    m_data.SaveToLocal();
    return true;
}

// False for a key without rewards and for one already claimed. It only records the claim: giving
// the rewards isn't done here, and true tells the caller that the claim is new.
bool Activity_Jigsaw::TryClaimReward(int key)
{
    if (!IsOpen() || !m_config.Rewards.contains(key) || m_data.ClaimedReward.contains(key))
        return false;
    m_data.ClaimedReward << key;
    m_data.SaveToLocal();
    return true;
}
