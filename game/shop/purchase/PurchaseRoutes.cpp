#include "game/shop/purchase/PurchaseRoutes.h"
#include "game/shell/player/PlayerData.h"

QList<PurchaseRoute> PurchaseRoutes()
{
    return {
        { "skipAd", [](auto&) { PlayerData::Instance().AddADGift(); } },
    };
}
