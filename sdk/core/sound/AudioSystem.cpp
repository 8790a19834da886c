/*
 * Hands clips to the sound engine: PlayOnce() needs no care afterwards, while the number from
 * PlayLoop() must be kept for StopLoop().
 */
#include "sdk/core/sound/AudioSystem.h"
#include "engine/sound/Sound.h"

namespace Quelto {

void AudioSystem::PlayOnce(const QString& clip, double volumn)
{
    if (!clip.isEmpty() && volumn != 0)
        sound().play(clip, volumn);
}

int AudioSystem::PlayLoop(const QString& clip, double volumn)
{
    // A volume of 0 still takes a source here, unlike in PlayOnce(), which then plays nothing.
    return clip.isEmpty() ? 0 : sound().hold(clip, volumn);
}

void AudioSystem::StopLoop(int source) { sound().letGo(source); }

}
