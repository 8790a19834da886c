// Packages for money that the town offers once a level is done. They queue, and each is on offer for as long as its row
// says, by the device's clock.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "game/shop/goods/GiftPackageDefinition.h"
#include <QDateTime>

class GiftPackageManager {
public:
    static GiftPackageManager& Instance();

    void ManagerInit();
    void CompleteTaskGift(int level);
    bool GetIsPop(); // one is on offer. Where its time is over, it is the next one's turn
    const GiftPackageDefinition* GetGiftPackage() const; // the one whose turn it is; null: none
    QDateTime PushGiftEndTime() const { return m_state.PushGiftEndTime; }
    const QList<int>& GiftIndexList() const { return m_state.GiftIndexList; } // by id, the one whose turn it is first
    void PushNextGiftPackage();
    void Bought(const PayPackDefinition& pack); // its route

    bool HasPanel() const; // without one it can't be offered
    void OpenGiftPackageView(bool addToWaitList);
    bool OfferOnce(); // by itself, unless he has seen it today

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    bool IsOver() const; // the time of the one whose turn it is
    void BeginWindow();
    void SaveData() const;

    struct SaveGiftPackageData {
        QList<int> GiftIndexList;
        QDateTime PushGiftEndTime;
        void Members(auto& member);
    } m_state;
};
