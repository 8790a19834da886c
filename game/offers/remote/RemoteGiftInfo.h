// A pack for money that the game's makers have on offer: an object of a list that they set from afar.
#pragma once
#include "game/shop/purchase/PayPackDefinition.h"
#include "sdk/core/time/TimeWindow.h"
#include <optional>

struct RemoteGiftInfo {
    QString saveID;
    bool isOpen = false;          // switched on from afar
    int openLv = 0, buyCount = 1; // how often it may be bought while its window lasts
    Quelto::TimeWindow window {};
    PayPackDefinition pack {}; // whoever offers the pack sets its save id

    // None: nothing is set, or the list is damaged.
    static std::optional<QList<RemoteGiftInfo>> ReadAll(const QString& key);
    // The pack whose window runs, or comes next, with only that window. If all windows are over, the first pack.
    static RemoteGiftInfo InForce(QList<RemoteGiftInfo> all);

    bool IsUnlocked() const; // switched on, and the player has reached openLv
    // The pack as it is sold up to `until`. "DynamicReward_3" becomes an item that orders lack; `slot` remembers it.
    PayPackDefinition Pack(const QString& slot, const QDateTime& until = {}) const;
};
