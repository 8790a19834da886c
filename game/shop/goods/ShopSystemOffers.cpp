// The large packs of the shop, from the first one for a small price to the one that has everything.
#include "game/shop/goods/ShopSystem.h"

QList<PayPackDefinition> ShopSystem::OfferList() const { return {}; }
