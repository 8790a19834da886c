// Who gives a reward to the player, by its name: the wallet the coins, the album the cards, and so on. The routes are
// put together in app/start/; the first one that takes a reward grants it. What none takes stays owed until one does.
#pragma once
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QPointF>
#include <functional>

struct RewardFlight { // how a reward flies from a place on the canvas to its counter
    bool needFlyCurrency = true;
    bool needRefresh = true; // if nothing flies, the reward's counter shows the new figure at once
    MergeLevelType levelType = MergeLevelType::mainLine;
    double delay = 0;
};

struct RewardRoute {
    std::function<bool(const MergeRewardItem&)> takes;

    // Gives the reward at once, and saves it. If `grant` throws, it must not have given anything: the reward stays
    // owed, and comes again.
    std::function<void(const MergeRewardItem&, const QString& season, const RewardFlight&)> grant;

    // How the screen shows the reward. Empty: currencies fly to their counter, all else to the board's bag. If set, it
    // is called even where needFlyCurrency is false.
    std::function<void(const MergeRewardItem&, QPointF from, double delay)> fly {};
    bool isQuiet = false; // nothing on the screen tells of the reward
};
