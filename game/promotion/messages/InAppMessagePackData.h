// A message that the game's makers send into the running game: a few words, a gift, something for gems, coins, money or an
// advert. What it says beside its words comes as an address: "app://pack?type=free&lt=3600&rewards=gems:50".
#pragma once
#include "sdk/core/data/RewardPack.h"
#include <QDateTime>

enum class InAppMessagePackType {
    None,
    Gems,
    Coins,
    Pay,
    AD,
    Free,
    UI,
    remote_config,
    CrossPromotion,
    CycleGift,
    Event
};

struct InAppMessagePackData {
    QString id, catalog;
    InAppMessagePackType packType = InAppMessagePackType::None;
    QString titleStr, bodyStr, imageStr;
    Quelto::RewardPackContainer RewardsContainer { "inappmessage" };
    int costNum = 0;                  // gems or coins
    QString payID;                    // of the store
    int lifeTime = -1;                // seconds from when it was first seen; below 1: it goes with its panel
    QDateTime ShowEndDate;            // server's time
    QString crossPromotion_packageID; // the game that it recommends
    bool hasShow = false;

    bool IsValid() const { return !id.isEmpty() && packType != InAppMessagePackType::None; }
};
