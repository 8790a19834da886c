// Seven days of signing in: each pays something, and twice more to who has bought the VIP pack of these seven days. Its first
// prize is an outfit for one of the townsfolk. A day counts with the first start of the game on it; missed ones cost nothing.
#pragma once
#include "base/Saved.h"
#include "engine/Json.h"
#include "engine/Signal.h"
#include "engine/Single.h"
#include "game/events/signin/DressNpcAsset.h"
#include "game/shop/purchase/PayPackDefinition.h"

class SignInSystem {
public:
    static SignInSystem& Instance() { return single<SignInSystem>(); }
    static constexpr int UnlockLv = 6, CycleDay = 7, VipPayID = 16;
    void Init(); // after DressNpcManager, and again when that level is reached

    bool IsOpen() const;
    int curDay() const; // from 1
    bool IsVip() const;
    bool HasCanClaim() const;
    Rewards FreeRewards(int day) const;
    Rewards VipRewards(int day) const;
    bool ChickClaimPassReward(int day, bool isFree) const; // it was claimed
    bool TryClaimReward(int day); // of both tracks; false: there is nothing to claim yet, or any more
    void ChickClaimLostReward();  // what a VIP has left lying in the last seven days
    Signal<> refreshed;           // a claim, or VIP

    PayPackDefinition VipPack() const;
    void Bought(); // its route

    const NPCDressData* GetCurDressNpcData() const; // the outfit of these seven days; null: there is none
    void TryShowSkinPreview() const;

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);
};
