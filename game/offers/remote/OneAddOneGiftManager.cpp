#include "game/offers/remote/OneAddOneGiftManager.h"

void OneAddOneGiftManager::Init() {}
bool OneAddOneGiftManager::ChickOpen() const { return false; }
QDateTime OneAddOneGiftManager::GetEndTime() const { return {}; }
void OneAddOneGiftManager::OpenGift() const {}
bool OneAddOneGiftManager::CanBuy() const { return false; }
PayPackDefinition OneAddOneGiftManager::Pack() const { return {}; }
const Rewards& OneAddOneGiftManager::FreeReward() const
{
    static const Rewards none;
    return none;
}
bool OneAddOneGiftManager::IsFreeReady() const { return false; }
void OneAddOneGiftManager::GetFreeReward() {}
void OneAddOneGiftManager::Bought(const PayPackDefinition&) {}
Json OneAddOneGiftManager::GetSaveDataToFirestore() const { return {}; }
void OneAddOneGiftManager::SetSaveDataFromFirestore(const Json&) {}
