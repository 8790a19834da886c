#include "game/teams/look/ClubLane.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"

REGISTER(ClubLane)

void ClubLane::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double left = (rect.width() - Stage::design.width()) / 2, foot = rect.height() - horizon();
    const QRectF sky(0, 0, rect.width(), horizon() + 20), lawn(0, horizon(), rect.width(), foot);
    painter.fillRect(sky, paint::down(sky, { { 0, c.skyTop }, { .75, c.skyLow }, { 1, c.meadow } }));
    paint::icon(painter, paint::square({ left + 540, 300 }, 1200), "rays", {}, .5);
    // 0 to 1: how close the house stands. The closer, the further the clouds move aside, or it would hide them.
    const double close = std::max(0., horizon() - 590) / 910;
    paint::icon(painter, { left + 10 - 50 * close, 120 + 150 * close, 200, 200 }, "2601-fe0f");
    const double size = 150 + 70 * close;
    paint::icon(painter, { left + 760 + 140 * close, 90 + 160 * close, size, size }, "2601-fe0f", {}, .9);
    paint::icon(painter, { left - 90, horizon() - 240, 280, 280 }, "1f333");
    paint::icon(painter, { left + 880, horizon() - 290, 330, 330 }, "1f333");
    painter.fillRect(lawn, paint::down(lawn, { { 0, c.meadow }, { 1, c.hillFoot.darker(106) } }));
    const QRectF way(rect.center().x() - path() / 2, horizon(), path(), foot);
    painter.fillRect(way, c.stone.darker(112));
    const QRectF sand = way.adjusted(12, 0, -12, 0);
    painter.fillRect(sand, paint::down(sand, { { 0, c.stoneTop }, { 1, c.lane } }));
}
