#include "game/mainline/panels/storage/ItemBg_Storage.h"
#include "base/ExtensionTool.h"

REGISTER(ItemBg_Storage)

void ItemBg_Storage::RefreshGridBg(int coins)
{
    m_UnLockBtn->setVisible(coins > 0);
    m_UnLockBtn->SetSub(ExtensionTool::toAbbr(coins));
}
