/*
 * Runs the same steps for both chains: each gets its remote settings at the start, and its saved
 * block goes to the cloud and back.
 */
#include "game/events/cyclegift/Activity_CycleGift_Vorl2_Manager.h"
#include "sdk/core/config/RemoteConfigSystem.h"

Activity_CycleGift_Vorl2_Manager& Activity_CycleGift_Vorl2_Manager::Instance()
{
    return single<Activity_CycleGift_Vorl2_Manager>();
}

void Activity_CycleGift_Vorl2_Manager::Init()
{
    for (auto* chain : { &cycleGift3, &cycleGift4 })
        chain->InitActivity(Quelto::RemoteConfigSystem::Instance().GetRemoteConfig_String(chain->remoteKey));
}

Json Activity_CycleGift_Vorl2_Manager::GetSaveDataToFirestore() const
{
    Json all = Json::Object();
    for (const auto* chain : { &cycleGift3, &cycleGift4 })
        all.set(chain->remoteKey.toStdString(), chain->GetLocalDataForCloudData());
    return all;
}

void Activity_CycleGift_Vorl2_Manager::SetSaveDataFromFirestore(const Json& data)
{
    // The block must be looked up under the remoteKey that GetSaveDataToFirestore used, or a chain
    // would not find its own progress.
    for (auto* chain : { &cycleGift3, &cycleGift4 })
        chain->SetCloudDataToLocalData(data[chain->remoteKey.toStdString()]);
}
