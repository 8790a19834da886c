// The day's event: a small board of its own with one aim, and five gifts for it. A new one begins with the first start
// of the game on a new day of the server's clock.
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
    void TryInitDailyActiveSystem(); // begins a new day's event, once in a run, if the player has reached firstLevel
    Json GetSaveDataToFirestore() const;
    void SetSaveDataFromFirestore(const Json& data); // older cloud copies lack this record: then the event here goes on

    // ---- Today
    bool GetNoComplete() const; // there is an event, and its aim isn't handed in yet
    MergeLevelType Daily_Type() const { return m_state.Daily_Type; }
    QDateTime End() const; // the first start of the game after it brings the next event; until then this one goes on
    // The event that the player gets if their next start is on this day.
    MergeLevelType NextType(const QDateTime& day) const;
    const Rewards& ItemRewardList() const { return m_state.ItemRewardList; }
    bool IsTargetMet() const; // everything that the event asks for is there
    // Gives the prizes, whose popup leads home, and takes nothing off the board. False: the aim isn't reached, or was
    // handed in before.
    bool HandIn(double popupDelay = 0);
    Signal<> refreshDaily;

    // ---- The last event, as long as it still owes something
    enum class DayEnd { None, Reached, Missed }; // Reached: it owes its gifts. Missed: a consolation
    DayEnd LastDay() const;
    MergeLevelType LastDailyType() const { return m_state.LastDailyType; }
    const Rewards& LastRewardList() const { return m_state.LastRewardList; }
    static Rewards GuaranteedRewards();
    void PayLastDay(const RewardPopup& popup);
    void PayConsolation(QPointF from); // called as the panel closes that tells of the missed event

    static MergeLevelType ChickIsSpecialDay(const QDateTime& day); // Easter has a board of its own; none: any other day
    void TryAddOrReduceCollectCardReward(); // a pack of cards comes with the gifts while there is an album

    // ---- The event's board
    bool Serves(MergeLevelType type) const override { return IsDailyActive(type); }
    bool IsOpen(MergeLevelType type) const override { return GetNoComplete() && type == Daily_Type(); }
    QString Title(MergeLevelType type) const override;
    QDateTime End(MergeLevelType) const override { return End(); }
    QList<BoardOrder> Open(MergeLevelType type) const override;
    // Hands the aim in, and takes its items off the board.
    std::optional<Delivered> CompleteTask(MergeLevelType type, const QString& id) override;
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
        bool IsComplete = false, IsGetTarget = false; // the aim was handed in; the aim was reached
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

    bool LoadData(); // false: nothing was saved yet
    void SaveData();
    void PushNextDailyActive();
    static Rewards RewardsOf(MergeLevelType type);
    Rewards TakeLastDay();

    State m_state;
    bool m_isInit = false;
    Saved<qint64> m_lastSaved { "SaveKey_Daily_LastRefreshDate" },       // in ticks
        m_began { "SaveKey_Daily_BeginDate" };                           // when the event began, in ticks
    Saved<bool> m_isLastDayOpen { "Save_Key_DailyGuaranteeRewardsPop" }, // the last event wasn't handed in
        m_wasTargetReached { "Save_Key_DailyGetTarget" };                // the last event's aim was reached
};
