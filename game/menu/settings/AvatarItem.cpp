/*
 * Shows one portrait and marks it if it is the one the player wears. SetData comes first, as
 * RefreshSelect compares the name it stored with the player's current one.
 */
#include "game/menu/settings/AvatarItem.h"
#include "game/shell/player/PlayerData.h"

REGISTER(AvatarItem)

void AvatarItem::SetData(const QString& avatarName)
{
    m_avatarName = avatarName;
    img_avatar->setProperty("source", PlayerData::Instance().GetLocalPlayerHeadIconWithAtlas(avatarName));
}

void AvatarItem::RefreshSelect()
{
    const bool isWorn = PlayerData::Instance().GetLocalPlayerHeadIcon() == m_avatarName;
    go_select->setVisible(isWorn);
    frame->SetRamp(isWorn ? palette().green : palette().cream);
}
