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
        Returned, // nothing came of it: it goes back to its cell
        Moved,    // it lies on another cell
        Merged,   // it is new, made of two
        Made,     // it is new on its cell, or back from elsewhere
        Thrown,   // it is new and flies out of the other one
        Bubble,   // it floats up from the other one
        Gone,     // it was merged, used or taken away
        UsedUp,   // it has given all it had
        Eaten,    // by the other one
        Asks,     // this tool would change the other one: ask the player, then UseTool()
        CardPack, // it gave a pack of cards, `reward`, which lies in the reward box
        NoRoom,   // there was no free cell for what the item would have given
        NoEnergy,
        Waits // a producer that has nothing now
    };
    Kind kind;
    MergeItemPtr item, other {};
    QString reward {};
};
using BoardEvents = QList<BoardEvent>;

namespace BoardRules {

// Merges, feeds, frees, moves or swaps: whatever fits what lies there.
BoardEvents Drop(const MergeItemPtr& item, BoardCell target);
BoardEvents DropFromStore(const MergeItemPtr& item, BoardCell target);
BoardEvents UseTool(const MergeItemPtr& tool, const MergeItemPtr& target); // the player has agreed

// Uses a selected item: a producer gives something, a coin goes to the wallet. Rewards fly from that point.
BoardEvents Tap(const MergeItemPtr& item, QPointF from = {});

BoardEvents Sell(const MergeItemPtr& item);   // for coins
BoardEvents Revoke(const MergeItemPtr& sold); // gives them back
BoardEvents OpenBubble(const MergeItemPtr& bubble); // it was paid for

BoardEvents ToStore(const MergeItemPtr& item, qsizetype index = -1); // the top store, if that takes it
BoardEvents FromStore(const MergeItemPtr& item);                     // either
BoardEvents FromRewardBox(const QString& prefabName);

BoardEvents Tick(); // once a second

}
