// A pack for money that the game's makers have on offer: an object of a list that they set from afar.
#pragma once
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/core/time/TimeWindow.h"
#include <optional>

struct RemoteGiftInfo {
    QString saveID;
    bool isOpen = false;          // by its switch
    int openLv = 0, buyCount = 1; // how often it may be bought while its window lasts
    Quelto::TimeWindow window {};
    PayPackDefinition pack {}; // its save id is the offer's

    static std::optional<QList<RemoteGiftInfo>> ReadAll(const QString& key); // none: nothing is set, or it is damaged
    // The one whose window runs, or comes next, and that window alone. Where all are over it is the first.
    static RemoteGiftInfo InForce(QList<RemoteGiftInfo> all);

    bool IsUnlocked() const; // and the player has come far enough
    // As it is sold until then. "DynamicReward_3" is the third of a kind that the orders lack; `slot` remembers which.
    PayPackDefinition Pack(const QString& slot, const QDateTime& until = {}) const;
};
