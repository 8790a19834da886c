#include "game/shop/shelves/UI_Shop_Dungeon.h"
#include "base/Localization.h"
#include "game/shop/goods/ShopSystem.h"

REGISTER(UI_Shop_Dungeon)

bool UI_Shop_Dungeon::RefreshUIData()
{
    const auto packs = ShopSystem::Instance().DungeonBagList();
    Fill(packs);
    for (int i = 0; i < packs.size(); ++i) // each is sold once a day
        Cells()[i]->card->SetNote(Localization::Translate("Obj/Shop/Title/Part3Text", { "1" }));
    return !packs.isEmpty();
}
