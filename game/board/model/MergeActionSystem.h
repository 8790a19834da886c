// What happens on boards, for those who are not part of them.
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeLevelType.h"

struct MergeActionSystem {
    static MergeActionSystem& Instance() { return single<MergeActionSystem>(); }

    Signal<MergeLevelType> merged; // on this kind of board
    Signal<> MapDataChange;        // an item lies elsewhere or has become free
    Signal<> AddOrRemoveItem;      // orders may have become complete, or no longer are
};
