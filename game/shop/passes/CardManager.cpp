/*
 * Runs the month's and the week's ticket with the same code: each constructor fills a Kind with
 * its prizes, store numbers and references to the player's saved fields. The questions about a
 * ticket compare those fields with the server's time, so nothing about its state is kept here.
 * AddCard() adds the days, and ReceiveToday() hands out the daily gift once per date while the
 * ticket is valid.
 */
#include "game/shop/passes/CardManager.h"
#include "base/ExtensionTool.h"
#include "base/TimeManager.h"
#include "engine/scene/Stage.h"
#include "game/shell/GameManager.h"
#include "game/shell/player/PlayerData.h"

static PlayerData& player() { return PlayerData::Instance(); }

MonthCardManager::MonthCardManager()
    : CardManager({ .time = { 30, player().BuyMonthlyCardTime, player().MonthlyCardLeft, player().MonthlyCardSeen },
        .itemKey = "mail_monthlyCard",
        .firstPayId = "21",
        .pack = { "MonthCard", "19", { { "gems", 260 }, { "energy", 100 } }, 4.99f },
        .everyDay = { { "gems", 10 }, { "energy", 100 } },
        .season = "MonthCardReward",
        .received = player().ReceiveRewardsTime })
{
}

WeekCardManager::WeekCardManager()
    : CardManager({ .time = { 7, player().BuyWeeklyCardTime, player().WeeklyCardLeft, player().WeeklyCardSeen },
        .itemKey = "mail_weeklyCard",
        .firstPayId = "15",
        .pack = { "WeeklyCard", "15", { { "gems", 100 }, { "energy", 100 } }, 1.99f },
        .everyDay = { { "gems", 10 }, { "energy", 100 } },
        .season = "WeeklyCardReward",
        .received = player().ReceiveWeekRewardsTime })
{
}

// ---- Days. A ticket ends at the hour at which it was bought, so it has one more morning than days.

QDateTime CardManager::GetEndTime() const { return m_kind.time.End(); }
int CardManager::DaysLeft() const { return int(TimeManager::ServerUtcNow().date().daysTo(GetEndTime().date())); }
bool CardManager::IsBought() const { return !m_kind.time.IsFirst() && TimeManager::ServerUtcNow() <= GetEndTime(); }

bool CardManager::IsReceiveTodayGift() const
{
    return ExtensionTool::IsDateToday(m_kind.received, TimeManager::ServerUtcNow());
}

bool CardManager::CanReceive() const
{
    return TimeManager::IsGetServerUtcSuccess() && IsBought() && !IsReceiveTodayGift();
}

bool CardManager::HasTicket()
{
    return MonthCardManager::Instance().IsBought() || WeekCardManager::Instance().IsBought();
}

bool CardManager::HasGift()
{
    return MonthCardManager::Instance().CanReceive() || WeekCardManager::Instance().CanReceive();
}

int CardManager::Punched() const
{
    // DaysLeft() - 1 is cut to the ticket in use: with 45 days left of 30-day tickets, 44 % 30 is
    // 14, so 15 days have gone by. On the last morning DaysLeft() is 0, -1 % 30 stays -1, and
    // goneBy is 30. Today's gift then makes it 31, so the result can exceed Days().
    const int goneBy = Days() - 1 - (DaysLeft() - 1) % Days(); // %: more tickets may follow this one
    return IsBought() ? goneBy + IsReceiveTodayGift() : 0;
}

// ---- What a ticket gives

PayPackDefinition CardManager::Pack() const
{
    // A copy, since m_kind is const. Only the store's number differs for a first ticket: 21
    // instead of 19 for the month, while the week has 15 in both cases.
    PayPackDefinition pack = m_kind.pack;
    if (m_kind.time.IsFirst())
        pack.PayIdText = m_kind.firstPayId;
    return pack;
}

void CardManager::AddCard() { m_kind.time.Add(); }

void CardManager::ReceiveToday(QPointF from)
{
    if (!CanReceive())
        return;
    // Written before the gift is given, so that CanReceive() is already false for a second call on
    // the same date. The field is a reference, which is why a const m_kind still lets it change.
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
