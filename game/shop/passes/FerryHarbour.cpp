/*
 * Paints the harbour in two items, so that something can be shown between the sea and the pier.
 * Both build their water from a sine line closed at the bottom and filled with colours from
 * water(). Within each item the order of painting is the depth: what comes later covers the lower
 * parts of what came before.
 */
#include "game/shop/passes/FerryHarbour.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(FerrySea)
REGISTER(FerryPier)

static QColor water(double depth, int alpha = 255) // depth 0: where the light falls on the water
{
    // Each channel is mixed in a straight line, so depth must stay between 0 and 1 or a channel
    // may leave its range. The deepest call is .4 + .3 * 2 = 1.
    const QColor &light = palette().sea, &deep = palette().seaFoot;
    const auto mixed = [&](int from, int to) { return int(from + (to - from) * depth); };
    return { mixed(light.red(), deep.red()), mixed(light.green(), deep.green()), mixed(light.blue(), deep.blue()),
        alpha };
}

static void wave(QPainter& painter, const QRectF& room, double size, double shift, const QBrush& brush)
{
    QPainterPath path(room.bottomLeft());
    // The line swings between the room's top and 2 * size below it. It runs up to 12 past the
    // width, because steps of 12 would otherwise stop short of the right edge when the width is no
    // multiple of 12.
    for (double x = 0; x <= room.width() + 12; x += 12)
        path.lineTo(room.x() + x, room.y() + size * (1 + std::sin(x / 62 + shift)));
    path.lineTo(room.bottomRight() + QPointF(12, 0));
    painter.fillPath(path, brush);
}

void FerrySea::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    const double horizon = rect.height() - 260;
    // The sky reaches 20 below the horizon, since the first wave's troughs lie 10 below it and
    // would otherwise show a bare strip.
    const QRectF sky(rect.topLeft(), QSizeF(rect.width(), horizon + 20));
    painter.fillRect(sky, paint::down(sky, { { 0, colours.skyTop }, { .6, colours.skyLow }, { 1, colours.horizon } }));
    // From the farthest wave to the nearest: each one starts 66 lower, is higher and darker, and
    // is shifted so that the crests don't line up. All of them reach down to the item's foot.
    for (int i = 0; i < 3; ++i) {
        const QRectF room(rect.x(), rect.y() + horizon + 66 * i, rect.width(), 260 - 66 * i);
        wave(painter, room, 5 + 2.5 * i, 2.1 * i,
            paint::down(room, { { 0, water(.3 * i) }, { 1, water(.4 + .3 * i) } }));
    }
}

void FerryPier::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    const QRectF bow(rect.right() - 560, rect.y(), 560, wave + 20); // the bow wave, with foam in front of the ferry
    QPainterPath foam(bow.bottomLeft());
    // The water's edge rises steeply from the left: it is 140 below the top at x = 0, about 58 at
    // x = 80, and from x = 160 on only ripples around 20.
    for (double x = 0; x <= bow.width(); x += 10)
        foam.lineTo(bow.x() + x, bow.y() + 9 * std::sin(x / 40) + 20 + 120 * std::pow(std::max(0., 1 - x / 160), 2));
    foam.lineTo(bow.bottomRight());
    painter.fillPath(foam, paint::down(bow, { { 0, water(.1) }, { 1, water(.6, 0) } }));

    // The pier starts 20 above the bow wave's foot and is painted after it, so it covers that
    // foot.
    const QRectF pier = rect.adjusted(0, wave, 0, 0);
    painter.fillRect(pier, colours.bark);
    constexpr double pitch = 122;
    for (int i = 0; i * pitch < pier.height(); ++i) {
        const QRectF plank(pier.x(), pier.y() + 8 + i * pitch, pier.width(), pitch - 7);
        painter.fillRect(
            plank, paint::down(plank, { { 0, colours.woodLight }, { .12, colours.board }, { 1, colours.wood } }));
        // The nails look scattered but depend only on the plank's number, so they stay in place at
        // every repaint: the left ones are at 34, 71 and 48 on the first three planks.
        for (const double x : { 34. + i * 37 % 60, pier.width() - 70 + i * 53 % 40 })
            for (const double y : { 30, 84 })
                paint::box(painter, paint::square(plank.topLeft() + QPointF(x, y), 14), 7, colours.bark.lighter(125));
    }

    const QRectF bench(rect.x() + 40, pier.y() - 48, 410, 116);
    paint::shadow(painter, bench, 30, 10, 20);
    const QRectF board = paint::slab(painter, bench, 30, colours.bark, colours.cardTop, colours.sky);
    painter.fillRect(QRectF(board.x(), board.y() + 34, board.width(), 30), colours.coral.base);
    paint::icon(painter, paint::square(board.center(), 100), "2693");
}
