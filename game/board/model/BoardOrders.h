// Who asks for items on a board: the main line, a season, a dungeon, … Each feature adds itself in app/start/Features.
#pragma once
#include "engine/Single.h"
#include "game/items/MergeLevelType.h"
#include "game/items/MergeRewardItem.h"
#include <QSet>

struct BoardOrder {
    QString id, pictureName, characterPic, text;
    Rewards needItemList, rewardItemList;

    static QString HeadOf(const QString& characterPic) { return "HeadIconAtlas[" + characterPic + "_Round]"; }
    // TODO(events): in the outfit that the player has chosen
    static QString FigureOf(const QString& pictureName) { return "Figures[" + pictureName + "_0]"; }
};

class BoardOrders {
public:
    virtual ~BoardOrders() = default;
    virtual bool Serves(MergeLevelType type) const = 0;
    virtual QList<BoardOrder> Open(MergeLevelType type) const = 0; // boards with one aim: one order

    static QList<BoardOrders*>& All() { return single<List>(); }
    static QSet<QString> WantedItems(MergeLevelType type); // the keys of what all of them ask for there

private:
    struct List : QList<BoardOrders*> {};
};
