/*
 * Shows a group's picture, with a "!" on it while the album has news of that group.
 */
#include "game/cards/album/AlbumSign.h"
#include "game/cards/module/CollectCardSystem.h"

REGISTER(AlbumSign)

void AlbumSign::InitSign(const QString& group)
{
    setObjectName(group);
    picture->Show(group);
    redPoint->Ask([group] { return CollectCardSystem::Instance().HasNews(group) ? "!" : ""; });
}
