// Who gives a reward to the player, by its name: the wallet the coins, the album the cards, and so on. The routes are put
// together in app/start/; the first one that takes a reward grants it.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QPointF>
#include <functional>

struct RewardRoute {
    std::function<bool(const MergeRewardItem&)> takes;
    std::function<void(const MergeRewardItem&, const QString& season, MergeLevelType)> grant; // at once, and saved
    std::function<void(const MergeRewardItem&, QPointF from)> fly {}; // shows it; empty: it flies as goods do
};
