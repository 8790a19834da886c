#include "app/start/Features.h"
#include "game/shell/GameManager.h"
#include "game/shell/rewards/WalletRoutes.h"

void PlugInFeatures()
{
    // The first route that takes a reward gives it, so the reward box of the boards, which takes any item, comes last.
    auto& routes = GameManager::Instance().rewardRoutes;
    routes = WalletRoutes();
    // TODO(seasons): love, SubEXP and points, the season pass by mail
    // TODO(menu): avatars
    // TODO(offers): month and week cards by mail
    // TODO(events): cycle gifts by mail, outfits
    // TODO(minigame): its items
    // TODO(board): the reward box

    // What item tips ask of floors above, see engine/Upstairs.h.
    // TODO(menu): ItemBook
    // TODO(shop): ItemShop
    // TODO(cards): CardSeason
}
