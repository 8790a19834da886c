#include "app/start/Features.h"
#include "app/start/LoadGroup.h"
#include "engine/wiring/Upstairs.h"
#include "game/seasons/pass/BattlePassSystem.h"
#include "game/seasons/pass/DressUpManager.h"
#include "game/shell/GameManager.h"
#include "game/shell/wallet/Currencies.h"
#include "game/shop/purchase/Billing.h"

void PlugInPass()
{
    auto& pass = BattlePassSystem::Instance();
    setUpstairs<PassPoints>(&pass);
    Currencies::Instance().isPassPaid = [&pass] { return pass.IsPay(); };
    GameManager::Instance().rewardRoutes << RewardRoute { [](auto& reward) { return reward.name == "mail_battlepass"; },
        [&pass](auto& reward, auto&, auto&) { pass.Bought(reward.num); }, {}, true };
    Billing::Instance().purchaseRoutes << PurchaseRoute { "batterpass", [&pass](auto&) { pass.Bought(); } };
}

void LoadPassTables() { LoadGroup({ { "MergeBattlepass", BattlePassDefinition::Init } }); }

void LoadPass()
{
    LoadGroup({
        { "DressUpManager", [] { DressUpManager::Instance().Init(); } },
        { "BattlePassSystem", [] { BattlePassSystem::Instance().InitSystem(); } },
    });
}
