#include "app/start/Features.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "game/promotion/InviteSystem.h"
#include "game/promotion/messages/InAppMessageSystem.h"
#include "game/shop/purchase/Billing.h"

void PlugInPromotion()
{
    TaskGoalsManager::Instance().changeLevelAction.listen(
        nullptr, [](int level) { InviteSystem::Instance().CompleteInviteTask(level); });
    Billing::Instance().purchaseRoutes << PurchaseRoute { InAppMessagePackData::SaveID_InAppMessagePack,
        [](auto& pack) { InAppMessageSystem::Instance().Bought(pack); } };
}
