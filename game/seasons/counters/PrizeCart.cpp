/*
 * Draws a container that narrows towards its foot, in a make chosen by board. makeOf gives the
 * colours, the pattern of the sides and whether there are wheels; paint then works from back to
 * front, with ground, rim, body, pattern and wheels in that order.
 */
#include "game/seasons/counters/PrizeCart.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PrizeCart)

namespace {
struct Make {
    UiRamp ramp;
    enum { Plain, Planks, Weave } sides = Plain;
    bool hasWheels = true;
};
}

static Make makeOf(MergeLevelType board)
{
    static const auto& c = palette();
    static const UiRamp steel { 0xB9B4C6, 0x7D7890, 0x565068, 0x3E3448 }, wood { c.sunLow, c.woodLight, c.wood, c.ink };
    switch (board) {
    case MergeLevelType::dungeon2:
        return { wood, Make::Planks, false };
    case MergeLevelType::dungeon3:
        return { wood, Make::Weave, false };
    case MergeLevelType::dungeon4:
        return { c.coral, Make::Plain, false };
    case MergeLevelType::dungeon5:
        // What is left out keeps the defaults of Make: plain sides, and wheels.
        return { c.berry };
    default:
        return { steel };
    }
}

static void wheel(QPainter& painter, QPointF middle, const UiRamp& ramp)
{
    for (const auto& [size, colour] : { std::pair(68., ramp.edge), { 44., ramp.light }, { 16., ramp.edge } })
        paint::box(painter, paint::square(middle, size), size / 2, colour);
}

void PrizeCart::paint(QPainter& painter, const QRectF& rect) const
{
    const auto make = makeOf(MergeLevelType(board()));
    const QRectF body = rect.adjusted(16, 14, -16, make.hasWheels ? -42 : -18);
    const double lean = 28;
    const QPolygonF corners { { body.topLeft(), body.topRight(), body.bottomRight() - QPointF(lean, 0),
        body.bottomLeft() + QPointF(lean, 0) } };
    QPainterPath side;
    side.addPolygon(corners);
    side.closeSubpath();
    paint::ground(painter, { rect.x(), rect.bottom() - 44, rect.width(), 44 }, .5);
    // Half of a stroke falls outside the outline: 13 of this one, 7 of the next. The fill then
    // hides the inner halves, which leaves a light rim of 7 with 6 of dark around it.
    painter.strokePath(side, QPen(make.ramp.edge, 26, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.strokePath(side, QPen(make.ramp.light, 14, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.fillPath(side, paint::down(body, { { 0, make.ramp.base }, { 1, make.ramp.lip } }));
    painter.setClipPath(side);
    if (make.sides == Make::Planks)
        for (double y = body.y() + 36; y < body.bottom(); y += 36)
            painter.fillRect(QRectF(body.x(), y, body.width(), 5), paint::faint(make.ramp.edge, .5));
    // Odd rows start 32 further left, half of the step of 64, so the joints don't line up. The
    // clip cuts off what sticks out at the slanted sides.
    if (make.sides == Make::Weave)
        for (int row = 0; row * 27 < body.height(); ++row)
            for (double x = body.x() - row % 2 * 32; x < body.right(); x += 64) {
                const QRectF strand(x, body.y() + row * 27, 62, 25);
                paint::box(painter, strand, 12, paint::down(strand, { { 0, make.ramp.light }, { 1, make.ramp.lip } }));
            }
    // The wheels reach below the body, so the clip has to be lifted first.
    painter.setClipping(false);
    if (make.hasWheels)
        for (const double share : { .17, .83 })
            wheel(painter, { rect.x() + rect.width() * share, rect.bottom() - 34 }, make.ramp);
}
