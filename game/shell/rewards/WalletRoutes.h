// The rewards that need no other feature: currencies, experience, and time without adverts.
#pragma once
#include "game/shell/rewards/RewardRoute.h"
#include <QList>

QList<RewardRoute> WalletRoutes();
