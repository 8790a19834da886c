/*
 * Runs a timed chain of packs that are taken strictly in order. SaveNewCycleGiftPack starts a
 * chain from settings in JSON and saves its end, its place and its settings; InitActivity loads
 * that again and goes on while the end lies ahead. CanBuy and ClaimReward move along the chain by
 * one shared index. The settings may be read afresh from the remote values, with the saved text to
 * fall back on.
 */
#include "game/events/activity/Activity_CycleGift.h"
#include "base/SaveUtils.h"
#include "sdk/cloud/activity/ActivityKeys.h"
#include "sdk/core/config/RemoteConfigSystem.h"
#include "sdk/core/data/JsonUtil.h"
#include "sdk/core/time/TimerSystem.h"

using Quelto::FromJson, Quelto::MemberReader, Quelto::RemoteConfigSystem, Quelto::RewardPackContainer,
    Quelto::TimerSystem;
using namespace Quelto::Activity;
using enum ActivityModuleState;

static constexpr const char *giftVersion = "IAMA_CycleGift_Version", *oldVersion = "IAMA_CycleGif_Version",
                            *giftEnd = "IAMA_CycleGift_EndDate", *indexKey = "IAMA_CycleGift_Index",
                            *configKey = "IAMA_CycleGift_RemoteConfigKey", *config = "IAMA_CycleGift_RemoteConfig",
                            *name = "IAMA_CycleGift_DisplayName";

static QString remote(const QString& key) { return RemoteConfigSystem::Instance().GetRemoteConfig_String(key); }

ActivityConfig_CycleGift::ActivityConfig_CycleGift(const QString& config) : ActivityConfigBase(config)
{
    if (LoadState != Success)
        return;
    try {
        const MemberReader read { json };
        read("duration", duration);
        read("title", title);
        for (const Json& row : FromJson<QList<Json>>(json["packages"])) {
            // The id is numbered by the packs read so far: the third row starts as cycle_pack_2,
            // before its own pack_id is read.
            CyclePack pack { .pack_id = QString("cycle_pack_%1").arg(GiftPacks.size()) };
            const MemberReader readPack { row };
            readPack("type", pack.type);
            readPack("pay_id", pack.payID);
            readPack("pack_id", pack.pack_id);
            readPack("cost", pack.cost);
            pack.rewards = RewardPackContainer::JsonArrayToContainer(row["rewards"], pack.rewards.Source());
            GiftPacks << pack;
        }
        // Only a duration that is given is checked: 0 or less closes the activity, while a missing
        // one leaves the default 0 and passes.
        if (json.find("duration") && duration < 1)
            LoadState = Closed;
    } catch (const Quelto::Error& error) {
        Quelto::LogUtils::LogErrorToSDK("[cycle gift]", error);
        // One bad row stops the reading and fails the whole config, though the packs before it
        // stay in the list.
        LoadState = ActivityModuleState::Error;
    }
}

// ---- What is saved

void ActivityData_CycleGift::LoadFromLocal()
{
    // Moves the version over from the key it had earlier, once. If both keys exist, the new one
    // counts.
    if (!SaveUtils::HasKey(giftVersion) && SaveUtils::HasKey(oldVersion)) {
        SaveUtils::SetInt(giftVersion, SaveUtils::GetInt(oldVersion));
        SaveUtils::DeleteKey(oldVersion);
    }
    const int saved = SaveUtils::GetInt(giftVersion);
    EndDate = SaveUtils::GetDate(giftEnd);
    currentIndex = SaveUtils::GetInt(indexKey);
    // What is read hangs on the saved version. Version 1 has no settings of its own and takes them
    // from a fixed remote key; 2 and 3 use the saved text; from 4 on a saved remote key comes
    // first. The display name is read from version 3 on.
    remoteConfigKey = saved >= 4 ? SaveUtils::GetString(configKey) : QString();
    remoteConfig = saved == 1 ? remote("activity_cycle_gift") : QString();
    if (!remoteConfigKey.isEmpty())
        remoteConfig = remote(remoteConfigKey);
    // Reached when there is no key or its remote value is empty. Version 1 is left out, so without
    // a remote value its settings stay empty.
    if (remoteConfig.isEmpty() && saved != 1)
        remoteConfig = SaveUtils::GetString(config);
    displayName = saved >= 3 ? SaveUtils::GetString(name) : "cycle_gift";
    LoadState = Success;
}

