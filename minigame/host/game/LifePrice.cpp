#include "minigame/host/game/LifePrice.h"
#include "minigame/host/MatchLives.h"

REGISTER(LifePrice)

void LifePrice::onCreated() { MatchLives::Follow(this, &LifePrice::Refresh); }

void LifePrice::Refresh() { price->SetText(Match::GameManager::Instance().IsPowerUnlimit() ? "∞" : "-1"); }
