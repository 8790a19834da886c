#include "game/seasons/orders/StampCard.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(StampCard)

static QPainterPath tornSheet(const QRectF& rect) // the edge runs through the middle of the holes
{
    constexpr double radius = 10, apart = 28;
    const int columns = qRound(rect.width() / apart), rows = qRound(rect.height() / apart);
    const double across = rect.width() / columns, down = rect.height() / rows;
    QPainterPath sheet, holes;
    sheet.addRect(rect);
    for (int column = 0; column <= columns; ++column)
        for (int row = 0; row <= rows; row += column % columns ? rows : 1)
            holes.addEllipse(rect.topLeft() + QPointF(column * across, row * down), radius, radius);
    return sheet.subtracted(holes);
}

void StampCard::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const QPainterPath sheet = tornSheet(rect);
    painter.fillPath(sheet.translated(0, 13), paint::faint(c.shadow, .19));
    painter.fillPath(sheet.translated(0, 6), c.bark);
    painter.fillPath(sheet, c.cardTop);
    paint::slab(painter, rect.adjusted(20, 20, -20, -20), 12, ramp().lip, ramp().pale(.8), ramp().pale(.1), 3, 3);
}
