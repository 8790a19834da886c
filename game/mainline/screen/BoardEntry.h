// The way to the boards: the awning comes down over the menu, and behind it the board takes the menu's place.
#pragma once
#include "game/items/MergeLevelType.h"
#include <functional>

namespace BoardEntry {

// `finishCB`: once the board stands. `animUp`: the awning is down already. False: that board can't be opened, and nothing
// happens.
bool ShowMergePanelByLevelType(MergeLevelType type, const std::function<void()>& finishCB = {}, bool animUp = false);

}
