#include "game/shell/panels/StallWood.h"
#include "engine/scene/Node.h"

REGISTER(StallWood)

void StallWood::paint(QPainter& painter, const QRectF&) const
{
    if (counter())
        PaintCounter(painter);
    else
        PaintWall(painter);
}

void StallWood::PaintWall(QPainter& painter)
{
    const auto& c = palette();
    paint::ground(painter, { -70, 500, 820, 190 }, .55);
    paint::slab(painter, { 44, 90, 592, 460 }, 20, c.bark, c.bark, c.wood, 4, 4);
    for (const double x : { 34., 612. }) {
        const QRectF post(x, 70, 34, 540);
        paint::box(painter, post, 12, c.bark);
        QLinearGradient round(post.topLeft(), post.topRight());
        round.setStops({ { 0, c.sunLow }, { 1, c.wood } });
        paint::box(painter, post.adjusted(4, 4, -4, -4), 8, round);
    }
    for (const double x : { 60., 240., 420. })
        paint::glow(painter, { x, 120, 210, 210 }, .45);
}

void StallWood::PaintCounter(QPainter& painter)
{
    const auto& c = palette();
    const QRectF front(4, 418, 672, 206), face = front.adjusted(5, 4, -5, -8);
    paint::box(painter, front, 26, c.bark);
    paint::box(painter, face, 22, paint::down(face, { { 0, c.wood }, { .25, c.woodLight }, { 1, c.wood } }));
    QColor gap = c.bark;
    gap.setAlphaF(.5);
    for (int plank = 1; plank < 5; ++plank)
        paint::box(painter, { 4 + 134.4 * plank - 2, 458, 5, 156 }, 2, gap);
    paint::slab(painter, { -10, 400, 700, 48 }, 20, c.bark, c.sunLow, c.woodLight, 4, 7);
}
