#include "minigame/host/game/LifePrice.h"
#include "minigame/package/state/GameManager.h"

REGISTER(LifePrice)

void LifePrice::onCreated() { onTick(0); }

void LifePrice::onTick(double) { price->SetText(Match::GameManager::Instance().IsPowerUnlimit() ? "∞" : "-1"); }
