// What the player does on the open board, and what time does to it. When a call returns, everything is done and paid
// for. Its answer tells the board's screen what to show, in this order:
//
//   for (const auto& [kind, item, other] : BoardRules::Drop(item, cell))
//       …
#pragma once
#include "game/board/model/MergeItemData.h"
#include <QPointF>

struct BoardEvent {
    enum Kind {
        Returned, // nothing came of the move: item goes back to its cell
        Moved,    // item lies on another cell
        Merged,   // item is new, made of two
        Made,     // item is new on its cell, or back from the storage
        Thrown,   // item is new, and flies out of other
        Bubble,   // item is new, and floats up from other in a bubble
        Gone,     // item was merged, spent or put away
        UsedUp,   // item has given all it had
        Eaten,    // other has eaten item
        Asks,     // item is a tool that would change other: if the player agrees, call UseTool()
        ToBag,    // item is new, and hidden in the bag until it has flown there
        Waits,    // item has nothing to give now, or nothing to do
        NoRoom,   // no empty cell for what item gives, or no place for it in the storage
        NoEnergy
    };
    Kind kind;
    MergeItemPtr item, other {};
    bool operator==(const BoardEvent&) const = default;
};
using BoardEvents = QList<BoardEvent>;

namespace BoardRules {

// Merges, feeds, frees, moves or swaps: whatever fits what lies on the target.
BoardEvents Drop(MergeItemPtr item, BoardCell target);
BoardEvents DropFromStore(MergeItemPtr item, BoardCell target);
BoardEvents DropNew(MergeItemPtr item, BoardCell target); // from outside the board, onto an empty cell or an equal item
BoardEvents PutNew(MergeItemPtr item);                    // an item from outside the board, onto the first empty cell
BoardEvents UseTool(MergeItemPtr tool, MergeItemPtr target);
bool CanUseTool(const MergeItemData& tool, const MergeItemData& target);

// Uses a selected item: a producer gives something, coins go to the wallet, flying from `from` on the canvas.
BoardEvents Tap(MergeItemPtr item, QPointF from = {});

BoardEvents Sell(MergeItemPtr item);   // pays coins
BoardEvents Revoke(MergeItemPtr sold); // takes back the item that was sold last, for the same coins
// The caller has taken the price. GridPos is the cell that the bubble floats over: the item comes near there, even if the
// player has left that board.
BoardEvents OpenBubble(MergeItemPtr bubble);
BoardEvents OpenPack(MergeItemPtr webbed); // frees an item from its web; the caller has taken the price

// Only from the main board; what the top store takes goes there. `index`: the place in the storage, -1: the end.
BoardEvents ToStore(MergeItemPtr item, qsizetype index = -1);
BoardEvents FromStore(MergeItemPtr item);             // from the storage or the top store
BoardEvents FromRewardBox(const QString& prefabName); // anything but bags and packs of cards
bool OpenBag(const QString& prefabName);              // from the reward box; false: the bag isn't there

// Called once a second. What comes by itself leaves the cell `kept` empty.
BoardEvents Tick(BoardCell kept = {});
// Called when a board opens, for what has ended since the last visit. Producers wait until the player can see them.
void CatchUp();

QString PlaceOfSpending(); // "Lv7", "dungeon1": for the wallet's reports
BoardCell LastProducer();  // the last one that took energy: the saving pot's energy flies from there

}
