// All that the tile game asks of the game around it (docs/stairs.md). Its panels open by their names.
#pragma once

namespace Match {

struct PackageAPI {
    virtual ~PackageAPI() = default;
    virtual int curLevel() const { return 0; }   // the player's, in the town
    virtual int GetExPower() const { return 0; } // lives more than usual
    virtual void DONewTurn(bool) {} // there are other pictures. True: those of before, which a wrong clock had ended
};

}
