// Seven days of signing in: each pays something, and twice more to a player who has bought the VIP pack of these seven
// days. The pack's first prize is an outfit for one of the townsfolk, or gems if the player has that one already. A day
// counts with the first start of the game on it; missed ones cost nothing.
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
    void Init(); // called at the start, after DressNpcManager's, and again when the player reaches UnlockLv

    bool IsOpen() const { return !m_ladder.steps.isEmpty(); }
    int curDay() const { return m_day; } // from 1
    bool IsVip() const { return m_isVip; }
    bool HasCanClaim() const;
    Rewards FreeRewards(int day) const { return RewardsOf(day, RewardLadder::Free); }
    Rewards VipRewards(int day) const { return RewardsOf(day, RewardLadder::Paid); }
    bool ChickClaimPassReward(int day, bool isFree) const; // the gift of this day was claimed
    bool TryClaimReward(int day); // claims both tracks; false: there is nothing to claim yet, or nothing left
    void ChickClaimLostReward();  // gives what a VIP has left lying in the last seven days
    Signal<> refreshed;           // something was claimed, or VIP was bought

    PayPackDefinition VipPack() const;
    void Bought(const PayPackDefinition& pack); // called when the store delivers

    const NPCDressData* GetCurDressNpcData() const; // the outfit of these seven days; null: gems take its place
    MergeRewardItem Prize() const;                  // a VIP's first prize: the outfit, or gems
    void TryShowSkinPreview() const;

    Json GetSaveDataToFirestore() const; // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data);

private:
    Rewards RewardsOf(int day, RewardLadder::Side side) const;
    QString Outfit() const { return "DressNpc_" + m_skinKey; } // the outfit as a reward
    void InitReward();
    void ChickDay();
    void ChickLostReward();
    void Restart();
    void ChooseSkin();
    void Save() const;

    int m_cycle = 0, m_day = 1;
    QDateTime m_lastSignIn; // when the last day was counted
    bool m_isVip = false;
    QString m_skinKey;      // "Rozez_1"
    bool m_hadSkin = false; // the player had this outfit before: gems take its place
    QStringList m_lost;     // what a VIP has left lying, day by day: "energy,10"
    RewardLadder m_ladder;  // its steps are the days, its paid side is for VIPs
};

inline SignInSystem& signIn() { return SignInSystem::Instance(); }
