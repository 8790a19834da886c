// Seven days of signing in: each pays something, and twice more to who has bought the VIP pack of these seven days. Its first
// prize is an outfit for one of the townsfolk, or gems once the player has them all. A day counts with the first start of the
// game on it; missed ones cost nothing.
#pragma once
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/events/signin/DressNpcAsset.h"
#include "game/shell/rewards/RewardLadder.h"
#include "game/shop/purchase/PayPackDefinition.h"

class SignInSystem {
public:
    static SignInSystem& Instance();
    static constexpr int UnlockLv = 6, CycleDay = 7, VipPayID = 16;
    SignInSystem();
    void Init(); // at the start, after DressNpcManager, and again when that level is reached

    bool IsOpen() const { return !m_ladder.steps.isEmpty(); }
    int curDay() const { return m_day; } // from 1
    bool IsVip() const { return m_isVip; }
    bool HasCanClaim() const;
    Rewards FreeRewards(int day) const { return RewardsOf(day, RewardLadder::Free); }
    Rewards VipRewards(int day) const { return RewardsOf(day, RewardLadder::Paid); }
    bool ChickClaimPassReward(int day, bool isFree) const; // it was claimed
    bool TryClaimReward(int day); // of both tracks; false: there is nothing to claim yet, or any more
    void ChickClaimLostReward();  // what a VIP has left lying in the seven days before these
    Signal<> refreshed;           // a claim, or VIP

    PayPackDefinition VipPack() const;
    void Bought(const PayPackDefinition& pack); // its route

    const NPCDressData* GetCurDressNpcData() const; // the outfit of these seven days; null: there are gems instead
    MergeRewardItem Prize() const;                  // the first for a VIP: that one, or these
    void TryShowSkinPreview() const;

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    Rewards RewardsOf(int day, RewardLadder::Side side) const;
    QString Outfit() const { return "DressNpc_" + m_skinKey; } // the prize
    void InitReward();
    void ChickDay();
    void ChickLostReward();
    void Restart();
    void ChooseSkin();
    void Save() const;

    int m_cycle = 0, m_day = 1;
    QDateTime m_lastSignIn; // when the day was counted
    bool m_isVip = false;
    QString m_skinKey;      // "Rozez_1"
    bool m_hadSkin = false; // before these seven days
    QStringList m_lost;     // what a VIP has left lying, day by day: "energy,10"
    RewardLadder m_ladder;  // its steps are the days; paid for is what a VIP gets
};

inline SignInSystem& signIn() { return SignInSystem::Instance(); }
