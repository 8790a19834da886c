#include "game/offers/remote/DailyGiftManager.h"

void DailyGiftManager::Init() {}
bool DailyGiftManager::ChickOpen() const { return false; }
QDateTime DailyGiftManager::GetEndTime() const { return {}; }
void DailyGiftManager::OpenGift() const {}
PayPackDefinition DailyGiftManager::Pack() const { return {}; }
int DailyGiftManager::StepsToCome() const { return 0; }
void DailyGiftManager::Bought(const PayPackDefinition&) {}
