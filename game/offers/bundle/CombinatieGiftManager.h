// Three packs for money side by side, or all three for less. Whoever has bought one of them has had his turn until they come
// again.
#pragma once
#include "engine/Single.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include <QDateTime>

class CombinatieGiftManager {
public:
    static CombinatieGiftManager& Instance() { return single<CombinatieGiftManager>(); }

    void Init();
    bool IsOpen() const;
    QDateTime GetEndTime() const;

    enum Part { All, First, Second, Third };
    PayPackDefinition Pack(Part part) const;    // one without rewards isn't offered
    void Bought(const PayPackDefinition& pack); // their route
};
