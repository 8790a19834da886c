// Jokers, and the prizes for pages and album.
#include "base/TimeManager.h"
#include "game/cards/module/CollectCardSystem.h"
#include "game/shell/GameManager.h"

// ---- Jokers. All of one kind can be used until the newest of them ends, and the oldest is used first.

QDateTime CollectCardSystem::JokeyCardEnd(const QString& kind) const
{
    QDateTime end;
    // A later match overwrites an earlier one, so the last live joker in the list gives the end;
    // this relies on newer jokers standing behind older ones. If none is live, the date stays
    // invalid, which callers take as having no joker.
    for (const auto& joker : m_album.jokeyCardList)
        if (IsRunning() && joker.jokeyCardName == kind && EndOf(joker) > TimeManager::ServerUtcNow())
            end = EndOf(joker);
    return end;
}

QString CollectCardSystem::GetRecentJokeyCardName() const
{
    QString first;
    // The kind that ends sooner wins. If both end at the same moment, the plain joker stays,
    // because it is tried first and the comparison is strict.
    for (const char* kind : { "Joker_Card", "Joker_GoldenCard" })
        if (const QDateTime end = JokeyCardEnd(kind); end.isValid() && (first.isEmpty() || end < JokeyCardEnd(first)))
            first = kind;
    return first;
}

bool CollectCardSystem::CanBecome(const QString& joker, const QString& name) const
{
    const auto* card = Card(name);
    return card && card->itemType == CollectCardDefinition::common && IsOf(curSeason(), name)
        && (IsGoldJokeyCard(joker) || (IsJoker(joker) && !card->isGold));
}

bool CollectCardSystem::ExchangeJokeyToCard(bool isGoldJokey, const QString& card)
{
    const QString kind = isGoldJokey ? "Joker_GoldenCard" : "Joker_Card";
    auto& jokers = m_album.jokeyCardList;
    // Compares with the time the album was opened, not with now: a joker that has ended since is
    // still spent first while a newer one keeps its kind usable. With the album opened at 10:00,
    // jokers ending at 11:00 and 15:00, and the time 12:00, the first one goes. JokeyCardEnd below
    // refuses once the newest has ended too.
    const auto joker
        = std::ranges::find_if(jokers, [&](auto& one) { return one.jokeyCardName == kind && EndOf(one) > m_opened; });
    if (joker == jokers.end() || !JokeyCardEnd(kind).isValid() || !CanBecome(kind, card))
        return false;
    jokers.erase(joker);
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

// Doesn't ask whether the album runs, because EndSeason pays open prizes when the state is no
// longer Success; CanClaim adds that check.
bool CollectCardSystem::HasPrize(const CardGroupData& group) const
{
    return !IsClaimed(group.groupName) && Found(group) == group.cardList.size() && m_rewards.contains(group.groupName);
}

bool CollectCardSystem::HasFinalPrize() const
{
    // Goes by the album's own season, since curSeason may already be the next one when EndSeason
    // asks. all_of is true for an empty list, hence the check for groups.
    const auto groups = GroupsOf(m_album.season);
    return !hasClaimFinalReward() && m_rewards.contains("final") && !groups.isEmpty()
        && std::ranges::all_of(groups, [this](auto* group) { return IsClaimed(group->groupName); });
}

bool CollectCardSystem::CanClaim(const QString& name) const
{
    const auto* group = Group(name);
    return IsRunning() && group && HasPrize(*group);
}

bool CollectCardSystem::HasCanClaim() const
{
    return CanClaimFinal() || std::ranges::any_of(Groups(), [this](auto* group) { return CanClaim(group->groupName); });
}

void CollectCardSystem::TellIfComplete(const CardGroupData& group)
{
    if (!HasPrize(group) || m_told.contains(group.groupName))
        return;
    m_told << group.groupName;
    groupCompleted(group.groupName);
}

bool CollectCardSystem::ClaimGroupReward(const QString& name, QPointF from)
{
    if (!CanClaim(name))
        return false;
    // Marked before the prize is given, so that a repeated call fails in CanClaim. This may also
    // be the last claim that HasFinalPrize below waits for.
    m_album.hasClaimGroupRewards[name] = true;
    Save();
    GameManager::Instance().GiveRewardItem(RewardsOf(name), "collectcard", from);
    changed();
    if (HasFinalPrize())
        albumCompleted();
    return true;
}

bool CollectCardSystem::ClaimFinalReward(QPointF from)
{
    if (!CanClaimFinal())
        return false;
    m_album.hasClaimFinalReward = true;
    Save();
    GameManager::Instance().GiveRewardItem(FinalRewards(), "collectcard", from);
    changed();
    return true;
}
