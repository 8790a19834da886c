// The starter pack: it comes when a new player has run out of energy for the second time, and stays for three days.
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Single.h"
#include "game/offers/remote/RemoteGiftInfo.h"

class NewComerGiftManager {
public:
    static NewComerGiftManager& Instance();

    void Init();
    bool ChickOpen() const;
    QDateTime GetEndTime() const { return time_End; }
    void OpenGift(bool isWait);
    void TryOpenGift();         // from the first time on it is on offer, and it comes at once
    bool IsAboutToCome() const; // the energy runs out soon
    bool OfferOnce();           // by itself, unless he has seen it today

    PayPackDefinition Pack() const;
    void Bought(const PayPackDefinition& pack); // its route

    Json GetSaveDataToFirestore() const { return hasbought.get(); } // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    RemoteGiftInfo m_gift;
    Saved<int> hasbought { "NewComerGift_bounhtCount" };
    Saved<QDateTime> time_End { "NewComerGift_endTime" }; // no date: it hasn't come yet
};
