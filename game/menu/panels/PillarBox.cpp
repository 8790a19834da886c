/*
 * Paints the box from back to front: body, collar, slot, shelf. Each part is a dark rim with a
 * slightly smaller face on top, so the order of the calls decides what stays visible. The drawing
 * has a fixed width of 1080; only the foot and the shelf follow the item's height and `shelfY`.
 */
#include "game/menu/panels/PillarBox.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PillarBox)

static QColor rim() { return palette().coral.edge.darker(125); }

// The outline of the body under its dome, smaller by `inset` on each side.
static QPainterPath body(double inset, double foot)
{
    // The inset leaves the foot alone, since that edge is out of sight. An inset of 7 gives sides
    // at 57 and 1023.
    const double left = 50 + inset, right = 1030 - inset, top = 24 + inset, shoulder = 300;
    QPainterPath path({ left, foot });
    path.lineTo(left, shoulder);
    // Both curves meet at x 540 with control points level with the top, so the dome has no kink
    // there.
    path.cubicTo(left, 110 + inset, 250, top, 540, top);
    path.cubicTo(830, top, right, 110 + inset, right, shoulder);
    path.lineTo(right, foot);
    return path;
}

void PillarBox::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& red = palette().coral;
    const double foot = rect.height() + 10; // the box ends below the screen
    painter.setPen(Qt::NoPen);
    painter.fillPath(body(0, foot), rim());
    // Runs across the body from side to side; the brightest stop, .2, lies at x 246.
    QLinearGradient round(50, 0, 1030, 0);
    round.setStops({ { 0, red.lip }, { .1, red.base }, { .2, red.light.darker(108) }, { .34, red.base },
        { .9, red.lip.lighter(108) }, { 1, red.edge } });
    painter.fillPath(body(7, foot), round);

    const QRectF collar(18, 268, 1044, 62), face = collar.adjusted(6, 5, -6, -8);
    paint::box(painter, collar, 31, rim());
    paint::box(painter, face, 26, paint::down(face, { { 0, red.light }, { 1, red.lip.lighter(108) } }));
    PaintSlot(painter);
    PaintShelf(painter, foot);
}

void PillarBox::PaintSlot(QPainter& painter) const
{
    const auto& red = palette().coral;
    // The gap is 60 high, so a radius of 30 makes its ends half circles, as 37 does for the frame.
    const QRectF frame(110, 366, 860, 74), gap = frame.adjusted(8, 8, -8, -6);
    paint::box(painter, frame, 37, rim());
    paint::box(painter, gap, 30, palette().night.darker(130));
    if (!shut())
        return;
    const QRectF flap = gap.adjusted(4, 4, -4, -6);
    paint::box(painter, flap, 25, paint::down(flap, { { 0, red.light }, { .5, red.base }, { 1, red.lip } }));
    // An empty square at the flap's centre, widened to a bar of 240 by 14.
    paint::box(painter, paint::square(flap.center(), 0).adjusted(-120, -7, 120, 7), 7, rim());
}

void PillarBox::PaintShelf(QPainter& painter, double foot) const
{
    const QColor wood = palette().bark.darker(118), dark = palette().shadow.darker(115);
    // The extra 60 pushes the round lower corners out of view. At height 2160 and a shelf at 1400
    // the frame ends at 2230.
    const QRectF frame(62, shelfY(), 956, foot - shelfY() + 60), inside = frame.adjusted(7, 8, -7, 0);
    paint::box(painter, frame, 44, rim());
    // The shade under the upper edge is 120 deep at any height: with 822 inside, it ends at .146.
    // The shelf must be higher than 120 for this share to stay below 1.
    paint::box(painter, inside, 38, paint::down(inside, { { 0, dark }, { 120 / inside.height(), wood }, { 1, wood } }));
}
