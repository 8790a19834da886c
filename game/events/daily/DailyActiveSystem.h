// The day's event: a small board of its own with one aim, and five gifts for it. A new one begins with the first start of the
// game on a new day of the server's clock.
//
//   if (DailyActiveSystem::Instance().GetNoComplete())
//       BoardEntry::ShowMergePanelByLevelType(DailyActiveSystem::Instance().Daily_Type());
#pragma once
#include "engine/Signal.h"
#include "game/board/model/BoardOrders.h"

struct RewardPopup;

class DailyActiveSystem : public BoardOrders {
public:
    static DailyActiveSystem& Instance() { return single<DailyActiveSystem>(); }
    void TryInitDailyActiveSystem(); // looks for a new day, once in a run, from level 5 on

    // ---- Today
    bool GetNoComplete() const; // there is an event, and it isn't handed in
    MergeLevelType Daily_Type() const;
    const Rewards& ItemRewardList() const;
    bool IsTargetMet() const; // everything that is asked for is there
    bool HandIn(
        double popupDelay = 0); // takes nothing off the board. Pays, and the prizes' popup leads home; false: it can't
    Signal<> refreshDaily;

    // ---- The day before, as long as it still owes something
    enum class DayEnd { None, Reached, Missed }; // its gifts, or a consolation
    DayEnd LastDay() const;
    MergeLevelType LastDailyType() const;
    const Rewards& LastRewardList() const;
    static Rewards GuaranteedRewards();
    void PayLastDay(const RewardPopup& popup);

    static MergeLevelType ChickIsSpecialDay(const QDateTime& day); // Easter has a board of its own; none: any other day
    void TryAddOrReduceCollectCardReward(); // a pack of cards comes with the gifts while there is an album

    bool Serves(MergeLevelType type) const override { return IsDailyActive(type); }
    bool IsOpen(MergeLevelType type) const override { return GetNoComplete() && type == Daily_Type(); }
    QList<BoardOrder> Open(MergeLevelType type) const override;
    std::optional<Delivered> CompleteTask(
        MergeLevelType type, const QString& id) override; // takes the items, and hands in
    BoardScore Score(MergeLevelType type) const override;
    void AddScore(MergeLevelType type, int hearts) override;
    void TargetReached(MergeLevelType type) override;
    void ShowPanel(MergeLevelType type) override;
};
