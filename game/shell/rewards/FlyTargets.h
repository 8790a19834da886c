// Where rewards fly to. Each screen tells its own places while it is there; null: not now.
#pragma once
#include "engine/scene/Stage.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeLevelType.h"
#include <QPointer>
#include <QQuickItem>

struct FlyTargets {
    static FlyTargets& Instance() { return single<FlyTargets>(); }
    static QPointF MiddleOf(const QQuickItem* item) // on the canvas
    {
        return item->mapToItem(stage().canvas, item->boundingRect().center());
    }

    // Of the bar at the top.
    QPointer<QQuickItem> exp, energy, coins, gems;

    // Of the board on the screen.
    MergeLevelType board = MergeLevelType::none;
    QPointer<QQuickItem> boardGoods, otherBoard; // the button of the bag, and the one that leaves
    QPointer<QQuickItem> needles, love, branchPoints;

    // Of the home page.
    QPointer<QQuickItem> play;
};
