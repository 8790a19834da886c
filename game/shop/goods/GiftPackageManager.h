// Packages for money that the town offers once a level is finished. They queue up, and each one is on offer for as long
// as its row in the table says, by the phone's clock.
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
    bool GetIsPop(); // true: a package is on offer. Once its time is over, the next one follows
    const GiftPackageDefinition* GetGiftPackage() const; // the package on offer; null: none
    QDateTime PushGiftEndTime() const { return m_state.PushGiftEndTime; }
    const QList<int>& GiftIndexList() const { return m_state.GiftIndexList; } // ids, the package on offer first
    void PushNextGiftPackage();
    void Bought(const PayPackDefinition& pack); // called when a package is delivered

    bool HasPanel() const; // false: the package has no panel, and can't be offered
    void OpenGiftPackageView(bool addToWaitList);
    bool OfferOnce(); // shows the package, unless the player has seen it today; false: nothing was shown

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    bool IsOver() const; // the time of the package on offer is over
    void BeginWindow();
    void SaveData() const;

    struct SaveGiftPackageData {
        QList<int> GiftIndexList;
        QDateTime PushGiftEndTime;
        void Members(auto& member);
    } m_state;
};
