// The orders on a festival's board (and on those of the first three seasons, which don't come any more): rows of the
// tables "MergeFestival" and "MergeSpurLine". Each leads to others: `nextIdList`.
#pragma once
#include "game/board/model/BoardOrders.h"

struct BranchDefinition {
    static void Init();
    // In the order of the table; the first one is open from the start.
    static const QList<BranchDefinition>& Of(MergeLevelType board);
    static const BranchDefinition* Find(MergeLevelType board, const QString& id); // null: there is none
    static std::optional<MergeLevelType> BoardOf(const QString& activityType);    // "SpurLine4", "Festival2"

    // Serves one of the `open` orders: takes its goods off the board, opens the orders that follow, and pays. No value:
    // the order isn't open, or goods are missing.
    static std::optional<BoardOrders::Delivered> Deliver(MergeLevelType board, const QString& id, QStringList& open);
    static QList<BoardOrder> Orders(MergeLevelType board, const QStringList& open);

    int Points() const; // points that the order pays
    BoardOrder order;
    QStringList nextIdList;
};
