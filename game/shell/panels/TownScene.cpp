#include "game/shell/panels/TownScene.h"
#include "engine/scene/Node.h"
#include "engine/scene/Stage.h"
#include <QPainterPath>
#include <span>

REGISTER(TownScene)

namespace {
struct Thing {
    const char* picture;
    double x, y, size; // on a canvas of 1080 x 2160
    double opacity = 1;
};

struct Hill {
    double top, height, left, right; // left, right: how far the ends of the crest lie below the top
    QColor light, dark;
};
}

static const Thing clouds[] { { "2601-fe0f", 40, 250, 260, .9 }, { "2601-fe0f", 760, 200, 300, .95 },
    { "2601-fe0f", 420, 330, 170, .75 }, { "2601-fe0f", -90, 470, 220, .7 }, { "2601-fe0f", 930, 500, 220, .8 },
    { "1f3a1", 600, 380, 290, .95 } };

static const Thing woods[] { { "1f332", 176, 556, 96, .85 }, { "1f332", 250, 566, 80, .85 },
    { "1f332", 320, 580, 70, .85 }, { "1f332", 876, 610, 90, .85 }, { "1f332", -180, 560, 96, .85 },
    { "1f332", 1200, 620, 96, .85 } };

static const Thing houses[] { { "1f333", -268, 740, 200 }, { "1f333", 1150, 730, 200 }, { "1f333", 6, 740, 190 },
    { "1f3eb", 420, 548, 250 }, { "1f3e1", 196, 600, 260 }, { "1f3e0", 636, 598, 190 }, { "1f3e0", 752, 598, 190 },
    { "1f3e1", 672, 618, 240 }, { "1f333", 896, 760, 190 }, { "1f332", 160, 760, 120 }, { "1f333", 390, 720, 100 },
    { "1f333", 606, 720, 110 } };

static const Thing flowers[] { { "1f33b", 20, 1310, 140 }, { "1f337", 130, 1390, 104 }, { "1f33c", 30, 1470, 110 },
    { "1f33b", 950, 1480, 130 }, { "1f337", 890, 1540, 96 }, { "1f338", 110, 1560, 70 }, { "1f344", 10, 1640, 100 },
    { "1f33c", 980, 1650, 100 }, { "1f337", 60, 1770, 96 }, { "1f338", 950, 1790, 80 }, { "1f33b", -225, 1500, 150 },
    { "1f33c", 1180, 1520, 120 }, { "1f408", 884, 1330, 170 } };

static const QRectF stones[] { { 330, 1560, 80, 34 }, { 500, 1600, 70, 30 }, { 650, 1540, 84, 35 },
    { 250, 1760, 100, 42 }, { 420, 1900, 110, 46 }, { 700, 1920, 100, 42 }, { 820, 1760, 90, 38 },
    { 120, 1930, 100, 42 }, { 900, 1910, 110, 46 } };

static void paintHill(QPainter& painter, double left, double width, const Hill& hill)
{
    const QPointF from(left, hill.top + hill.left), to(left + width, hill.top + hill.right);
    const QPointF rise(left + width * .3, hill.top - hill.left - 20);
    const QPointF fall(left + width * .62, hill.top + hill.right + hill.left * 1.6);
    QPainterPath crest(from), land;
    crest.cubicTo(rise, fall, to);
    land = crest;
    land.lineTo(left + width, hill.top + hill.height);
    land.lineTo(left, hill.top + hill.height);
    painter.fillPath(
        land, paint::down({ left, hill.top, width, hill.height }, { { 0, hill.light }, { .6, hill.dark } }));
    painter.strokePath(crest.translated(0, 4), QPen(QColor(255, 255, 204, 90), 8));
}

static void paintLane(QPainter& painter)
{
    const auto& c = palette();
    const auto edge = [](double side) { // from the school to the foot of the screen
        QPainterPath path({ 470 + side * 26, 930 });
        path.cubicTo({ 470 + side * 60, 1050 }, { 540 + side * 170, 1180 }, { 540 + side * 210, 1380 });
        path.cubicTo({ 540 + side * 240, 1700 }, { 540 + side * 480, 1800 }, { 540 + side * 580, 2160 });
        return path;
    };
    QPainterPath lane = edge(-1);
    lane.connectPath(edge(1).toReversed());
    painter.fillPath(lane, paint::down({ 0, 930, 1080, 1070 }, { { 0, c.lane }, { 1, c.laneFoot } }));
    for (const double side : { -1., 1. })
        painter.strokePath(edge(side), QPen(c.hedge, 14));
    painter.setOpacity(.7);
    for (const auto& stone : stones) {
        paint::box(painter, stone, stone.height() / 2, c.stone);
        paint::box(painter, stone.adjusted(0, 0, 0, -5), stone.height() / 2, c.stoneTop);
    }
    painter.setOpacity(1);
}

static void paintAll(QPainter& painter, std::span<const Thing> things, bool withShadow = false)
{
    for (const auto& [picture, x, y, size, opacity] : things) {
        if (withShadow)
            paint::ground(painter, { x + size * .05, y + size * .74, size * .9, size * .34 }, .3);
        paint::icon(painter, { x, y, size, size }, picture, {}, opacity);
    }
}

void TownScene::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double shift = rect.height() - Stage::design.height();
    const double left = (Stage::design.width() - rect.width()) / 2, width = rect.width();
    painter.fillRect(rect,
        paint::down(
            { 0, shift, width, Stage::design.height() }, { { 0, c.skyTop }, { .26, c.skyLow }, { .44, c.horizon } }));
    painter.save();
    painter.translate(-left, shift);
    paint::icon(painter, paint::square({ 560, 420 }, 1400), "rays", {}, .42);
    paint::icon(painter, paint::square({ 560, 420 }, 840), "glow", {}, .9);
    paintAll(painter, clouds);
    paintHill(painter, left, width, { 640, 700, 90, -30, c.farHill, c.farHillFoot });
    paintAll(painter, woods);
    paintHill(painter, left, width, { 740, 700, 60, 40, c.hill, c.hillFoot });
    paintAll(painter, houses);
    paintHill(painter, left, width, { 860, 1390, 50, 20, c.meadow, c.meadowFoot });
    paintLane(painter);
    paintAll(painter, flowers, true);
    painter.restore();
}
