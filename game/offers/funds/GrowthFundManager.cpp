#include "game/offers/funds/GrowthFundManager.h"

RewardLadder::State GrowthFund::Of(int, RewardLadder::Side) const { return RewardLadder::Nothing; }
const GrowthFundGroupInfo* GrowthFund::GroupOf(int) const { return nullptr; }
PayPackDefinition GrowthFund::Pack(int) const { return {}; }

void GrowthFundManager::Init() {}
void GrowthFundManager::Bought(const PayPackDefinition&) {}
int GrowthFundManager::LevelHasReward() const { return 0; }
bool GrowthFundManager::TryClaimLevelReward(int, RewardLadder::Side, QPointF) { return false; }
bool GrowthFundManager::TryChickCanClaimCheckPoint() const { return false; }
int GrowthFundManager::GetCPCurGroup() const { return 1; }
bool GrowthFundManager::TryClaimCheckPointReward(int, QPointF) { return false; }
void GrowthFundManager::SettlePastGroups() {}
Json GrowthFundManager::GetSaveDataToFirestore() const { return {}; }
void GrowthFundManager::SetSaveDataFromFirestore(const Json&) {}
