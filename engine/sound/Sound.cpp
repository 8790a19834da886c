/*
 * Holds the sound output in use, silent at first; setSound() destroys the one before.
 */
#include "engine/sound/Sound.h"
#include "engine/wiring/Single.h"

struct CurrentSound {
    std::unique_ptr<Sound> sound = std::make_unique<SilentSound>();
};

Sound& sound() { return *single<CurrentSound>().sound; }
void setSound(std::unique_ptr<Sound> sound) { single<CurrentSound>().sound = std::move(sound); }
