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
    void TryOpenGift();         // the first call puts the pack on offer for three days, and shows it
    bool IsAboutToCome() const; // the pack hasn't come yet, and the energy runs out soon
    bool OfferOnce();           // shows the pack by itself, unless the player has seen it today

    PayPackDefinition Pack() const;
    void Bought(const PayPackDefinition& pack); // called when the store delivers

    Json GetSaveDataToFirestore() const { return hasbought.get(); } // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    RemoteGiftInfo m_gift;
    Saved<int> hasbought { "NewComerGift_bounhtCount" };
    Saved<QDateTime> time_End { "NewComerGift_endTime" }; // no date: the pack hasn't come yet
};
