#include "game/events/daily/DailyTable.h"
#include "engine/scene/Node.h"
#include "game/board/model/MergeLevelManager.h"
#include "game/board/view/MergeGrid.h"
#include "game/events/daily/DailyPlace.h"

REGISTER(DailyTable)

void DailyTable::paint(QPainter& painter, const QRectF& rect) const
{
    const auto day = MergeLevelType(board());
    const auto ramp = DailyPlace::RampOf(day);
    if (!isMat()) {
        painter.fillRect(rect, paint::down(rect, { { 0, ramp.base }, { 1, ramp.lip } }));
        return;
    }
    paint::slab(painter, rect, 34, ramp.edge, ramp.pale(.4), paint::mix(ramp.light, ramp.base, .25), 6, 6);
    const auto* map = MergeLevelManager::Instance().Find(day);
    if (!map)
        return;
    const QStringList things = DailyPlace::ThingsOf(day) << DailyPlace::PictureOf(day);
    int rows = 0;
    for (const auto cell : map->Cells)
        rows = std::max(rows, cell.y);
    const QPointF corner = rect.center() - QPointF(boardColumns, rows) * MergeGrid::side / 2;
    int print = 0; // on the cloth, where the board has no cells
    for (int y = 1; y <= rows; ++y)
        for (int x = 1; x <= boardColumns; ++x)
            if (!map->HasCell({ x, y }))
                paint::icon(painter, paint::square(corner + MergeGrid::CenterOf({ x, y }), 110),
                    things[print++ % things.size()], {}, .45);
}
