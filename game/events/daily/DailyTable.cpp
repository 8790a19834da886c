#include "game/events/daily/DailyTable.h"
#include "engine/Node.h"
#include "game/events/daily/DailyPlace.h"

REGISTER(DailyTable)

void DailyTable::paint(QPainter& painter, const QRectF& rect) const
{
    const auto day = MergeLevelType(board());
    const auto ramp = DailyPlace::RampOf(day);
    if (!isMat()) {
        painter.fillRect(rect, paint::down(rect, { { 0, ramp.lip }, { 1, ramp.edge } }));
        return;
    }
    const QRectF mat = paint::slab(painter, rect, 34, ramp.edge, ramp.light, ramp.base, 6, 6);
    const QStringList things = DailyPlace::ThingsOf(day) << DailyPlace::PictureOf(day);
    constexpr double size = 210; // in the corners, where such a board has no cells
    const QPointF corners[] { { mat.left() + 150, mat.top() + 130 }, { mat.right() - 150, mat.top() + 130 },
        { mat.left() + 150, mat.bottom() - 140 }, { mat.right() - 150, mat.bottom() - 140 } };
    for (int i = 0; i < 4; ++i) {
        const QRectF place = paint::square(corners[i], size);
        paint::ground(painter, { place.x() + 10, place.bottom() - 40, size - 20, 44 });
        paint::icon(painter, place, things[i % things.size()]);
    }
}
