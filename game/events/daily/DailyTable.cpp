#include "game/events/daily/DailyTable.h"
#include "engine/Node.h"
#include "game/events/daily/DailyPlace.h"

REGISTER(DailyTable)

static QColor mixed(const QColor& a, const QColor& b)
{
    return QColor::fromRgbF((a.redF() + b.redF()) / 2, (a.greenF() + b.greenF()) / 2, (a.blueF() + b.blueF()) / 2);
}

void DailyTable::paint(QPainter& painter, const QRectF& rect) const
{
    const auto day = MergeLevelType(board());
    const auto ramp = DailyPlace::RampOf(day);
    if (!isMat()) {
        painter.fillRect(rect, paint::down(rect, { { 0, ramp.base }, { 1, ramp.lip } }));
        return;
    }
    const QRectF mat = paint::slab(
        painter, rect, 34, ramp.edge, ramp.pale(.4), mixed(ramp.light, mixed(ramp.light, ramp.base)), 6, 6);
    const QStringList things = DailyPlace::ThingsOf(day) << DailyPlace::PictureOf(day);
    const double left = mat.left() + 130, right = mat.right() - 130, top = mat.top() + 120, foot = mat.bottom() - 130;
    int print = 0; // on the cloth, in the corners where these boards have no cells
    for (const QPointF at : { QPointF(left, top), { right, top }, { left, foot }, { right, foot } })
        paint::icon(painter, paint::square(at, 190), things[print++ % things.size()], {}, .4);
}
