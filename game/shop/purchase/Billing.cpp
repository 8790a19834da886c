#include "game/shop/purchase/Billing.h"

void Billing::InitSystem() {}
void Billing::QueryOrder() {}
void Billing::TryMakePurchase(const PayPackDefinition&, QPointF, Refresh) {}
