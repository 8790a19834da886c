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
    constexpr double step = 150; // printed on the cloth, and seen where the board has no cells
    int print = 0;
    for (double y = mat.top() + step / 2; y < mat.bottom(); y += step)
        for (double x = mat.left() + step / 2; x < mat.right(); x += step)
            paint::icon(painter, paint::square({ x, y }, 90), things[print++ % things.size()], {}, .4);
}
