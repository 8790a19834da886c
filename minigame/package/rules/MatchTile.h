// A tile of the pile that is played, and where it is now.
#pragma once
#include "minigame/package/levels/MatchLevelConfig.h"

namespace Match {

struct MatchTile {
    const MatchItemConfig* mItemConfig_ = nullptr; // the tile's place in the pile, and what lies on it there
    QString mFaceTypeStr_;                         // empty: the tile gets its face when it lies free
    enum { Pile, Tray, Aside, Gone } place = Pile;
    static constexpr int wholeIce = 4;
    int ice = 0; // taps on other tiles until the ice has melted; 0: no ice
};

}
