// What the player does on the open board, and what time does to it. When a call returns, everything is done and paid for;
// its answer tells the board's screen what there is to show, in this order.
//
//   for (const auto& [kind, item, other] : BoardRules::Drop(item, cell))
//       …
#pragma once
#include "game/board/model/MergeItemData.h"
#include <QPointF>

struct BoardEvent {
    enum Kind {
        Returned, // nothing came of it: it goes back to where it was
        Moved,    // it lies on another cell
        Merged,   // it is new, made of two
        Made,     // it is new on its cell, or back from the storage
        Thrown,   // it is new and flies out of the other one
        Bubble,   // it is new and floats up from the other one
        Gone,     // it was merged, spent or put away
        UsedUp,   // it has given all it had
        Eaten,    // by the other one
        Asks,     // it is a tool and would change the other one: if the player agrees, call UseTool()
        ToBag,    // it is new, and waits in the reward box until its flight there has landed
        Waits,    // it has nothing to give now, or nothing to do
        NoRoom,   // there was no empty cell for what it gives, or no place in the storage for it
        NoEnergy
    };
    Kind kind;
    MergeItemPtr item, other {};
    bool operator==(const BoardEvent&) const = default;
};
using BoardEvents = QList<BoardEvent>;

namespace BoardRules {

// Merges, feeds, frees, moves or swaps: whatever fits what lies there.
BoardEvents Drop(MergeItemPtr item, BoardCell target);
BoardEvents DropFromStore(MergeItemPtr item, BoardCell target);
BoardEvents DropNew(MergeItemPtr item, BoardCell target); // it comes from elsewhere. On an empty cell, or merged
BoardEvents PutNew(MergeItemPtr item);                    // on the first empty cell
BoardEvents UseTool(MergeItemPtr tool, MergeItemPtr target);
bool CanUseTool(const MergeItemData& tool, const MergeItemData& target);

// Uses a selected item: a producer gives something, coins go to the wallet, flying from that point of the canvas.
BoardEvents Tap(MergeItemPtr item, QPointF from = {});

BoardEvents Sell(MergeItemPtr item);         // for coins
BoardEvents Revoke(MergeItemPtr sold);       // the last one, for the same coins
BoardEvents OpenBubble(MergeItemPtr bubble); // who calls it has been paid; its GridPos is the cell it floats over
BoardEvents OpenPack(MergeItemPtr webbed);   // frees it; that has been paid, too

BoardEvents ToStore(MergeItemPtr item, qsizetype index = -1); // of the main board; into the top one, if that takes it
BoardEvents FromStore(MergeItemPtr item);                     // out of either
BoardEvents FromRewardBox(const QString& prefabName);         // neither a bag nor a pack of cards
bool OpenBag(const QString& prefabName);                      // of the reward box; false: it isn't there

BoardEvents Tick(); // once a second

QString PlaceOfSpending(); // "Lv7", "dungeon1": for the wallet's reports
BoardCell LastProducer();  // that took energy: what it sets off elsewhere comes from there

}
