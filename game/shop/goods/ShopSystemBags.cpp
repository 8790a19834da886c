// Baskets for what the open orders want, packs for the dungeons, and coins and gems for money.
#include "game/shop/goods/ShopSystem.h"

void ShopSystem::RemoveCoinsRandomBagList(const PayPackDefinition&) {}
const QList<PayPackDefinition>& ShopSystem::DungeonBagList() { return m_baskets; }
void ShopSystem::RemoveDungeonBagList(const PayPackDefinition&) {}
void ShopSystem::RefreshPersonalShopData() {}
