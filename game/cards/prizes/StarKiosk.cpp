/*
 * Draws the still parts of a kiosk scene as three separate items: a night wall with stars and lamp
 * strings, a wooden counter and a rail. They share no state; each takes its colours from the
 * palette and its measures from the rect it is given.
 */
#include "game/cards/prizes/StarKiosk.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(KioskWall)
REGISTER(KioskCounter)
REGISTER(PostcardRail)

using paint::down;

void KioskWall::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& night = palette().berry;
    painter.fillRect(rect, down(rect, { { 0, night.edge.darker(120) }, { 1, night.lip } }));
    // The modulo sums only look random: they give the same sky at every repaint. Star 1 has size
    // 18 + 2 * 6 = 30, opacity .45, and lies at 61/97 of the width and 37/83 of the height.
    for (int i = 0; i < 26; ++i) { // scattered stars
        const double size = 18 + i * 7 % 5 * 6;
        const QPointF place(rect.width() * (i * 61 % 97) / 97, rect.height() * (i * 37 % 83) / 83);
        painter.setOpacity(.25 + i % 3 * .2);
        paintPicture(painter, paint::square(place, size), { .address = "2b50" });
    }
    // The last star leaves the opacity at .45, which would dim the lamps.
    painter.setOpacity(1);
    for (const double x : { 0., rect.width() / 2 }) {
        QPainterPath string({ x, 20 });
        // The curve passes halfway to its control point, so each string hangs down to y = 100, not
        // 180.
        string.quadTo(x + rect.width() / 4, 180, x + rect.width() / 2, 20);
        paint::lamps(painter, string, 6);
    }
}

void KioskCounter::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    constexpr double ledge = 66, plank = 180;
    // The front begins at half the ledge's height. The ledge is painted last and covers the join.
    const QRectF front = rect.adjusted(0, ledge / 2, 0, 0);
    painter.fillRect(front, down(front, { { 0, colours.wood }, { .08, colours.woodLight }, { 1, colours.wood } }));
    // The first seam comes after half a plank: at width 1080 they stand at 90, 270 and so on to
    // 990.
    for (double x = plank / 2; x < rect.width(); x += plank)
        painter.fillRect(QRectF(x, front.y(), 5, front.height()), paint::faint(colours.bark, .5));
    const QRectF shade(rect.x(), ledge, rect.width(), 60);
    painter.fillRect(shade, down(shade, { { 0, paint::faint(colours.shadow, .4) }, { 1, Qt::transparent } }));
    // The ledge juts out 16 on both sides, within the 20 that spill() adds there.
    paint::slab(painter, { rect.x() - 16, rect.y(), rect.width() + 32, ledge }, 24, colours.bark, colours.sunLow,
        colours.woodLight, 5, 12);
}

void PostcardRail::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    paint::shadow(painter, rect, 34, 10, 20);
    paint::slab(painter, rect, 34, colours.bark, colours.sunLow, colours.board, 5, 12);
}
