// Buy one, get one: a pack for money, and a second one that the buyer collects for nothing.
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Single.h"
#include "game/offers/remote/RemoteGiftInfo.h"

struct RewardPopup;

class OneAddOneGiftManager {
public:
    static OneAddOneGiftManager& Instance();
    OneAddOneGiftManager();

    void Init(); // at the start, before purchases of the last time are delivered
    bool ChickOpen() const;
    QDateTime GetEndTime() const { return m_gift.window.end; }
    void OpenGift() const;

    bool CanBuy() const; // else it was bought, and the free half waits or was collected
    PayPackDefinition Pack() const;
    Rewards FreeReward() const; // what comes for nothing, or waits to be collected
    bool IsFreeReady() const { return !m_free.isEmpty(); }
    void GetFreeReward();                       // it is shown in the popup of rewards
    void Bought(const PayPackDefinition& pack); // its route

    Json GetSaveDataToFirestore() const; // for the cloud copy: a free half that waits
    void SetSaveDataFromFirestore(const Json& data);

private:
    void SetFree(const Rewards& rewards);
    void GiveFree(const RewardPopup& popup);
    void GiveLeftOver(); // nobody can collect it any more

    RemoteGiftInfo m_gift;
    Rewards m_free;                                           // paid for: it waits until it is collected
    Saved<int> hasbought { "OAOGift_boughtCount" };           // in the window that began
    Saved<QDateTime> LastOpenTime { "OAOGift_LastOpenTime" }; // then
};
