// The way to a board: the awning comes down over the menu, and behind it the board replaces the menu.
#pragma once
#include "game/items/MergeLevelType.h"
#include <functional>

namespace BoardEntry {

// `finishCB` is called once the board can be played. `animUp`: the awning is down already. False: the board can't be
// opened, and nothing happens.
bool ShowMergePanelByLevelType(MergeLevelType type, const std::function<void()>& finishCB = {}, bool animUp = false);

}
