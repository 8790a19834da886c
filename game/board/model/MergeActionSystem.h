// Signals from all boards, for features that are no part of them.
#pragma once
#include "engine/wiring/Signal.h"
#include "engine/wiring/Single.h"
#include "game/items/MergeLevelType.h"

struct MergeActionSystem {
    static MergeActionSystem& Instance() { return single<MergeActionSystem>(); }

    Signal<MergeLevelType> merged; // two items, on this kind of board
    Signal<> MapDataChange;        // an item lies on another cell, or has become free
    Signal<> AddOrRemoveItem;      // items have come or gone: orders may have become complete, or incomplete
};
