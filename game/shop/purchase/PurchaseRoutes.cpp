#include "game/shop/purchase/PurchaseRoutes.h"
#include "game/shell/player/PlayerData.h"

static PurchaseRoute mark(const char* saveId, const char* key) // its feature may load only later
{
    return { saveId, [key](auto&) { SaveUtils::SetBool(key, true); } };
}

QList<PurchaseRoute> PurchaseRoutes()
{
    return {
        { "skipAd", [](auto&) { PlayerData::Instance().AddADGift(); } },
        mark("CycleGift", "CycleGift2_Buy"),
        mark("CycleGift3", "CycleGift3_Buy"),
        mark("CycleGift4", "CycleGift4_Buy"),
    };
}
