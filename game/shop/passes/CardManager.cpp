#include "game/shop/passes/CardManager.h"

bool CardManager::IsBought() const { return false; }
QDateTime CardManager::GetEndTime() const { return {}; }
int CardManager::Day() const { return 1; }
bool CardManager::IsReceiveTodayGift() const { return false; }
PayPackDefinition CardManager::Pack() const { return {}; }
const Rewards& CardManager::ImmRewardList() const
{
    static const Rewards none;
    return none;
}
const Rewards& CardManager::DailyRewardList() const { return ImmRewardList(); }
void CardManager::ReceiveToday(QPointF) {}
void CardManager::TryMailCard() {}
