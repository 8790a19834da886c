/*
 * Paints the string with its lamps first and then the peg over its lowest point, so that the peg
 * seems to grip it. Both take that point from sag, which therefore moves them together.
 */
#include "game/cards/packs/PegLine.h"
#include "engine/Node.h"
#include <QPainterPath>

REGISTER(PegLine)

static void peg(QPainter& painter, QPointF top)
{
    const auto& colours = palette();
    // The string meets the peg 44 below its top, at the height of the spring, and 88 of the peg
    // hang below.
    const QRectF wood(top.x() - 26, top.y() - 44, 52, 132);
    paint::shadow(painter, wood, 14, 6, 12);
    paint::box(painter, wood, 14, colours.bark);
    const QRectF face = wood.adjusted(4, 4, -4, -8);
    paint::box(painter, face, 11, paint::down(face, { { 0, colours.sunLow }, { 1, colours.woodLight } }));
    painter.fillRect(QRectF(top.x() - 2, face.top() + 6, 4, face.height() - 12), colours.wood); // its two halves
    paint::box(painter, { top.x() - 29, top.y() - 2, 58, 16 }, 7, colours.stone);               // and the spring
    paint::box(painter, { top.x() - 29, top.y() - 2, 58, 6 }, 3, colours.milk);
}

void PegLine::paint(QPainter& painter, const QRectF& rect) const
{
    QPainterPath string(rect.topLeft() - QPointF(20, 0));
    // A quadratic curve goes only halfway to its control point: 120 down gives a sag of 60.
    string.quadTo({ rect.center().x(), rect.top() + 2 * sag }, rect.topRight() + QPointF(20, 0));
    // Doubling after the rounding keeps the number even: a width of 1080 gives 2 * 4 = 8.
    paint::lamps(painter, string, 2 * int(rect.width() / 240)); // none in the middle
    peg(painter, { rect.center().x(), rect.top() + sag });
}
