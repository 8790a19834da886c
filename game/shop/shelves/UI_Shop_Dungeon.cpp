#include "game/shop/shelves/UI_Shop_Dungeon.h"
#include "base/Localization.h"
#include "game/shop/goods/ShopSystem.h"

REGISTER(UI_Shop_Dungeon)

bool UI_Shop_Dungeon::RefreshUIData()
{
    sign->SetText(Localization::Translate("Obj/Shop/Title/Part2Text"));
    return Fill(ShopSystem::Instance().DungeonBagList(),
        [](const PayPackDefinition& pack) { ShopSystem::Instance().RemoveDungeonBagList(pack); });
}
