// Tickets for Captain George's ferry: something at once, and something every day for a month or a week. If a ticket is
// bought while another one runs, it begins after that.
#pragma once
#include "engine/wiring/Single.h"
#include "game/shell/player/PaidDays.h"
#include "game/shop/purchase/PayPackDefinition.h"

class CardManager {
public:
    bool IsBought() const; // the player has a ticket that is still valid
    QDateTime GetEndTime() const;
    int DaysLeft() const; // 0: the ticket ends today
    bool IsReceiveTodayGift() const;
    bool CanReceive() const;
    static bool HasTicket(); // for the month or the week
    static bool HasGift();

    int Days() const { return m_kind.time.days; } // how many days one ticket lasts
    int Punched() const; // holes in the ticket that is in use: for past days, and for today once its gift is collected

    PayPackDefinition Pack() const;
    const Rewards& ImmRewardList() const { return m_kind.pack.RewardItems; }
    const Rewards& DailyRewardList() const { return m_kind.everyDay; }
    const QString& ItemKey() const { return m_kind.itemKey; } // the name of the ticket as a reward

    void CountDay() const { m_kind.time.Count(); }
    void AddCard(); // called when a ticket was paid for
    void ReceiveToday(QPointF from);
    void TryMailCard(); // for a ticket that comes as a reward; does nothing while another one is valid

protected:
    struct Kind {
        PaidDays time;
        QString itemKey, firstPayId; // firstPayId: the store's number for the player's first ticket ever
        PayPackDefinition pack;
        Rewards everyDay;
        const char* season; // the name in reports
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
