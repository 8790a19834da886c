// What a pack sets off beside its rewards, by its save id. The first entry that fits counts.
#pragma once
#include "game/shop/purchase/PayPackDefinition.h"
#include <functional>

struct PurchaseRoute {
    QString saveId; // the pack's; "Pot:" or "pot_" for all whose name begins so
    // Saves at once. If this throws, it must not have changed anything: then nothing is given, and the store delivers
    // the pack again after the next start.
    std::function<void(const PayPackDefinition&)> delivered;
};

QList<PurchaseRoute> PurchaseRoutes(); // the routes that need no other feature
