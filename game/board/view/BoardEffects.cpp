#include "game/board/view/BoardEffects.h"
#include "engine/Burst.h"
#include "engine/Loop.h"
#include "engine/Picture.h"
#include "engine/Scene.h"
#include "engine/Tween.h"

void effect::Glow(QQuickItem* layer, QPointF at, double delay)
{
    constexpr double size = 260;
    auto* glow = new Picture(layer);
    glow->setSource("glow");
    glow->setSize({ size, size });
    glow->setPosition(at - QPointF(size, size) / 2);
    glow->setScale(.2);
    const auto story = tw::sequence();
    story->insert(0, tw::scale(glow, 1.3, .28)).insert(.1, tw::fade(glow, 0, .22));
    const auto play = tw::play(story, glow);
    play->delay = delay;
    play->completed = [glow] { destroyItem(glow); };
}

void effect::Sparks(QQuickItem* layer, QPointF at, int count, const QString& picture)
{
    auto* burst = new Burst(layer);
    burst->setProperty("source", picture);
    burst->setProperty("size", 44);
    burst->setProperty("speed", 420);
    burst->setProperty("life", .5);
    burst->setPosition(at);
    burst->componentComplete();
    burst->play(count);
    loop().after(1, burst, [burst] { destroyItem(burst); });
}
