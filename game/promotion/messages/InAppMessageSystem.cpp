#include "game/promotion/messages/InAppMessageSystem.h"

void InAppMessageSystem::InitSystem() {}
const InAppMessagePackData* InAppMessageSystem::CurrentPackData() const { return nullptr; }
void InAppMessageSystem::SetPackShow(const QString&) {}
void InAppMessageSystem::SetPackHide(const QString&) {}
bool InAppMessageSystem::SetPackCollect(const QString&) { return false; }
