// The day's event: a small board of its own with one aim, and five gifts for it. A new one begins with the first start of the
// game on a new day of the server's clock.
//
//   if (DailyActiveSystem::Instance().GetNoComplete())
//       BoardEntry::ShowMergePanelByLevelType(DailyActiveSystem::Instance().Daily_Type());
#pragma once
#include "base/Saved.h"
#include "engine/wiring/Signal.h"
#include "game/board/model/BoardOrders.h"

struct RewardPopup;

class DailyActiveSystem : public BoardOrders {
public:
    static DailyActiveSystem& Instance();
    static constexpr int firstLevel = 5;
    void TryInitDailyActiveSystem(); // looks for a new day, once in a run, from this level on
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data); // an older copy hasn't got it: then what is here goes on

    // ---- Today
    bool GetNoComplete() const; // there is an event, and it isn't handed in
    MergeLevelType Daily_Type() const { return m_state.Daily_Type; }
    QDateTime End() const; // the first start after it brings the next one; until then it goes on
    MergeLevelType NextType(const QDateTime& day) const; // that comes, if the player's next start is on this day
    const Rewards& ItemRewardList() const { return m_state.ItemRewardList; }
    bool IsTargetMet() const; // everything that is asked for is there
    // Takes nothing off the board. It pays, and the popup of the prizes leads home; false: it can't.
    bool HandIn(double popupDelay = 0);
    Signal<> refreshDaily;

    // ---- The day before, as long as it still owes something
    enum class DayEnd { None, Reached, Missed }; // its gifts, or a consolation
    DayEnd LastDay() const;
    MergeLevelType LastDailyType() const { return m_state.LastDailyType; }
    const Rewards& LastRewardList() const { return m_state.LastRewardList; }
    static Rewards GuaranteedRewards();
    void PayLastDay(const RewardPopup& popup);
    void PayConsolation(QPointF from); // as the panel closes that told of a missed day

    static MergeLevelType ChickIsSpecialDay(const QDateTime& day); // Easter has a board of its own; none: any other day
    void TryAddOrReduceCollectCardReward(); // a pack of cards comes with the gifts while there is an album

    // ---- Its board
    bool Serves(MergeLevelType type) const override { return IsDailyActive(type); }
    bool IsOpen(MergeLevelType type) const override { return GetNoComplete() && type == Daily_Type(); }
    QString Title(MergeLevelType type) const override;
    QDateTime End(MergeLevelType) const override { return End(); }
    QList<BoardOrder> Open(MergeLevelType type) const override;
    std::optional<Delivered> CompleteTask(MergeLevelType type, const QString& id) override; // hands in, with the items
    BoardScore Score(MergeLevelType type) const override;
    void AddScore(MergeLevelType type, int hearts) override;
    void TargetReached(MergeLevelType type) override;
    Rewards Prizes(MergeLevelType) const override { return ItemRewardList(); }
    bool HandIn(MergeLevelType type, double popupDelay) override { return IsOpen(type) && HandIn(popupDelay); }
    void ShowPanel(MergeLevelType type) override;

private:
    struct State {
        Rewards ItemRewardList, LastRewardList;
        MergeLevelType Daily_Type = MergeLevelType::none, LastDailyType = MergeLevelType::none;
        bool IsComplete = false, IsGetTarget = false; // it was handed in; its aim was reached
        int Score = 0;                                // hearts

        void Members(auto& member)
        {
            member("ItemRewardList", ItemRewardList);
            member("LastRewardList", LastRewardList);
            member("Daily_Type", Daily_Type);
            member("LastDailyType", LastDailyType);
            member("IsComplete", IsComplete);
            member("IsGetTarget", IsGetTarget);
            member("Score", Score);
        }
    };

    bool LoadData(); // false: there is nothing yet
    void SaveData();
    void PushNextDailyActive();
    static Rewards RewardsOf(MergeLevelType type);
    Rewards TakeLastDay();

    State m_state;
    bool m_isInit = false;
    Saved<qint64> m_lastSaved { "SaveKey_Daily_LastRefreshDate" },       // in ticks
        m_began { "SaveKey_Daily_BeginDate" };                           // the event did
    Saved<bool> m_isLastDayOpen { "Save_Key_DailyGuaranteeRewardsPop" }, // the last event wasn't handed in
        m_wasTargetReached { "Save_Key_DailyGetTarget" };                // but its aim was reached
};
