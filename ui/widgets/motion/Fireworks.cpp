/*
 * Runs a coroutine that sets off one Burst child after another at random places, each with a sound
 * and a random pause of .2 to .6 s.
 */
#include "ui/widgets/motion/Fireworks.h"
#include "base/AudioManager.h"
#include "engine/drawing/Burst.h"
#include "engine/run/Loop.h"
#include "engine/run/Random.h"
#include "engine/scene/Scene.h"

REGISTER(Fireworks)

void Fireworks::Play(int rockets)
{
    loop().startSteps(this, [=, this] { return Launch(rockets); });
}

Steps Fireworks::Launch(int rockets)
{
    const auto bursts = childrenOf<Burst>(this);
    for (int i = 0; i < rockets; ++i) {
        // The bursts take turns: with three of them, the fourth rocket uses the first again.
        auto* burst = bursts[i % bursts.size()];
        burst->setPosition({ chance().between(.13, .87) * width(), chance().between(.1, .9) * height() });
        burst->play(22);
        AudioManager::PlayEffect(&AudioClipSO::firework);
        co_await WaitSeconds { chance().between(.2, .6), true };
    }
}
