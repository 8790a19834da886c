#include "game/events/daily/DailyShelf.h"
#include "engine/scene/Node.h"
#include "game/events/daily/DailyPlace.h"
#include <QPainterPath>

REGISTER(DailyShelf)

using paint::down;
using paint::faint;
using Strokes = void (*)(QPainter&, const QRectF&, const UiRamp&);

// ---- Walls

static void bricks(QPainter& painter, const QRectF& wall, const UiRamp& ramp)
{
    painter.fillRect(wall, ramp.edge);
    constexpr double wide = 92, high = 40;
    for (int row = 0; row * high < wall.height(); ++row)
        for (double x = row % 2 ? -wide / 2 : 0; x < wall.width(); x += wide)
            paint::box(painter, { wall.x() + x + 3, wall.y() + row * high + 3, wide - 6, high - 6 }, 8,
                paint::mix(ramp.light, ramp.base, (row * 3 + int(x) % 5) % 4 * .2 + .3));
}

static void planks(QPainter& painter, const QRectF& wall, const UiRamp&)
{
    const auto& c = palette();
    painter.fillRect(wall, c.bark);
    constexpr double high = 60;
    for (double y = 0; y < wall.height(); y += high) {
        const QRectF plank(wall.x(), wall.y() + y + 2, wall.width(), high - 5);
        painter.fillRect(plank, down(plank, { { 0, c.woodLight }, { 1, c.wood } }));
    }
}

static void enamel(QPainter& painter, const QRectF& wall, const UiRamp& ramp)
{
    painter.fillRect(wall, down(wall, { { 0, ramp.light }, { .4, ramp.base }, { 1, ramp.lip } }));
}

// ---- Insides

static void fire(QPainter& painter, const QRectF& room, const UiRamp& ramp)
{
    const auto& c = palette();
    painter.fillRect(room, down(room, { { 0, c.bark }, { .6, ramp.lip }, { 1, c.honey.base } }));
    const QPointF heart(room.center().x(), room.bottom());
    QRadialGradient glow(heart, room.width() * .7);
    glow.setColorAt(0, faint(c.sunTop, .8));
    glow.setColorAt(1, faint(c.sunTop, 0));
    painter.fillRect(room, glow);
}

static void glass(QPainter& painter, const QRectF& room, const UiRamp& ramp)
{
    painter.fillRect(room, down(room, { { 0, palette().milk }, { 1, ramp.light } }));
    for (const double x : { .16, .3 }) {
        QPainterPath shine(room.topLeft() + QPointF(room.width() * (x + .2), 0));
        shine.lineTo(room.topLeft() + QPointF(room.width() * (x + .28), 0));
        shine.lineTo(room.bottomLeft() + QPointF(room.width() * (x - .02), 0));
        shine.lineTo(room.bottomLeft() + QPointF(room.width() * (x - .1), 0));
        painter.fillPath(shine, faint(Qt::white, .45));
    }
}

static void straw(QPainter& painter, const QRectF& room, const UiRamp&)
{
    const auto& c = palette();
    painter.fillRect(room, down(room, { { 0, c.groove }, { 1, c.sunLow } }));
    for (int i = 0; i < 70; ++i) {
        const QPointF end(room.x() + i * 197 % 991 / 991. * room.width(), room.y() + i * 61 % 83 / 83. * room.height());
        painter.setPen(QPen(i % 3 ? faint(c.sunTop, .6) : faint(c.groove, .6), 5, Qt::SolidLine, Qt::RoundCap));
        painter.drawLine(end, end + QPointF(i % 2 ? 44 : 30, i % 5 * 7 - 14));
    }
}

static void ice(QPainter& painter, const QRectF& room, const UiRamp& ramp)
{
    painter.fillRect(room, down(room, { { 0, Qt::white }, { 1, ramp.light } }));
    for (int i = 0; i < 9; ++i) { // icicles
        const double x = room.x() + i * room.width() / 9, wide = room.width() / 9;
        QPainterPath drop({ x, room.y() });
        drop.quadTo(x + wide / 2, room.y() + 10, x + wide / 2, room.y() + 26 + i * 5 % 7 * 7);
        drop.quadTo(x + wide / 2, room.y() + 10, x + wide, room.y());
        painter.fillPath(drop, paint::mix(ramp.light, ramp.base, .35));
    }
}

static void basin(QPainter& painter, const QRectF& room, const UiRamp&)
{
    const auto& c = palette();
    painter.fillRect(room, down(room, { { 0, c.sky }, { .3, c.sea }, { 1, c.seaFoot } }));
    for (int i = 0; i < 12; ++i)
        paint::box(painter,
            { room.x() + i * 181 % 499 / 499. * room.width(), room.y() + 40 + i * 71 % 97 / 97. * (room.height() - 60),
                54, 6 },
            3, faint(Qt::white, .5));
}

// ---- The whole shelf

static std::pair<Strokes, Strokes> strokesOf(MergeLevelType day)
{
    switch (day) {
    case MergeLevelType::daily1:
        return { bricks, fire };
    case MergeLevelType::daily3:
    case MergeLevelType::daily8:
        return { planks, straw };
    case MergeLevelType::daily5:
        return { planks, ice };
    case MergeLevelType::daily6:
        return { enamel, basin };
    case MergeLevelType::daily7:
        return { enamel, ice };
    default:
        return { enamel, glass };
    }
}

static QPainterPath arch(const QRectF& rect, double rise) // an arch that is flat at its foot
{
    QPainterPath shape(rect.bottomLeft());
    shape.lineTo(rect.x(), rect.y() + rise);
    shape.cubicTo(rect.x(), rect.y() + rise * .3, rect.x() + rise, rect.y(), rect.center().x(), rect.y());
    shape.cubicTo(rect.right() - rise, rect.y(), rect.right(), rect.y() + rise * .3, rect.right(), rect.y() + rise);
    shape.lineTo(rect.bottomRight());
    shape.closeSubpath();
    return shape;
}

void DailyShelf::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const auto day = MergeLevelType(board());
    const auto ramp = DailyPlace::RampOf(day);
    const auto [front, inside] = strokesOf(day);
    const auto fill = [&](const QPainterPath& shape, Strokes strokes) {
        painter.save();
        painter.setClipPath(shape);
        strokes(painter, shape.boundingRect(), ramp);
        painter.restore();
    };
    paint::shadow(painter, rect, 90, 8, 20);
    const auto outer = arch(rect.adjusted(5, 5, -5, 0), 110), room = arch(rect.adjusted(28, 44, -28, -60), 80);
    painter.strokePath(outer, QPen(ramp.edge, 10));
    fill(outer, front);
    painter.strokePath(room, QPen(ramp.edge, 18));
    painter.strokePath(room, QPen(c.sunLow, 8));
    fill(room, inside);
    for (const double y : { 238., 404. }) { // the boards on which the two rows stand
        const QRectF shelf(rect.x() + 32, rect.y() + y, rect.width() - 64, 20);
        paint::box(painter, shelf, 8, ramp.edge);
        paint::box(painter, shelf.adjusted(2, 2, -2, -7), 6, down(shelf, { { 0, c.milk }, { 1, c.linenFold } }));
    }
}
