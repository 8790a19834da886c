#include "game/shell/player/AvatarSystem.h"

QStringList AvatarSystem::normalAvatarList()
{
    QStringList all;
    for (int i = 1; i <= 11; ++i)
        all << "Avatar" + QString::number(i);
    return all;
}

void AvatarSystem::GetNewAvatar(const QString&) {}
Json AvatarSystem::GetSaveDataToFirestore() const { return nullptr; }
void AvatarSystem::SetSaveDataFromFirestore(const Json&) {}
