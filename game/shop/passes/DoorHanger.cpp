/*
 * Paints two signs from plain shapes, in sizes that follow the item's. The hanger is built from
 * back to front: shadow, a disc of door, the berry board with a hole cut through it, and the knob
 * inside that hole. The hole's size and middle come from holeOf() and Knob(), which both depend on
 * whether the sign lies or stands, so a change there moves all the layers together.
 */
#include "game/shop/passes/DoorHanger.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(DoorHanger)
REGISTER(NoAdvertsSign)

static bool lies(const QSizeF& size) { return size.width() > size.height(); }
static double holeOf(const QSizeF& size) { return lies(size) ? size.height() * .66 : size.width() * .46; } // diameter

QPointF DoorHanger::Knob() const
{
    // In the item's own coordinates. At 650 x 1860 the hole is 650 * .46 = 299 wide and its middle
    // is at (325, 205.5), which leaves 56 above the hole.
    const double middle = std::min(width(), height()) / 2;
    return lies(size()) ? QPointF(middle, middle) : QPointF(middle, holeOf(size()) / 2 + 56);
}

static QPainterPath cut(const QRectF& rect, double radius, QPointF middle, double hole)
{
    QPainterPath path;
    path.addRoundedRect(rect, radius, radius);
    path.addEllipse(middle, hole / 2, hole / 2);
    return path; // filled by the odd-even rule, so the circle is a hole
}

static void knob(QPainter& painter, QPointF middle, double across)
{
    const auto& honey = palette().honey;
    // The gradient's focus is a fifth of the knob's width up and to the left of its middle, so the
    // bright spot sits there and the knob looks round.
    QRadialGradient brass(middle, across * .75, middle - QPointF(across, across) * .2);
    brass.setStops({ { 0, palette().milk }, { .4, honey.base }, { 1, honey.edge } });
    paint::box(painter, paint::square(middle + QPointF(0, across * .03), across), across / 2, palette().bark);
    paint::box(painter, paint::square(middle, across * .9), across * .45, brass);
}

void DoorHanger::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& berry = palette().berry;
    const double hole = holeOf(rect.size()),
                 radius = std::min(rect.width(), rect.height()) * (lies(rect.size()) ? .3 : .18);
    const QPointF middle = rect.topLeft() + Knob();
    paint::shadow(painter, rect, radius, 24, 40, .6);
    // The door is 4 wider than the hole, so its rim lies under the board and no gap shows around
    // it.
    const QRectF door = paint::square(middle, hole + 4);
    paint::box(painter, door, hole, paint::down(door, { { 0, palette().bark }, { 1, palette().wood } }));

    painter.fillPath(cut(rect, radius, middle, hole), berry.edge);
    const QRectF face = rect.adjusted(8, 8, -8, -12);
    // The face is 8 smaller at the sides, so its corner radius shrinks by 8 and its hole grows by
    // 16 in diameter. An even rim of the edge colour stays visible around both.
    painter.fillPath(cut(face, radius - 8, middle, hole + 16),
        paint::down(face, { { 0, berry.light }, { .4, berry.base }, { 1, berry.lip } }));
    const double inset = lies(rect.size()) ? 14 : 24;
    painter.setPen(QPen(palette().sunLow, lies(rect.size()) ? 4 : 6));
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(face.adjusted(inset, inset, -inset, -inset), radius - inset, radius - inset);
    knob(painter, middle, hole * .74);
}

void NoAdvertsSign::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& coral = palette().coral;
    const double side = rect.width(), ring = side * .08;
    const QPointF middle = rect.center();
    paint::box(painter, rect.adjusted(ring, ring, -ring, -ring), side / 2, palette().milk);
    paint::icon(painter, paint::square(middle, side * .62), "1f3ac");
    // M_SQRT1_2 scales the diagonal so that the slash ends on the ring's centre line: for a side
    // of 440, 184.8 * .707 is about 131 in x and in y.
    const QPointF slash = QPointF(1, 1) * (side / 2 - ring) * M_SQRT1_2;
    // The dark pass must come first: the coral one is narrower and leaves a quarter of the ring's
    // width as an outline on either side. Slash and ring share a pass so that no outline crosses
    // their joints.
    for (const auto& [width, colour] : { std::pair(ring * 1.5, coral.edge), { ring, coral.base } }) {
        painter.setPen(QPen(colour, width));
        painter.setBrush(Qt::NoBrush);
        painter.drawLine(middle - slash, middle + slash);
        painter.drawEllipse(middle, side / 2 - ring, side / 2 - ring);
    }
}
