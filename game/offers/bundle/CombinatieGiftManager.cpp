#include "game/offers/bundle/CombinatieGiftManager.h"

void CombinatieGiftManager::Init() {}
bool CombinatieGiftManager::IsOpen() const { return false; }
QDateTime CombinatieGiftManager::GetEndTime() const { return {}; }
PayPackDefinition CombinatieGiftManager::Pack(Part) const { return {}; }
void CombinatieGiftManager::Bought(const PayPackDefinition&) {}
