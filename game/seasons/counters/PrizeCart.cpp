#include "game/seasons/counters/PrizeCart.h"
#include "engine/Node.h"
#include <QPainterPath>

REGISTER(PrizeCart)

namespace {
struct Make {
    UiRamp ramp;
    enum { Plain, Planks, Weave } sides = Plain;
    bool hasWheels = true, hasHandle = false;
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
        return { wood, Make::Weave, false, true };
    case MergeLevelType::dungeon4:
        return { c.coral, Make::Plain, false, true };
    case MergeLevelType::dungeon5:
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
    if (make.hasHandle) {
        QPainterPath handle(QPointF(body.center().x() - 150, body.y()));
        handle.cubicTo({ body.center().x() - 120, rect.y() - 60 }, { body.center().x() + 120, rect.y() - 60 },
            { body.center().x() + 150, body.y() });
        painter.strokePath(handle, QPen(make.ramp.edge, 24));
        painter.strokePath(handle, QPen(make.ramp.base, 12));
    }
    painter.strokePath(side, QPen(make.ramp.edge, 26, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.strokePath(side, QPen(make.ramp.light, 14, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.fillPath(side, paint::down(body, { { 0, make.ramp.base }, { 1, make.ramp.lip } }));
    painter.setClipPath(side);
    if (make.sides != Make::Plain)
        for (double y = body.y() + 36; y < body.bottom(); y += 36)
            painter.fillRect(QRectF(body.x(), y, body.width(), 5), paint::faint(make.ramp.edge, .5));
    if (make.sides == Make::Weave)
        for (double x = body.x(); x < body.right(); x += 36)
            for (double y = body.y(); y < body.bottom(); y += 72)
                painter.fillRect(QRectF(x, y + (int(x / 36) % 2 ? 36 : 0), 5, 36), paint::faint(make.ramp.edge, .5));
    painter.setClipping(false);
    if (make.hasWheels)
        for (const double share : { .17, .83 })
            wheel(painter, { rect.x() + rect.width() * share, rect.bottom() - 34 }, make.ramp);
}
