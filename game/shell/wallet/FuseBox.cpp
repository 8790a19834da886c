/*
 * Paints from back to front: the cables first, so that the box covers their lower ends, then
 * shadow, frame, inner wall and a screw at each inner corner. The cables rise far above the item's
 * rectangle, and spill() reserves that room with the same cableLength.
 */
#include "game/shell/wallet/FuseBox.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(FuseBox)

void FuseBox::PaintCable(QPainter& painter, double x, double middle, const UiRamp& ramp)
{
    // Negative y is above the box. A cable bends half way towards the middle: from x 174 with the
    // middle at 324 it goes up at 249. The middle cable stays straight.
    QPainterPath cable({ x, 20 });
    cable.cubicTo({ x, -60 }, { x + (middle - x) * .5, -70 }, { x + (middle - x) * .5, -170 });
    cable.lineTo({ x + (middle - x) * .5, -cableLength });
    // Three strokes, each narrower than the last, give a dark rim, the body and a highlight left
    // of centre.
    painter.strokePath(cable, QPen(ramp.edge, 42));
    painter.strokePath(cable, QPen(ramp.base, 30));
    painter.strokePath(cable.translated(-6, 0), QPen(ramp.light, 8));
}

void FuseBox::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& steel = palette().steel;
    const double middle = rect.center().x();
    PaintCable(painter, middle - 150, middle, palette().coral);
    PaintCable(painter, middle + 150, middle, palette().green);
    PaintCable(painter, middle, middle, palette().honey);

    paint::shadow(painter, rect, 80, 20, 40, .6);
    const QRectF frame = paint::slab(painter, rect, 80, steel.edge, steel.light, steel.lip, 8, 14);
    const QRectF inside = frame.adjusted(24, 26, -24, -26);
    paint::box(painter, inside, 54, steel.edge);
    const QRectF wall = inside.adjusted(6, 9, -6, -5);
    paint::box(painter, wall, 49, paint::down(wall, { { 0, steel.lip.darker(115) }, { 1, steel.lip.lighter(118) } }));
    for (const QPointF& screw : { inside.topLeft(), inside.topRight(), inside.bottomLeft(), inside.bottomRight() }) {
        paint::box(painter, paint::square(screw, 40), 20, steel.edge);
        paint::box(painter, paint::square(screw - QPointF(0, 2), 28), 14, steel.pale(.7));
    }
}
