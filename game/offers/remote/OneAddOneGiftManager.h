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

    void Init(); // called at the start, before the store delivers late purchases
    bool ChickOpen() const;
    QDateTime GetEndTime() const { return m_gift.window.end; }
    void OpenGift() const;

    bool CanBuy() const; // false: bought, and the free half waits or was collected
    PayPackDefinition Pack() const;
    Rewards FreeReward() const; // the free half, whether or not it is paid for yet
    bool IsFreeReady() const { return !m_free.isEmpty(); }
    void GetFreeReward();                       // gives the free half in a popup
    void Bought(const PayPackDefinition& pack); // called when the store delivers

    Json GetSaveDataToFirestore() const; // for the cloud copy: a free half that waits
    void SetSaveDataFromFirestore(const Json& data);

private:
    void SetFree(const Rewards& rewards);
    void GiveFree(const RewardPopup& popup);
    void GiveLeftOver(); // gives a free half that can't be collected any more

    RemoteGiftInfo m_gift;
    Rewards m_free;                                           // the free half, from the payment until it is collected
    Saved<int> hasbought { "OAOGift_boughtCount" };           // packs bought in this round
    Saved<QDateTime> LastOpenTime { "OAOGift_LastOpenTime" }; // when this round began
};
