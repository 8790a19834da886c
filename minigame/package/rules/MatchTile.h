// A tile, and where it belongs.
#pragma once
#include "minigame/package/levels/MatchLevelConfig.h"

namespace Match {

struct MatchTile {
    const MatchItemConfig* mItemConfig_ = nullptr; // where it lies in the pile, and what lies on it there
    QString mFaceTypeStr_;                         // empty: it gets one when it lies free
    enum { Pile, Tray, Aside, Gone } place = Pile;
    int ice = 0; // taps on others until it has melted; 0: none
};

}
