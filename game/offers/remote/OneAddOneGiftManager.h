// Buy one, get one: a pack for money, and a second one that the buyer collects for nothing.
#pragma once
#include "engine/Json.h"
#include "engine/Single.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include <QDateTime>

class OneAddOneGiftManager {
public:
    static OneAddOneGiftManager& Instance() { return single<OneAddOneGiftManager>(); }

    void Init(); // at the start, before purchases of the last time are delivered
    bool ChickOpen() const;
    QDateTime GetEndTime() const;
    void OpenGift() const;

    bool CanBuy() const; // else it was bought, and the free half waits or was collected
    PayPackDefinition Pack() const;
    const Rewards& FreeReward() const; // what comes for nothing, or waits to be collected
    bool IsFreeReady() const;
    void GetFreeReward();                       // it is shown in the popup of rewards
    void Bought(const PayPackDefinition& pack); // its route

    Json GetSaveDataToFirestore() const; // for the cloud copy: a free half that waits
    void SetSaveDataFromFirestore(const Json& data);
};