void ActivityData_CycleGift::SaveToLocal()
{
    SaveUtils::SetInt(giftVersion, DataVersion());
    SaveUtils::SetDate(giftEnd, EndDate);
    SaveUtils::SetInt(indexKey, currentIndex);
    // Deleted rather than saved empty, because GetLocalDataForCloudData goes by the key's mere
    // presence.
    if (remoteConfigKey.isEmpty())
        SaveUtils::DeleteKey(configKey);
    else
        SaveUtils::SetString(configKey, remoteConfigKey);
    SaveUtils::SetString(config, remoteConfig);
    SaveUtils::SetString(name, displayName);
}

// Keeps displayName; the place, the end and the settings go.
void ActivityData_CycleGift::Clear()
{
    currentIndex = 0;
    EndDate = {};
    remoteConfig.clear();
    remoteConfigKey.clear();
}

// The cloud copy holds the settings' key among the remote values or, if they have none, the settings themselves.
static ActivityKeys giftKeys(bool byKey)
{
    return { { { giftVersion, ActivityKeys::Int }, { giftEnd, ActivityKeys::Text }, { indexKey, ActivityKeys::Int },
        { byKey ? configKey : config, ActivityKeys::Text }, { name, ActivityKeys::Text } } };
}

Activity_CycleGift& Activity_CycleGift::Instance() { return single<Activity_CycleGift>(); }

Json Activity_CycleGift::GetLocalDataForCloudData() const { return giftKeys(SaveUtils::HasKey(configKey)).Read(); }

void Activity_CycleGift::SetCloudDataToLocalData(const Json& block)
{
    const bool byKey = block.find(configKey);
    // Only one form of the settings may stay. A leftover remote key would win over settings that
    // came from the cloud, and leftover settings would stand in for a key that belongs to another
    // chain.
    if (byKey || block.find(config))
        SaveUtils::DeleteKey(byKey ? config : configKey);
    giftKeys(byKey).Write(block);
}

// ---- The chain

void Activity_CycleGift::InitActivity(const QString&)
{
    m_data.LoadFromLocal();
    m_config = ActivityConfig_CycleGift(); // an empty chain: nothing can be taken
    const bool isRunning = m_data.EndDate > TimerSystem::ServerUtcNow();
    // A chain without settings can't be rebuilt, so its saved state is wiped.
    if (isRunning && m_data.remoteConfig.isEmpty())
        CleanCycleGiftPack();
    else if (isRunning) {
        m_config = ActivityConfig_CycleGift(m_data.remoteConfig);
        if (m_config.LoadState != Success)
            return SetInitState(m_config.LoadState);
    }
    // Also reached with no chain running, so the activity still starts and a later message can
    // bring one.
    SetInitState(Success);
    RefreshAfter(m_data.EndDate);
}

void Activity_CycleGift::SaveNewCycleGiftPack(const QString& remoteConfig, const QString& remoteConfigKey)
{
    if (!IsOpen() || remoteConfig.isEmpty() || remoteConfigKey.isEmpty())
        return;
    m_config = ActivityConfig_CycleGift(remoteConfig);
    // Leaves before m_data is touched: settings that fail to load don't overwrite the saved chain.
    if (m_config.LoadState != Success)
        return SetInitState(m_config.LoadState);
    m_data.currentIndex = 0;
    // Saved as a point in server time, so a restart doesn't prolong the chain. A duration of 7200
    // ends it two hours from now.
    m_data.EndDate = TimerSystem::ServerUtcNow().addSecs(m_config.duration);
    m_data.remoteConfig = remoteConfig;
    m_data.remoteConfigKey = remoteConfigKey;
    m_data.SaveToLocal();
    RefreshAfter(m_data.EndDate);
}

void Activity_CycleGift::CleanCycleGiftPack()
{
    m_data.Clear();
    m_data.SaveToLocal();
}

bool Activity_CycleGift::HasCycleGift() const { return IsOpen() && m_data.EndDate > TimerSystem::ServerUtcNow(); }

bool Activity_CycleGift::CanBuy(int index) const
{
    // Only the pack whose turn it is passes. After the last one the index equals the size, and
    // nothing passes.
    return IsOpen() && index == m_data.currentIndex && index < m_config.GiftPacks.size();
}

bool Activity_CycleGift::ClaimReward(int index)
{
    if (!CanBuy(index))
        return false;
    // With three packs, claiming 0 moves the index to 1, and a second claim of 0 fails. The step
    // is saved before the caller hears true, so a restart can't offer the pack again.
    ++m_data.currentIndex;
    m_data.SaveToLocal();
    return true;
}
