#include "game/shop/goods/ShopSystem.h"

void ShopSystem::InitSystem() {}
bool ShopSystem::TryRefreshAllData() { return false; }
bool ShopSystem::BuyShopItem(ShopTag, const ShopPack&, QPointF) { return false; }

bool ShopSystem::HasGift() const { return false; }

bool ShopSystem::ChickItemCanBuy(const QString&) const { return false; }
int ShopSystem::GetItemPrice(const QString&) const { return 0; }
void ShopSystem::BuyShopItem(const QString&, QPointF, std::function<void(bool)> answer) { answer(false); }

Json ShopSystem::GetSaveDataToFirestore() const { return {}; }
void ShopSystem::SetSaveDataFromFirestore(const Json&) {}
