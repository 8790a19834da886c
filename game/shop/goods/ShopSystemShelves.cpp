// What lies on the shelves that the table fills.
#include "game/shop/goods/ShopSystem.h"

QList<ShopPack> ShopSystem::DailyGoods() const { return m_daily; }
const QList<ShopPack>& ShopSystem::GetMainLineTaskList() { return m_orders; }
const QList<ShopPack>& ShopSystem::GetDiscountList() { return m_orders; }
void ShopSystem::RenewMainLineTaskPack() {}
