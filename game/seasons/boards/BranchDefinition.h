// The orders on a festival's board (and on those of the first three seasons, which don't come any more): rows of the tables
// "MergeFestival" and "MergeSpurLine". Each leads to others: `nextIdList`.
#pragma once
#include "game/board/model/BoardOrders.h"

struct BranchDefinition {
    static void Init();
    static const QList<BranchDefinition>& Of(MergeLevelType board); // in the order of the table: the first one begins
    static const BranchDefinition* Find(MergeLevelType board, const QString& id); // null: there is none
    static std::optional<MergeLevelType> BoardOf(const QString& activityType);    // "SpurLine4", "Festival2"

    // Serves one of these open orders: takes what it needs off the board, opens what follows, and pays. None: it can't.
    static std::optional<BoardOrders::Delivered> Deliver(MergeLevelType board, const QString& id, QStringList& open);
    static QList<BoardOrder> Orders(MergeLevelType board, const QStringList& open);

    int Points() const; // that it pays
    BoardOrder order;
    QStringList nextIdList;
};
