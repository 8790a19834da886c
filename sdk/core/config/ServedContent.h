// Tables, packs and values from afar may be damaged, or newer than this game. Something that ends the program with each
// start would never be mended, since nothing newer could come. So after two starts in a row that didn't get the player
// into the game, nothing that is served is used, until a start on another day tries it once more.
#pragma once

namespace Quelto {

class ServedContent {
public:
    static ServedContent& Instance();

    void BeginStart(); // before anything served is read
    void HasComeUp();  // the player is in the game
    int FailedStarts() const { return m_failed; }
    bool IsLeftOut() const { return m_isLeftOut; }

private:
    void Count(int failed);

    int m_failed = 0; // starts in a row before this one
    bool m_isStarting = false, m_isLeftOut = false;
};

}
