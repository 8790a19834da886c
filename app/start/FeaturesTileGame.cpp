#include "app/start/Features.h"
#include "engine/wiring/Upstairs.h"
#include "game/shell/GameManager.h"
#include "game/shop/purchase/Billing.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/package/state/GameManager.h"

static RewardRoute matchCounter(const char* name, Match::GamePropType type)
{
    return { [=](auto& reward) { return reward.name == name; },
        [=](auto& reward, auto&, auto&) { Match::GameManager::Instance().ChangeGamePropCount(type, reward.num); } };
}

void PlugInTileGame()
{
    using enum Match::GamePropType;
    auto& host = MatchGameManager::Instance();
    setUpstairs<Match::PackageAPI>(&host);
    GameManager::Instance().rewardRoutes
        << matchCounter("Remove", eMatchRecycleProp) << matchCounter("Undo", eMatchRollBackProp)
        << matchCounter("Random", eMatchShuffleProp) << matchCounter("matchLife", ePowerProp)
        << matchCounter("InfiniteLife", ePowerUnlimitTimeProp)
        // A piece of the jigsaw stands among a level's prizes, but the level has given it already.
        << RewardRoute { [](auto& reward) { return reward.name == "matchJigsawItem"; }, [](auto&&...) {}, {}, true };
    Billing::Instance().purchaseRoutes << PurchaseRoute { "matchpassbuy", [&host](auto&) { host.BuyMatchPass(); } };
}
