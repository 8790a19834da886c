#include "game/promotion/games/Activity_CrossPromotion.h"
#include "base/SaveUtils.h"
#include "engine/Catalogue.h"
#include "game/items/RewardText.h"
#include "game/shell/GameManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/activity/ActivitySystem.h"
#include "sdk/core/content/RemoteTextureSystem.h"
#include "sdk/core/reports/AnalyticsUtils.h"
#include "sdk/core/time/TimerSystem.h"

using namespace Quelto;
using namespace Quelto::Activity;
using enum ActivityModuleState;

static constexpr const char *version = "IAMA_CrossPromotion_Version", *endDate = "IAMA_CrossPromotion_EndDate",
                            *packageID = "IAMA_CrossPromotion_PackageID", *claimed = "IAMA_CrossPromotion_Claimed";

ActivityConfig_CrossPromotion::ActivityConfig_CrossPromotion(const QString& config) : ActivityConfigBase(config)
{
    if (LoadState != Success)
        return;
    try {
        MemberReader member { json };
        member("duration", Duration);
        member("texture_url", Texture_url);
        member("app_info", CrossPromotionInfos);
        if (const Json* rewards = json.find("rewards"))
            InstalledRewards = RewardPackContainer::JsonArrayToContainer(*rewards, "CrossPromotion");
        if (CrossPromotionInfos.isEmpty())
            LoadState = Closed;
    } catch (const Quelto::Error& error) {
        LogUtils::LogErrorToSDK("[cross-promotion]", error);
        LoadState = ActivityModuleState::Error;
    }
}

// ---- What is saved

void ActivityData_CrossPromotion::LoadFromLocal()
{
    PackageID = ::SaveUtils::GetString(packageID);
    Claimed = ::SaveUtils::GetBool(claimed);
    EndDate = PackageID.isEmpty() || Claimed ? QDateTime() : ::SaveUtils::GetDate(endDate);
    LoadState = Success;
}

void ActivityData_CrossPromotion::SaveToLocal()
{
    ::SaveUtils::SetInt(version, DataVersion());
    ::SaveUtils::SetDate(endDate, EndDate);
    ::SaveUtils::SetString(packageID, PackageID);
    ::SaveUtils::SetBool(claimed, Claimed);
}

void ActivityData_CrossPromotion::Clear()
{
    PackageID.clear();
    Claimed = false;
    EndDate = {};
}

Json Activity_CrossPromotion::GetLocalDataForCloudData() const
{
    if (!::SaveUtils::HasKey(version))
        return Json::Object();
    return Json::Object { { version, ::SaveUtils::GetInt(version) }, { endDate, ::SaveUtils::GetString(endDate) },
        { packageID, ::SaveUtils::GetString(packageID) }, { claimed, ::SaveUtils::GetBool(claimed) } };
}

void Activity_CrossPromotion::SetCloudDataToLocalData(const Json& block)
{
    if (const Json* value = block.find(version))
        ::SaveUtils::SetInt(version, int(value->toInt()));
    for (const char* key : { endDate, packageID })
        if (const Json* value = block.find(key))
            ::SaveUtils::SetString(key, value->toQString());
    if (const Json* value = block.find(claimed))
        ::SaveUtils::SetBool(claimed, value->toBool());
}

// ---- The list

void Activity_CrossPromotion::InitActivity(const QString& config)
{
    m_config = ActivityConfig_CrossPromotion(config);
    m_data.LoadFromLocal();
    SetInitState(m_config.LoadState);
    RefreshTimer();
}

const CrossPromotionInfo* Activity_CrossPromotion::Find(const QString& package) const
{
    const auto& all = m_config.CrossPromotionInfos;
    const auto found = std::find_if(all.begin(), all.end(), [&](auto& game) { return game.Is(package); });
    return IsOpen() && found != all.end() ? &*found : nullptr;
}

QString Activity_CrossPromotion::NameOf(const QString& package) const
{
    const auto* game = Find(package);
    return game ? game->name : "";
}

static void report(const QString& label, const CrossPromotionInfo& game)
{
    AnalyticsUtils::TrackEvent(
        "click_promote_link", AnalyticsUtils::Texts { { "label", label }, { "promoteapp", game.Android_ID } });
}

void Activity_CrossPromotion::GetMoreGameApp(const QString& package, const QString& trackLabel)
{
    if (const auto* game = Find(package)) {
        report(trackLabel, *game);
        BraxoSdk::Instance().GetApp(game->Android_ID);
    }
}

static const QString& fileOf(const CrossPromotionInfo& game, Activity_CrossPromotion::Art art)
{
    using enum Activity_CrossPromotion::Art;
    return art == Background ? game.bg : art == Icon ? game.icon : game.banner;
}

QString Activity_CrossPromotion::GetCrossPromoteUrl(const QString& package, Art art) const
{
    const auto* game = Find(package);
    return game && !m_config.Texture_url.isEmpty() ? m_config.Texture_url + '/' + fileOf(*game, art) : "";
}

void Activity_CrossPromotion::LoadPicture(
    const QString& package, Art art, QObject* host, std::function<void(const QString& picture)> callback) const
{
    const auto* game = Find(package);
    if (game && catalogue().has(fileOf(*game, art)))
        callback(fileOf(*game, art));
    else
        RemoteTextureSystem::LoadTextureAsync(GetCrossPromoteUrl(package, art), host,
            [callback](const RemotePicture& picture) { callback(picture.address); });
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

void Activity_CrossPromotion::RefreshTimer()
{
    m_window.reset();
    if (m_config.LoadState != Success || m_data.EndDate <= TimerSystem::ServerUtcNow())
        return;
    m_window = std::make_unique<QObject>();
    TimerSystem::Instance().AddTimer(m_data.EndDate.addMSecs(1), m_window.get(), [this] {
        SetInitState(NeedRefresh);
        ActivitySystem::Instance().RefreshActivity(false);
    });
}

bool Activity_CrossPromotion::HasPromotion() const
{
    return Find(m_data.PackageID) && m_data.EndDate > TimerSystem::ServerUtcNow();
}

void Activity_CrossPromotion::SaveNewPromotion(const QString& package)
{
    if (!IsOpen())
        return;
    m_data.PackageID = package;
    m_data.EndDate = TimerSystem::ServerUtcNow().addSecs(m_config.Duration);
    m_data.Claimed = false;
    m_data.SaveToLocal();
    RefreshTimer();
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

void Activity_CrossPromotion::OpenCrossPromoteUrl()
{
    if (const auto* game = Find(m_data.PackageID)) {
        report("crosspromotion", *game);
        BraxoSdk::Instance().OpenPromoteUrl(game->Android_ID, game->promotion_url);
    }
}
