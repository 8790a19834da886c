// Tables, packs and values from afar may be damaged, or newer than this game. Something that ends the program with each
// start would never be mended, since nothing newer could come. So after two starts in a row that didn't get the player into
// the game all that is served is left out, until any of it has changed.
#pragma once
#include <QString>

namespace Quelto {

class ServedContent {
public:
    static ServedContent& Instance();

    void BeginStart(); // before any of it is read
    void HasComeUp();  // the player is in the game
    bool MayUse(const QString& name, const QByteArray& content);

private:
    void Count(int failed);
    void LeaveOut(bool isLeftOut);

    int m_failed = 0; // starts before this one
    bool m_isStarting = false, m_isLeftOut = false;
};

}
