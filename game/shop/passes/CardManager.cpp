#include "game/shop/passes/CardManager.h"
#include "base/ExtensionTool.h"
#include "base/TimeManager.h"
#include "engine/Stage.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"

static PlayerData& player() { return PlayerData::Instance(); }

MonthCardManager::MonthCardManager()
    : CardManager({ .days = 30,
        .itemKey = "mail_monthlyCard",
        .firstPayId = "21",
        .pack = { "MonthCard", "19", { { "gems", 260 }, { "energy", 100 } }, 4.99f },
        .everyDay = { { "gems", 10 }, { "energy", 100 } },
        .season = "MonthCardReward",
        .bought = player().BuyMonthlyCardTime,
        .received = player().ReceiveRewardsTime,
        .paidDays = player().MonthlyCardDays })
{
}

WeekCardManager::WeekCardManager()
    : CardManager({ .days = 7,
        .itemKey = "mail_weeklyCard",
        .firstPayId = "15",
        .pack = { "WeeklyCard", "15", { { "gems", 100 }, { "energy", 100 } }, 1.99f },
        .everyDay = { { "gems", 10 }, { "energy", 100 } },
        .season = "WeeklyCardReward",
        .bought = player().BuyWeeklyCardTime,
        .received = player().ReceiveWeekRewardsTime,
        .paidDays = player().WeeklyCardDays })
{
}

// ---- Its days

QString CardManager::PaidDays() const // of a game that was saved without them: one ticket
{
    return m_kind.paidDays->isEmpty() ? QString(m_kind.days, ToCome) : m_kind.paidDays.get();
}

int CardManager::Day() const
{
    return int(m_kind.bought->toUTC().date().daysTo(TimeManager::ServerUtcNow().toUTC().date()));
}

QDateTime CardManager::GetEndTime() const { return m_kind.bought->toUTC().addDays(PaidDays().size()); }
int CardManager::DaysLeft() const { return int(PaidDays().size()) - Day(); }

bool CardManager::IsBought() const
{
    const QDateTime now = TimeManager::ServerUtcNow();
    return m_kind.bought->isValid() && m_kind.bought <= now && now <= GetEndTime();
}

bool CardManager::IsReceiveTodayGift() const // a clock that goes back and forth brings no day twice
{
    return ExtensionTool::IsDateToday(m_kind.received, TimeManager::ServerUtcNow())
        || PaidDays().mid(Day(), 1) == QChar(Punched);
}

bool CardManager::HasGift()
{
    return MonthCardManager::Instance().CanReceive() || WeekCardManager::Instance().CanReceive();
}

QString CardManager::Holes() const
{
    if (!IsBought())
        return QString(m_kind.days, ToCome);
    QString all = PaidDays();
    const int today = Day(), last = int(all.size()) - 1;
    for (int day = 0; day <= std::min(today, last); ++day)
        if (all[day] == ToCome)
            all[day] = day == today ? Today : Missed;
    return all.mid(std::min(today, last) / m_kind.days * m_kind.days, m_kind.days);
}

// ---- What it gives

PayPackDefinition CardManager::Pack() const
{
    PayPackDefinition pack = m_kind.pack;
    if (!m_kind.bought->isValid())
        pack.PayIdText = m_kind.firstPayId;
    return pack;
}

void CardManager::AddCard()
{
    const QDateTime now = TimeManager::ServerUtcNow();
    QString days;
    if (IsBought())
        days = PaidDays();
    else {
        if (m_kind.bought->isValid() && now < m_kind.bought) // the clock was set back: they are still to come
            days = PaidDays().remove(Punched);
        m_kind.bought = now;
    }
    days += QString(m_kind.days, ToCome);
    if (ExtensionTool::IsDateToday(m_kind.received, now)) // maybe with the one before
        days[Day()] = Punched;
    m_kind.paidDays = days;
}

void CardManager::ReceiveToday(QPointF from)
{
    if (!TimeManager::IsGetServerUtcSuccess() || !CanReceive())
        return;
    QString days = PaidDays();
    if (Day() < days.size())
        days[Day()] = Punched;
    m_kind.paidDays = days;
    m_kind.received = TimeManager::ServerUtcNow();
    GameManager::Instance().GiveRewardItem(m_kind.everyDay, m_kind.season, from);
}

void CardManager::TryMailCard()
{
    if (IsBought())
        return;
    AddCard();
    GameManager::Instance().GiveRewardItem(ImmRewardList(), "Billing", stage().center());
}
