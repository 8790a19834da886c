#include "minigame/host/collection/UI_MatchCollectChestItem.h"

REGISTER(UI_MatchCollectChestItem)

void UI_MatchCollectChestItem::SetClaim(const QString& group, int pos)
{
    m_group = group;
    m_pos = pos;
    Refresh();
}

void UI_MatchCollectChestItem::Refresh() {}
