#include "app/savegame/CloudSystem.h"

void CloudSystem::JustifyFirestorePlayerData(bool) {}
void CloudSystem::ForceDownloadCloudData() {}
void CloudSystem::RecoveryFirestorePlayerData() {}
void CloudSystem::SavePlayerDataAndUploadCloud(std::function<void(bool)>) {}
