/*
 * Decides whether the way to the wall is open at a place in the shop, by remote settings and the
 * player's level, and opens the wall or tells the player why it can't.
 */
#include "game/shop/offerwall/OfferWall.h"
#include "base/GameConfig.h"
#include "base/Localization.h"
#include "engine/scene/Stage.h"
#include "game/mainline/orders/TaskGoalsManager.h"
#include "sdk/bridge/BraxoSdk.h"
#include "sdk/cloud/FirebaseSystem.h"
#include "sdk/core/data/ConvertExtensions.h"
#include "ui/panels/TextTipSystem.h"

bool OfferWall::IsOpen(Place place)
{
    using Quelto::ConvertExtensions::Int;
    constexpr int open = 2;
    const auto remote = GameConfig::GetRemote("offer_wall_enabled");
    // Without remote settings the rules are empty and the fallbacks count: both places are open
    // from level 1. A switch with any value but 2 closes its place.
    const Json rules = remote ? *remote : Json();
    return Int(rules[place == BelowGems ? "pos1_isopen" : "pos2_isopen"], open) == open
        && TaskGoalsManager::Instance().curLevelIndex() >= Int(rules["openlv"], 1);
}

void OfferWall::Show(QPointF from)
{
    if (Quelto::cloud().IsGameOfAccount())
        Quelto::BraxoSdk::Instance().DisplayOfferwall();
    else // the gems would be missing in the player's own game
        TextTipSystem::Instance().ShowTip(
            stage().canvasToWorld(from), Localization::Translate("Obj/Account/WhichTown"), TextTipColorType::Yellow);
}
