#include "game/events/daily/DailyTable.h"
#include "engine/scene/Node.h"
#include "game/events/daily/DailyPlace.h"
#include <QPainterPath>

REGISTER(DailyTable)

void DailyTable::paint(QPainter& painter, const QRectF& rect) const
{
    const auto ramp = DailyPlace::RampOf(MergeLevelType(board()));
    if (!isMat()) {
        painter.fillRect(rect, paint::down(rect, { { 0, ramp.base }, { 1, ramp.lip } }));
        return;
    }
    const QRectF cloth = paint::slab(painter, rect, 34, ramp.edge, palette().milk, palette().milk, 6, 6);
    QPainterPath shape;
    shape.addRoundedRect(cloth, 28, 28);
    painter.setClipPath(shape);
    constexpr double stripe = 37.5; // a pattern without pictures: players would take those for items
    for (double x = cloth.x(); x < cloth.right(); x += 2 * stripe)
        painter.fillRect(QRectF(x, cloth.y(), stripe, cloth.height()), paint::faint(ramp.base, .3));
    for (double y = cloth.y(); y < cloth.bottom(); y += 2 * stripe)
        painter.fillRect(QRectF(cloth.x(), y, cloth.width(), stripe), paint::faint(ramp.base, .3));
}
