// Benjamin's paint box, the pass of seven days.
#include "game/shell/GameManager.h"
#include "minigame/host/MatchGameManager.h"
#include "minigame/package/state/JigsawActiveManager.h"

void MatchGameManager::InitPassData()
{
    m_pass.steps.clear();
    for (int day = 1; day <= passDays; ++day)
        m_pass.steps << RewardLadder::Step { day,
            { Rewards { { "Coins", 10 + day } }, Rewards { { "Coins", 10 + day }, { "energy", 10 + day } } } };
    m_pass.isOpen
        = [this](int day, auto side) { return day <= m_passDay && (side == RewardLadder::Free || m_isPassBought); };
}

void MatchGameManager::ChickPassSignDay()
{
    if (Match::JigsawActiveManager::Instance().ChickActive_Jigsaw())
        m_passDay = std::max(1, m_passDay);
}

PayPackDefinition MatchGameManager::GetBuyPayBack() const
{
    return { .SaveID = "matchpassbuy", .PayIdText = QString::number(m_passPayId) };
}

void MatchGameManager::BuyMatchPass()
{
    m_isPassBought = true;
    changed();
    passBought();
}

bool MatchGameManager::ChickPassRewardCanClaim() const
{
    return !m_pass.AllReady(RewardLadder::Free).isEmpty() || !m_pass.AllReady(RewardLadder::Paid).isEmpty();
}

void MatchGameManager::TryClaimPassReward(int day)
{
    const auto rewards = m_pass.Take(day, RewardLadder::Free) + m_pass.Take(day, RewardLadder::Paid);
    GameManager::Instance().GiveRewardItem(rewards, "matchPass");
    changed();
}

void MatchGameManager::ChickLastRewardClaim() {}
