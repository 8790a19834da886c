#include "game/seasons/pass/panels/PassLanes.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PassLanes)

void PassLanes::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 48, 10, 20);
    paint::box(painter, rect, 48, c.bark);
    const QRectF free(5, 5, rect.width() / 2 - 8, rect.height() - 10), golden = free.translated(free.width() + 6, 0);
    paint::box(painter, free, 44, paint::down(free, { { 0, c.milk }, { 1, c.cardFoot } }));
    paint::box(painter, golden, 44,
        paint::down(golden, { { 0, paint::mix(c.berry.light, c.berry.base, .4) }, { 1, c.berry.base.darker(112) } }));

    painter.save();
    QPainterPath lane;
    lane.addRoundedRect(golden, 44, 44);
    painter.setClipPath(lane);
    constexpr double tile = 120;
    for (double x = golden.left(); x < golden.right(); x += tile)
        for (double y = golden.top(); y < golden.bottom(); y += tile)
            paint::icon(painter, { x, y, tile, tile }, "pattern", {}, .14);
    painter.restore();

    paint::box(painter, { 24, 18, 400, 84 }, 42, c.shelf);
    paint::box(painter, { rect.right() - 424, 18, 400, 84 }, 42, c.berry.edge);
}
