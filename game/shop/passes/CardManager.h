// Tickets for Captain George's ferry: something at once, and something every day for a month or a week. Bought while one
// runs, the next one follows it.
#pragma once
#include "engine/wiring/Single.h"
#include "game/shell/player/PaidDays.h"
#include "game/shop/purchase/PayPackDefinition.h"

class CardManager {
public:
    bool IsBought() const; // and still runs
    QDateTime GetEndTime() const;
    int DaysLeft() const; // with today; 0: it ends today
    bool IsReceiveTodayGift() const;
    bool CanReceive() const;
    static bool HasTicket(); // any
    static bool HasGift();

    int Days() const { return m_kind.time.days; } // of one ticket
    int Punched() const; // of them, in the one that is in use: those gone by, and today once its gift is collected

    PayPackDefinition Pack() const;
    const Rewards& ImmRewardList() const { return m_kind.pack.RewardItems; }
    const Rewards& DailyRewardList() const { return m_kind.everyDay; }
    const QString& ItemKey() const { return m_kind.itemKey; } // of the ticket as a reward

    void CountDay() const { m_kind.time.Count(); }
    void AddCard(); // it was paid for
    void ReceiveToday(QPointF from);
    void TryMailCard(); // it came as a reward: nothing, while one runs

protected:
    struct Kind {
        PaidDays time;
        QString itemKey, firstPayId; // of the first one ever
        PayPackDefinition pack;
        Rewards everyDay;
        const char* season; // for reports
        Saved<QDateTime>& received;
    };
    explicit CardManager(Kind kind) : m_kind(std::move(kind)) {}

private:
    const Kind m_kind;
};

struct MonthCardManager : CardManager {
    static MonthCardManager& Instance() { return single<MonthCardManager>(); }
    MonthCardManager();
};
struct WeekCardManager : CardManager {
    static WeekCardManager& Instance() { return single<WeekCardManager>(); }
    WeekCardManager();
};
