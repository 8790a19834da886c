// All that the tile game asks of the game around it (docs/stairs.md). That game's panels are opened by their names.
#pragma once

namespace Match {

struct PackageAPI {
    virtual ~PackageAPI() = default;
    virtual int curLevel() const { return 0; }   // the player's level of the town
    virtual int GetExPower() const { return 0; } // lives that the player may have beyond the usual number
    // A turn with other pictures begins. True: it is the turn before, which a wrong clock had ended.
    virtual void DONewTurn(bool) {}
};

}
