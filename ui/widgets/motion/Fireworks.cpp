#include "ui/widgets/motion/Fireworks.h"
#include "base/AudioManager.h"
#include "engine/Burst.h"
#include "engine/Loop.h"
#include "engine/Random.h"

REGISTER(Fireworks)

void Fireworks::Play(int rockets)
{
    loop().startSteps(this, [=, this] { return Launch(rockets); });
}

Steps Fireworks::Launch(int rockets)
{
    QList<Burst*> bursts;
    for (auto* item : childItems())
        if (auto* burst = qobject_cast<Burst*>(item))
            bursts << burst;
    for (int i = 0; i < rockets; ++i) {
        auto* burst = bursts[i % bursts.size()];
        burst->setPosition({ chance().between(.13, .87) * width(), chance().between(.1, .9) * height() });
        burst->play(22);
        AudioManager::PlayEffect(&AudioClipSO::firework);
        co_await WaitSeconds { chance().between(.2, .6), true };
    }
}
