#include "game/offers/remote/NewComerGiftManager.h"

void NewComerGiftManager::Init() {}
bool NewComerGiftManager::ChickOpen() const { return false; }
QDateTime NewComerGiftManager::GetEndTime() const { return {}; }
void NewComerGiftManager::OpenGift(bool) const {}
void NewComerGiftManager::TryOpenGift() {}
PayPackDefinition NewComerGiftManager::Pack() const { return {}; }
void NewComerGiftManager::Bought(const PayPackDefinition&) {}
Json NewComerGiftManager::GetSaveDataToFirestore() const { return 0; }
void NewComerGiftManager::SetSaveDataFromFirestore(const Json&) {}
