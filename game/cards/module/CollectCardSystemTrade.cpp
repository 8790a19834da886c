// Where spare cards go: to the team, or for stars.
#include "base/ExtensionTool.h"
#include "base/TimeManager.h"
#include "engine/wiring/Upstairs.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/module/CollectCardSystem.h"

// ---- The team

QList<CardTeam::Parting> CollectCardSystem::OnTheirWay() const
{
    auto partings = upstairs<CardTeam>().OnTheirWay();
    partings.removeIf([this](auto& one) { return one.album != AlbumName(); });
    return partings;
}

int CollectCardSystem::Spare(const QString& card) const
{
    // Cards on their way still stand in Count until CardLeft takes them out, so they are
    // subtracted here, and one copy stays in the album. With 4 copies and 1 on its way, 2 are
    // spare; without a copy, max turns -1 into 0.
    const int promised = int(std::ranges::count(OnTheirWay(), card, &CardTeam::Parting::card));
    return std::max(0, Count(card) - 1 - promised);
}

int CollectCardSystem::SentToday() const
{
    // The saved count isn't reset at midnight; it is read as 0 once the last sending was on
    // another day.
    const bool isToday = ExtensionTool::IsDateToday(m_album.lastSendCardTime, TimeManager::ServerUtcNow());
    return isToday ? m_album.sendCardCountToday : 0;
}

int CollectCardSystem::HasSendCountToday() const
{
    // Gifts that haven't left yet count as well, or a quick series of them could pass the daily
    // limit.
    return SentToday() + int(std::ranges::count(OnTheirWay(), true, &CardTeam::Parting::isGift));
}

bool CollectCardSystem::CanTrade(const QString& name) const
{
    const auto* card = Card(name);
    return IsRunning() && card && IsOf(curSeason(), name) && !card->isGold && !card->IsJoker();
}

bool CollectCardSystem::CanSend(const QString& name) const
{
    return CanTrade(name) && Spare(name) > 0 && HasSendCountToday() < canMaxSendEveryday
        && upstairs<CardTeam>().IsInLeague();
}

void CollectCardSystem::SendCard(const QString& card)
{
    if (!CanSend(card))
        return;
    upstairs<CardTeam>().SendCardToLeague(card);
    changed(); // the card doesn't count as spare any more
}

void CollectCardSystem::CardLeft(const CardTeam::Parting& gone)
{
    if (gone.album != NameOf(m_album)) // the card's album has ended, and all its cards went with it
        return;
    if (Count(gone.card) > 0) // the game may come from a cloud copy that is older than the card
        --m_album.saveCardDic[gone.card];
    if (gone.isGift) {
        // SentToday must be read before lastSendCardTime is renewed. After 3 gifts yesterday it
        // gives 0, so the count becomes 1; the other way round, yesterday's 3 would pass as
        // today's and make it 4.
        m_album.sendCardCountToday = SentToday() + 1;
        m_album.lastSendCardTime = TimeManager::ServerUtcNow();
    }
    Save();
    changed();
    if (gone.isGift)
        cardSent();
}

bool CollectCardSystem::CanRequest(const QString& name) const
{
    const auto& team = upstairs<CardTeam>();
    return CanTrade(name) && !Has(name) && team.IsInLeague() && !team.IsRequestInCD();
}

void CollectCardSystem::AskForCard(const QString& card)
{
    if (CanRequest(card))
        upstairs<CardTeam>().RequestCard(card);
}

// ---- Stars

int CollectCardSystem::GetCardToScore(const QString& card) const { return Card(card) ? Card(card)->rarity : 1; }

bool CollectCardSystem::CanChangeScore(const QString& card) const
{
    // Because Spare leaves out cards on their way, one promised to the team can't be turned into
    // stars as well. Gold cards are not ruled out here, unlike in CanTrade.
    return IsRunning() && CollectCardShopConfig::Isinit() && Spare(card) > 0;
}

bool CollectCardSystem::ChangeCardToScore(const QString& card)
{
    if (!CanChangeScore(card))
        return false;
    m_album.curScore += GetCardToScore(card);
    return ReduceCard(card, 1); // saves the stars, too
}

bool CollectCardSystem::SpendScore(int cost)
{
    // A negative cost would add stars, so it is refused, as is 0.
    if (!IsRunning() || cost < 1 || !HasEnoughPoint(cost))
        return false;
    m_album.curScore -= cost;
    Save();
    changed();
    return true;
}
