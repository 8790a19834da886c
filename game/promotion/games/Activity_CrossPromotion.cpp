#include "game/promotion/games/Activity_CrossPromotion.h"
#include "base/SaveUtils.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/activity/ActivityKeys.h"
#include "sdk/core/time/TimerSystem.h"

using Quelto::BraxoSdk, Quelto::FromJson, Quelto::MemberReader, Quelto::RewardPackContainer, Quelto::TimerSystem;
using namespace Quelto::Activity;
using enum ActivityModuleState;

static constexpr const char *version = "IAMA_CrossPromotion_Version", *endDate = "IAMA_CrossPromotion_EndDate",
                            *packageID = "IAMA_CrossPromotion_PackageID", *claimed = "IAMA_CrossPromotion_Claimed";

ActivityConfig_CrossPromotion::ActivityConfig_CrossPromotion(const QString& config) : ActivityConfigBase(config)
{
    if (LoadState != Success)
        return;
    try {
        MemberReader { json }("duration", Duration);
        Games = FromJson<CrossPromotionList>(json);
        const Json& rewards = json["rewards"];
        InstalledRewards = RewardPackContainer::JsonArrayToContainer(rewards, InstalledRewards.Source());
        for (const Json& reward : rewards.array())
            if (!reward.find("name") || !reward.find("num"))
                throw Quelto::Error("a reward lacks its name or its count");
        if (Games.app_info.isEmpty())
            LoadState = Closed;
    } catch (const Quelto::Error& error) {
        Quelto::LogUtils::LogErrorToSDK("[cross-promotion]", error);
        LoadState = ActivityModuleState::Error;
    }
}

// ---- What is saved

void ActivityData_CrossPromotion::LoadFromLocal()
{
    PackageID = SaveUtils::GetString(packageID);
    Claimed = SaveUtils::GetBool(claimed);
    EndDate = PackageID.isEmpty() || Claimed ? QDateTime() : SaveUtils::GetDate(endDate);
    LoadState = Success;
}

void ActivityData_CrossPromotion::SaveToLocal()
{
    SaveUtils::SetInt(version, DataVersion());
    SaveUtils::SetDate(endDate, EndDate);
    SaveUtils::SetString(packageID, PackageID);
    SaveUtils::SetBool(claimed, Claimed);
}

void ActivityData_CrossPromotion::Clear()
{
    PackageID.clear();
    Claimed = false;
    EndDate = {};
}

static const ActivityKeys keys { { { version, ActivityKeys::Int }, { endDate, ActivityKeys::Text },
    { packageID, ActivityKeys::Text }, { claimed, ActivityKeys::Bool } } };
Activity_CrossPromotion& Activity_CrossPromotion::Instance() { return single<Activity_CrossPromotion>(); }

Json Activity_CrossPromotion::GetLocalDataForCloudData() const { return keys.Read(); }
void Activity_CrossPromotion::SetCloudDataToLocalData(const Json& block) { keys.Write(block); }

// ---- The list

void Activity_CrossPromotion::InitActivity(const QString& config)
{
    m_config = ActivityConfig_CrossPromotion(config);
    m_data.LoadFromLocal();
    SetInitState(m_config.LoadState);
    RefreshAfter(m_data.EndDate);
    m_icons.removeIf([](auto icon) { return icon->isEmpty(); }); // missing icons are asked for again
}

QString Activity_CrossPromotion::IconOf(const QString& package)
{
    if (!m_icons.contains(package)) {
        m_icons[package] = "";
        LoadPicture(package, Art::Icon, &m_waits, [=, this](const QString& picture) { m_icons[package] = picture; });
    }
    return m_icons[package];
}

// ---- The promotion

bool Activity_CrossPromotion::HasPromotion() const
{
    return Find(m_data.PackageID) && m_data.EndDate > TimerSystem::ServerUtcNow();
}

void Activity_CrossPromotion::SaveNewPromotion(const QString& package)
{
    if (!Find(package)) // an unknown game would end the promotion that runs
        return;
    m_data.PackageID = package;
    m_data.EndDate = TimerSystem::ServerUtcNow().addSecs(m_config.Duration);
    m_data.Claimed = false;
    m_data.SaveToLocal();
    RefreshAfter(m_data.EndDate);
}

bool Activity_CrossPromotion::CheckInstalled() const
{
    return Find(m_data.PackageID) && BraxoSdk::Instance().CheckAppInstalled(m_data.PackageID);
}

bool Activity_CrossPromotion::TryClaimRewards()
{
    if (m_data.Claimed || !HasPromotion() || !CheckInstalled())
        return false;
    m_data.Claimed = true;
    m_data.SaveToLocal();
    GameManager::Instance().GiveRewardItem(
        RewardText::FromPacks(m_config.InstalledRewards), m_config.InstalledRewards.Source());
    return true;
}
