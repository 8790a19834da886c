// The month's pass: the points of the day's goals lead from stage to stage. Each pays something to everybody and something to
// who has bought the pass; behind the last one stands the grand prize. A month ends by the server's clock, and the next one
// begins with the first start of the game in it. What was reached and not taken is given then. Points and purchases that come
// while no month runs wait for the next one.
//
//   auto& pass = BattlePassSystem::Instance();
//   if (pass.GetRewardStateInPoint(3, RewardLadder::Free) == RewardLadder::Ready)
//       pass.TryClaimReward(3, RewardLadder::Free, from);
#pragma once
#include "base/Saved.h"
#include "engine/data/Json.h"
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/events/goals/PassPoints.h"
#include "game/seasons/pass/BattlePassAsset.h"
#include "game/seasons/pass/BattlePassDefinition.h"
#include "game/shop/purchase/PayPackDefinition.h"

class BattlePassSystem : public PassPoints {
public:
    using Side = RewardLadder::Side;
    using State = RewardLadder::State; // Unpaid: reached, but only for who has bought the pass

    static BattlePassSystem& Instance();
    void InitSystem(); // at the start, once the main line is there

    bool IsOpen() const override;          // it is set from afar, and a month has begun
    bool IsUnlocked() const;               // that, and the player's level
    bool IsPay() const { return m_isPay; } // also before the start has come to it

    // Points and stages. A panel shows how they have grown since it was last seen.
    int TotalExp() const;
    int curExpLevel() const { return GetLvIndexByExp(TotalExp()); }
    int AnimShowExp() const { return std::min(m_shownExp.get(), TotalExp()); }
    void SetAnimShowExp(int exp) { m_shownExp = exp; }
    static int GetLvIndexByExp(int exp); // the last stage that so many points reach; 0: none
    struct Progress {
        int stage = 0;            // the next one, or the last
        int have = 0, needed = 0; // points towards it
        double Share() const { return needed > 0 ? double(have) / needed : 1; }
    };
    static Progress ProgressOf(int exp); // a bar and its number show it
    void AddExpByCompleteDailyTask(int points) override;
    void BuySpeedUpPackage(); // all points of the month

    // ---- Stages: 1 to the last, and BattlePassDefinition::gift
    MergeRewardItem RewardOf(int stage, Side side) const; // of this month
    State GetRewardStateInPoint(int stage, Side side) const { return m_ladder.Of(stage, side); }
    bool TryClaimReward(int stage, Side side, QPointF from); // a piece of the town square is unveiled instead of given
    State GetGrandPrizeRewardState() const;
    bool TryClaimGrandPrize();
    bool HasRewerdCanClaim() const;

    // ---- The month
    Saved<bool> hasShownPanel { "Battlepass_FirstShow" }; // the player has seen its stages; the panel writes it
    int MonthIndex() const { return m_month; }            // 1 to 12; -1: none has begun yet
    QDateTime TryGetCurrentMonthFinishDate() const;       // midnight, by the server's clock
    const BattlePassData* GetBPAssetData() const;         // null: it has no look
    QString GetBattlePassTitle() const;                   // translated

    bool IsNewMonth() const; // it has begun, and nobody has told the player yet
    bool TellLastMonth();    // shows its end; what it still owes comes on the home page. False: it shows nothing
    void WelcomeMonth();     // that, and then what the new one brings

    // ---- Buying it
    PayPackDefinition Pack() const; // no valid one: it isn't sold
    bool CanBuy() const;            // not yet bought, and the month lasts for more than an hour
    void Bought(int passes = 1);    // its route, and that of the reward "mail_battlepass"
    Signal<> bought;                // it counts from now on

    Signal<> refreshed; // points, a claim, a purchase, another month

    // ---- Its panels. Nothing opens where the month's look names no template.
    void OpenBPPanel(); // or the note why it is still shut
    void OpenBPVipBuyPanel();
    void OpenBPTutorPanel(bool isWait);

    Json GetSaveDataToFirestore() const;             // for the cloud copy
    void SetSaveDataFromFirestore(const Json& data); // saves it, for the next start

private:
    void FillLadder();
    void AwaitMonth(int milliseconds = 0);
    void TryRefreshMonthlyDate();
    void EndMonth();
    void BeginMonth(const QDateTime& now);
    Json MonthRecord() const; // this one, as the cloud copy has it
    void TakeUp(const Json& month);
    void TakeWaiting();
    void TakePoints();
    void SpendPoints();
    bool IsRunning() const; // the month, by the server's clock
    // What a newer table promises, and this game can't give. No valid one: there is no such reward.
    MergeRewardItem UnknownReward(const BattlePassDefinition& stage, Side side) const;
    bool HasAllGolden() const; // this game can give all that the month promises to buyers
    void SaveClaims() const;

    bool m_isSetOpen = true; // from afar
    QDateTime m_openTime;
    RewardLadder m_ladder; // its steps are the stages, the gift first

    Saved<int> m_month { "BP_MonthIndex", -1 };
    Saved<qint64> m_began { "BP_RefreshDate" }; // see SaveUtils::Ticks
    Saved<bool> m_isPay { "BP_IsPay" };
    Saved<bool> m_isNew { "BP_IsPay_Tutor" }; // the player hasn't been told of this month
    Saved<bool> m_hasGrandPrize { "BP_GrandPrizeClaimed" };
    Saved<int> m_exp { "BP_TotalExp" }, m_shownExp { "AnimIndex_BP_Exp" };
    Saved<int> m_waitingExp { "BP_WaitingExp" }, m_waitingPasses { "BP_WaitingPasses" }; // for a month that runs
    Saved<QString> m_owed { "BP_Owed" }; // what months that have ended still owe: "energy,20;coins,100"
    Saved<int> m_endedMonth { "BP_EndedMonth", -1 };
    Saved<QString> m_lastMonths { "BP_LastMonth" }; // the records of those before this, the latest first
};
