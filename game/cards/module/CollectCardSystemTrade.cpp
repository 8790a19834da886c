// Where spare cards go: to the team, or for stars.
#include "base/ExtensionTool.h"
#include "base/TimeManager.h"
#include "engine/Upstairs.h"
#include "game/cards/CollectCardShopConfig.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/items/CardTeam.h"

// ---- The team

int CollectCardSystem::HasSendCountToday() const
{
    const bool isToday = ExtensionTool::IsDateToday(m_album.lastSendCardTime, TimeManager::ServerUtcNow());
    return isToday ? m_album.sendCardCountToday : 0;
}

bool CollectCardSystem::CanSend(const QString& name) const
{
    const auto* card = Card(name);
    return IsRunning() && card && !card->isGold && Spare(name) > 0 && HasSendCountToday() < canMaxSendEveryday
        && upstairs<CardTeam>().IsInLeague();
}

void CollectCardSystem::SendCard(const QString& card)
{
    if (!CanSend(card))
        return;
    upstairs<CardTeam>().SendCardToLeague(card); // cardLeft tells when it has gone
}

bool CollectCardSystem::CanRequest(const QString& name) const
{
    const auto* card = Card(name);
    const auto& team = upstairs<CardTeam>();
    return IsRunning() && card && !card->isGold && !Has(name) && team.IsInLeague() && !team.IsRequestInCD();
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
    return IsRunning() && CollectCardShopConfig::Isinit() && Spare(card) > 0;
}

bool CollectCardSystem::ChangeCardToScore(const QString& card)
{
    if (!CanChangeScore(card))
        return false;
    m_album.curScore += GetCardToScore(card);
    return ReduceCard(card, 1); // saves both
}

bool CollectCardSystem::SpendScore(int cost)
{
    if (!IsRunning() || cost < 1 || !HasEnoughPoint(cost))
        return false;
    m_album.curScore -= cost;
    Save();
    changed();
    return true;
}
