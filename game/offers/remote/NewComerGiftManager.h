// The starter pack: it comes when a new player has run out of energy for the second time, and stays for three days.
#pragma once
#include "engine/Json.h"
#include "engine/Single.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include <QDateTime>

class NewComerGiftManager {
public:
    static NewComerGiftManager& Instance() { return single<NewComerGiftManager>(); }

    void Init();
    bool ChickOpen() const;
    QDateTime GetEndTime() const;
    void OpenGift(bool isWait) const;
    void TryOpenGift(); // from now on it is on offer, and it comes at once

    PayPackDefinition Pack() const;
    void Bought(const PayPackDefinition& pack); // its route

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);
};
