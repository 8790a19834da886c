// What on the open board can be had at once, and what it costs. Each call takes the price and does it in one step; what
// can't be done costs nothing. Events are to be shown, as those of BoardRules are.
//
//   mergeController->Show(BoardPrices::Free(item));
#pragma once
#include "game/board/model/BoardRules.h"

namespace BoardPrices {

bool IsThere(const MergeItemPtr& item); // it may have died, or its board was left, while an advert ran

// What is caught in a bubble or a web.
int GemsToFree(const MergeItemData& item);     // 0: it isn't for sale
int NeedlesToPop(const MergeItemData& bubble); // 0: no needle pops it
BoardEvents Free(const MergeItemPtr& item);    // for gems
BoardEvents Pop(const MergeItemPtr& bubble);   // for needles
BoardEvents PopByAd(const MergeItemPtr& bubble);

// What waits: a producer for its next charge, a box until it is open.
bool CanHurry(const MergeItemData& item);
int GemsToHurry(const MergeItemData& item); // 0: a gift
int SecondsByAd();                          // so much less to wait
bool Hurry(const MergeItemPtr& item);       // for gems; false: it couldn't be done
void HurryByAd(const MergeItemPtr& item);
void GiveFreeHurry(); // the next one costs nothing: whoever learns it shall try it

}
