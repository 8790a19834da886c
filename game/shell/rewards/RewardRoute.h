// Who gives a reward to the player, by its name: the wallet the coins, the album the cards, and so on. The routes are put
// together in app/start/; the first one that takes a reward grants it. What none takes stays owed until one does.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QPointF>
#include <functional>

struct RewardFlight { // from a place on the canvas
    bool needFlyCurrency = true;
    bool needRefresh = true; // of what shows it, where nothing flies
    MergeLevelType levelType = MergeLevelType::mainLine;
    double delay = 0;
};

struct RewardRoute {
    std::function<bool(const MergeRewardItem&)> takes;

    // At once, and saved. One that throws must not have given anything: the reward stays owed, and comes again.
    std::function<void(const MergeRewardItem&, const QString& season, const RewardFlight&)> grant;

    // How the screen shows it. Empty: it flies to its counter, or as goods do. One of its own is always called.
    std::function<void(const MergeRewardItem&, QPointF from, double delay)> fly {};
    bool isQuiet = false; // nothing on the screen tells of it
};
