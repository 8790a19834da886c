// Where rewards fly to. Each screen sets its own places while it is open; null: the place isn't on the screen.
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

    // The counters in the bar at the top.
    QPointer<QQuickItem> exp, energy, coins, gems;

    // The places on a board's screen.
    MergeLevelType board = MergeLevelType::none;
    // Goods for this board fly to the button of its bag, those for another board to the button that leaves this one.
    QPointer<QQuickItem> boardGoods, otherBoard;
    QPointer<QQuickItem> needles, love, branchPoints;

    // The home page's button that leads to the board.
    QPointer<QQuickItem> play;
};
