#include "game/offers/savingpot/SavingPotManager.h"

void SavingPotManager::Init() {}
void SavingPotManager::ToggleLevelToUnlock() {}
bool SavingPotManager::IsOpenSavingPot() const { return false; }
QDateTime SavingPotManager::GetEndTime() const { return {}; }
PotType SavingPotManager::m_openType() const { return PotType::none; }
int SavingPotManager::GetPotValue() const { return 0; }
double SavingPotManager::Rate() const { return 0; }
PayPackDefinition SavingPotManager::Pack() const { return {}; }
void SavingPotManager::Bought(const PayPackDefinition&) {}
