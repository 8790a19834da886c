// What the player can have at once on the open board, and what it costs. Each call takes the price and does the thing
// in one step; what can't be done costs nothing. Events that come back are for MergeController::Show:
//
//   mergeController->Show(BoardPrices::Free(item));
#pragma once
#include "game/board/model/BoardRules.h"

namespace BoardPrices {

bool IsThere(const MergeItemPtr& item); // false: while an advert ran, the item has gone, or its board was left

// ---- Items in a bubble or a web
int GemsToFree(const MergeItemData& item);     // 0: the item isn't for sale
int NeedlesToPop(const MergeItemData& bubble); // 0: needles can't pop this bubble
BoardEvents Free(const MergeItemPtr& item);    // takes gems
BoardEvents Pop(const MergeItemPtr& bubble);   // takes needles
// If the player has left the board while the advert ran, its item lies there, and no events tell of it.
BoardEvents PopByAd(const MergeItemPtr& bubble);

// ---- Waiting times: of a producer for its next charge, of a box until it is open
bool CanHurry(const MergeItemData& item);
int GemsToHurry(const MergeItemData& item); // 0: free of charge
int SecondsByAd();                          // how much shorter an advert makes the waiting time
bool Hurry(const MergeItemPtr& item);       // takes gems; false: there are too few, or the item doesn't wait
void HurryByAd(const MergeItemPtr& item);
void GiveFreeHurry(); // the next Hurry() costs nothing, so that the player can try it

}
