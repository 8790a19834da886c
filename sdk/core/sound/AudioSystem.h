// Sound effects. A clip is the address or simple name of a sound.
#pragma once
#include <QString>

namespace Quelto {

class AudioSystem {
public:
    static void PlayOnce(const QString& clip, double volumn);
    static int PlayLoop(const QString& clip, double volumn); // until StopLoop(); 0: it can't be played
    static void StopLoop(int source);
};

}
