// Tickets for Captain George's ferry: something at once, and something every day for a month or a week.
#pragma once
#include "engine/Single.h"
#include "game/shop/purchase/PayPackDefinition.h"
#include <QDateTime>

class CardManager {
public:
    bool IsBought() const; // and still runs
    QDateTime GetEndTime() const;
    int Day() const; // of those that it runs, from 1
    bool IsReceiveTodayGift() const;
    bool CanReceive() const { return IsBought() && !IsReceiveTodayGift(); }

    PayPackDefinition Pack() const;
    const Rewards& ImmRewardList() const;
    const Rewards& DailyRewardList() const;
    void ReceiveToday(QPointF from);
    void TryMailCard(); // it came as a reward
};

struct MonthCardManager : CardManager {
    static MonthCardManager& Instance() { return single<MonthCardManager>(); }
};
struct WeekCardManager : CardManager {
    static WeekCardManager& Instance() { return single<WeekCardManager>(); }
};
