#include "game/shop/shelves/UI_Shop_Dungeon.h"
#include "game/shop/goods/ShopSystem.h"

REGISTER(UI_Shop_Dungeon)

bool UI_Shop_Dungeon::RefreshUIData() { return Fill(ShopSystem::Instance().DungeonBagList()); }
