// The month's pass: the points of the day's goals lead from stage to stage. Each stage pays something to everybody and
// something to buyers of the pass; behind the last one stands the grand prize. A month ends by the server's clock, and
// the next one begins when the game first starts in it. What was reached and not claimed is given then. Points and
// purchases that come while no month runs wait for the next one.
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
    using State = RewardLadder::State; // Unpaid: reached, but only for buyers of the pass

    static BattlePassSystem& Instance();
    void InitSystem(); // at the start, once the main line is there

    bool IsOpen() const override;          // the pass is switched on from afar, and a month has begun
    bool IsUnlocked() const;               // the pass is open, and the player has reached its level
    bool IsPay() const { return m_isPay; } // the player has bought the pass; known even before InitSystem()

    // Points and stages. A panel shows how they have grown since it was last seen.
    int TotalExp() const;
    int curExpLevel() const { return GetLvIndexByExp(TotalExp()); }
    int AnimShowExp() const { return std::min(m_shownExp.get(), TotalExp()); }
    void SetAnimShowExp(int exp) { m_shownExp = exp; }
    static int GetLvIndexByExp(int exp); // the last stage that so many points reach; 0: none
    struct Progress {
        int stage = 0;            // the next stage, or the last one if all are reached
        int have = 0, needed = 0; // points towards it
        double Share() const { return needed > 0 ? double(have) / needed : 1; }
    };
    static Progress ProgressOf(int exp); // what a bar and its number show
    void AddExpByCompleteDailyTask(int points) override;
    void BuySpeedUpPackage(); // gives all points of the month

    // ---- Stages: 1 to the last, and BattlePassDefinition::gift
    MergeRewardItem RewardOf(int stage, Side side) const; // as this month pays it
    State GetRewardStateInPoint(int stage, Side side) const { return m_ladder.Of(stage, side); }
    bool TryClaimReward(int stage, Side side, QPointF from); // a piece of the town square is unveiled instead of given
    State GetGrandPrizeRewardState() const;
    bool TryClaimGrandPrize();
    bool HasRewerdCanClaim() const;

    // ---- The month
    Saved<bool> hasShownPanel { "Battlepass_FirstShow" }; // set by the panel: the player has seen this month's stages
    int MonthIndex() const { return m_month; }            // 1 to 12; -1: none has begun yet
    QDateTime TryGetCurrentMonthFinishDate() const;       // midnight, by the server's clock
    const BattlePassData* GetBPAssetData() const;         // null: the month has no look
    QString GetBattlePassTitle() const;                   // translated

    bool IsNewMonth() const; // the player hasn't been told of the new month, or is owed something from the last one
    // Shows that the last month is over; what it still owes comes on the home page. False: there is nothing to show.
    bool TellLastMonth();
    void WelcomeMonth(); // the end of the last month, then what the new one brings

    // ---- Buying it
    PayPackDefinition Pack() const; // not valid: the pass isn't sold
    bool CanBuy() const;            // not yet bought, and the month lasts for more than an hour
    void Bought(int passes = 1);    // called by the shop, and for the reward "mail_battlepass"
    Signal<> bought;                // the pass counts from now on

    Signal<> refreshed; // points, gifts, the purchase or the month have changed

    // ---- The panels of the pass. Nothing opens where the month's look names no template.
    void OpenBPPanel(); // if the pass is shut, a note tells why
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
    Json MonthRecord() const; // this month, as the cloud copy has it
    void TakeUp(const Json& month);
    void TakeWaiting();
    void TakePoints();
    void SpendPoints();
    bool IsRunning() const; // the month hasn't ended, by the server's clock
    // A reward that a newer table promises, and that this game can't give. Not valid: there is none.
    MergeRewardItem UnknownReward(const BattlePassDefinition& stage, Side side) const;
    bool HasAllGolden() const; // this game can give all that the month promises to buyers
    void SaveClaims() const;

    bool m_isSetOpen = true; // as it is set from afar
    QDateTime m_openTime;
    RewardLadder m_ladder; // its steps are the stages, the gift first

    Saved<int> m_month { "BP_MonthIndex", -1 };
    Saved<qint64> m_began { "BP_RefreshDate" }; // see SaveUtils::Ticks
    Saved<bool> m_isPay { "BP_IsPay" };
    Saved<bool> m_isNew { "BP_IsPay_Tutor" }; // the player hasn't been told of this month
    Saved<bool> m_hasGrandPrize { "BP_GrandPrizeClaimed" };
    Saved<int> m_exp { "BP_TotalExp" }, m_shownExp { "AnimIndex_BP_Exp" };
    Saved<int> m_waitingExp { "BP_WaitingExp" }, m_waitingPasses { "BP_WaitingPasses" }; // for the next month that runs
    Saved<QString> m_owed { "BP_Owed" }; // what months that have ended still owe: "energy,20;coins,100"
    Saved<int> m_endedMonth { "BP_EndedMonth", -1 };
    Saved<QString> m_lastMonths { "BP_LastMonth" }; // the records of the months before, the latest first
};
