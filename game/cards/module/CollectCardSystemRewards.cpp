// Jokers, and the prizes for pages and album.
#include "base/TimeManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/shell/GameManager.h"

// ---- Jokers. Those of a kind last as long as the last one of them, and the oldest goes first.

bool CollectCardSystem::IsValid(const JokeyCardSaveData& joker) const
{
    return joker.getCardTime.addSecs(m_season.jokeyCardLastTime) > TimeManager::ServerUtcNow();
}

const CollectCardSystem::JokeyCardSaveData* CollectCardSystem::RecentJokey(const QString& kind) const
{
    QSet<QString> kinds;
    for (const auto& joker : m_album.jokeyCardList)
        if (IsRunning() && IsValid(joker))
            kinds << joker.jokeyCardName;
    const JokeyCardSaveData* recent = nullptr;
    for (const auto& joker : m_album.jokeyCardList)
        if (kinds.contains(joker.jokeyCardName) && (kind.isEmpty() || joker.jokeyCardName == kind)
            && (!recent || joker.getCardTime < recent->getCardTime))
            recent = &joker;
    return recent;
}

bool CollectCardSystem::HasJokeyCard() const { return RecentJokey(); }

QDateTime CollectCardSystem::GetRecentJokeyCardLeftTime() const
{
    const auto* joker = RecentJokey();
    return joker ? joker->getCardTime.addSecs(m_season.jokeyCardLastTime) : QDateTime();
}

QString CollectCardSystem::GetRecentJokeyCardName() const
{
    const auto* joker = RecentJokey();
    return joker ? joker->jokeyCardName : QString();
}

bool CollectCardSystem::CanBecome(const QString& joker, const QString& name) const
{
    const auto* card = Card(name);
    return card && card->itemType == CollectCardDefinition::common && name.startsWith(curSeason())
        && (IsGoldJokeyCard(joker) || (IsJokeyCard(joker) && !card->isGold));
}

bool CollectCardSystem::ExchangeJokeyToCard(bool isGoldJokey, const QString& card)
{
    const auto* joker = RecentJokey(isGoldJokey ? "Joker_GoldenCard" : "Joker_Card");
    if (!joker || !CanBecome(joker->jokeyCardName, card))
        return false;
    m_album.jokeyCardList.removeAt(joker - m_album.jokeyCardList.constData());
    AddCardByNameAndCount(card, 1);
    return true;
}

void CollectCardSystem::SetOnlyShowDontHaveCard(bool only)
{
    if (!IsRunning())
        return;
    m_album.isOnlyShowDontHaveCard = only;
    Save();
}

// ---- Prizes

Rewards CollectCardSystem::RewardsOf(const QString& group) const { return m_rewards.value(group); }
Rewards CollectCardSystem::FinalRewards() const { return m_rewards.value("final"); }

bool CollectCardSystem::IsComplete(const CardGroupData& group) const // and there is a prize for it
{
    return Found(group) == group.cardList.size() && m_rewards.contains(group.groupName);
}

bool CollectCardSystem::IsAlbumComplete() const
{
    const auto groups = GroupsOf(m_album.season);
    return !groups.isEmpty()
        && std::ranges::all_of(groups, [this](auto* group) { return IsClaimed(group->groupName); });
}

void CollectCardSystem::TellIfComplete(const CardGroupData& group)
{
    if (IsClaimed(group.groupName) || !IsComplete(group) || m_told.contains(group.groupName))
        return;
    m_told << group.groupName;
    groupCompleted(group.groupName);
}

void CollectCardSystem::TellIfAlbumComplete()
{
    if (IsAlbumComplete() && !hasClaimFinalReward())
        albumCompleted();
}

bool CollectCardSystem::ClaimGroupReward(const QString& name, QPointF from)
{
    const auto* group = Group(name);
    if (!IsRunning() || !group || IsClaimed(name) || !IsComplete(*group))
        return false;
    m_album.hasClaimGroupRewards[name] = true;
    Save();
    GameManager::Instance().GiveRewardItem(RewardsOf(name), "collectcard", from);
    changed();
    TellIfAlbumComplete();
    return true;
}

bool CollectCardSystem::ClaimFinalReward(QPointF from)
{
    if (!IsRunning() || hasClaimFinalReward() || !IsAlbumComplete())
        return false;
    m_album.hasClaimFinalReward = true;
    Save();
    GameManager::Instance().GiveRewardItem(FinalRewards(), "collectcard", from);
    changed();
    return true;
}

bool CollectCardSystem::HasCanClaim() const
{
    const auto waits = [this](auto* group) { return !IsClaimed(group->groupName) && IsComplete(*group); };
    return IsRunning() && (std::ranges::any_of(Groups(), waits) || (IsAlbumComplete() && !hasClaimFinalReward()));
}
