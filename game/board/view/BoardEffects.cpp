#include "game/board/view/BoardEffects.h"
#include "engine/drawing/Burst.h"
#include "engine/drawing/Picture.h"
#include "engine/run/Tween.h"
#include "engine/scene/Scene.h"
#include "ui/widgets/paint/UiPalette.h"

static Picture* swell(
    QQuickItem* layer, QPointF at, const PictureLook& look, double size, double from, double delay = 0)
{
    auto* picture = new Picture(layer);
    picture->setSource(look.address);
    picture->setTint(look.tint);
    picture->setSize({ size, size });
    picture->setPosition(at - QPointF(size, size) / 2);
    picture->setScale(from);
    picture->setVisible(delay <= 0);
    const auto story = tw::sequence();
    story->callAt(0, [picture] { picture->setVisible(true); });
    story->insert(0, tw::scale(picture, 1.3, .28)).insert(.1, tw::fade(picture, 0, .22));
    const auto play = tw::play(story, picture);
    play->delay = delay;
    play->completed = [picture] { destroyItem(picture); };
    return picture;
}

void effect::Glow(QQuickItem* items, QPointF at, double delay) // golden: white light is lost on the pale cells
{
    swell(items, at, { .address = "glow", .tint = palette().honey.base }, 260, .2, delay)->setZ(-1);
}

void effect::Hourglass(QQuickItem* layer, QPointF at, double delay) { swell(layer, at, { "231b" }, 96, .4, delay); }

void effect::Sparks(QQuickItem* layer, QPointF at, double delay)
{
    Burst::scatter(layer, at, { "2b50", 8, 36, 60, 560 }, delay);
}

void effect::Drops(QQuickItem* layer, QPointF at) { Burst::scatter(layer, at, { "1f4a7", 10, 44, 50, 420 }); }

void effect::Splinters(QQuickItem* layer, QPointF at)
{
    Burst::scatter(layer, at, { "2b1c", 7, 26, 40, 460, palette().woodLight });
}

void effect::BoxBurst(QQuickItem* layer, QPointF at)
{
    swell(layer, at, { "1f4e6" }, 132, 1);
    Splinters(layer, at);
}
