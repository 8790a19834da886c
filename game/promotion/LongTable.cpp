/*
 * Paints an evening meal from back to front: sky, roofs, bulbs, the chair, guests, the cloth, and
 * dishes on it. All places are fixed numbers for an item of 836 by 470. The order of the calls
 * does the hiding: the cloth covers the chair's posts and the guests' lower edges. The helpers may
 * draw past the sides, because LongTable::paint sets a rounded clip before it calls them.
 */
#include "game/promotion/LongTable.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(LongTable)

using paint::faint;

static void paintRoofs(QPainter& painter)
{
    const auto& c = palette();
    int i = 0;
    for (double x = -50; x < 836; x += 128, ++i) {
        // The heights look random but are the same at every repaint: the eaves lie at 190, 227,
        // 214, 201, 238 and so on. Walls run from x + 6 to x + 134, just the step of 128, so
        // neighbours touch without a gap.
        const double eaves = 190 + i * 37 % 50, middle = x + 70;
        const QPolygonF house { { { x + 6, 470 }, { x + 6, eaves }, { middle, eaves - 74 }, { x + 134, eaves },
            { x + 134, 470 } } };
        painter.setPen(Qt::NoPen);
        painter.setBrush(i % 2 ? c.storm : c.storm.darker(116));
        painter.drawPolygon(house);
        paint::glow(painter, paint::square({ middle, eaves + 26 }, 120), .25);
        paint::box(painter, paint::square({ middle, eaves + 26 }, 40), 6, c.sunLow);
        painter.fillRect(QRectF(middle - 2, eaves + 6, 4, 40), c.bark);
        painter.fillRect(QRectF(middle - 20, eaves + 24, 40, 4), c.bark);
    }
}

static void paintBulbs(QPainter& painter)
{
    const auto& c = palette();
    QPainterPath string({ -10, 20 });
    // Two arcs that meet at the middle. A curve doesn't reach its control point: the string sags
    // to about 88, not 150. Both ends lie beyond the picture's edge.
    string.quadTo(209, 150, 418, 34);
    string.quadTo(627, 150, 846, 20);
    painter.strokePath(string, QPen(c.night, 5));
    const UiRamp* const colours[] { &c.honey, &c.coral, &c.teal };
    for (int i = 0; i < 14; ++i) {
        // The half step keeps bulbs off the ends: the first hangs at 1/28 of the length, the last
        // at 27/28. Each centre is 17 below the string, so the socket, from 20 to 8 above the
        // centre, covers the string.
        const QPointF at = string.pointAtPercent((i + .5) / 14) + QPointF(0, 17);
        const auto& colour = *colours[i % 3];
        paint::glow(painter, paint::square(at, 110), .5);
        paint::box(painter, { at.x() - 7, at.y() - 20, 14, 12 }, 3, c.night);
        paint::box(painter, paint::square(at, 28), 14, colour.base);
        paint::box(painter, paint::square(at - QPointF(3, 4), 13), 7, colour.light);
    }
}

static void paintChair(QPainter& painter, const QRectF& back)
{
    const auto& c = palette();
    paint::glow(painter, paint::square(back.center(), 420), .75);
    for (double x : { back.left(), back.right() - 26 })
        paint::slab(painter, { x, back.y() - 16, 26, 300 }, 13, c.bark, c.woodLight, c.wood, 4, 4);
    // With the back at 196, the lowest rail ends at 346, just above the cloth's edge at 352. Only
    // the posts run on behind the cloth.
    for (double y : { 0., 52., 104. })
        paint::slab(painter, { back.x() + 12, back.y() + y, back.width() - 24, 46 }, 18, c.bark,
            c.woodLight.lighter(112), c.woodLight, 4, 8);
}

static void paintCloth(QPainter& painter, const QRectF& cloth)
{
    const auto& c = palette();
    painter.fillRect(cloth.adjusted(0, -8, 0, 0), c.coral.edge);
    painter.fillRect(cloth, c.awningMilk);
    for (double x = cloth.x() + 8; x < cloth.right(); x += 56)
        painter.fillRect(QRectF(x, cloth.y(), 28, cloth.height()), faint(c.coral.base, .5));
    // Both sets of stripes are half transparent, so the squares where they cross come out darker,
    // as in a checked cloth.
    for (double y = cloth.y() + 14; y < cloth.bottom(); y += 56)
        painter.fillRect(QRectF(cloth.x(), y, cloth.width(), 28), faint(c.coral.base, .5));
    painter.fillRect(cloth,
        paint::down(cloth, { { 0, faint(Qt::white, .4) }, { .4, faint(c.shadow, 0) }, { 1, faint(c.shadow, .3) } }));
}

void LongTable::paint(QPainter& painter, const QRectF& rect) const
{
    constexpr double radius = 40;
    const auto& c = palette();
    paint::shadow(painter, rect, radius, 10, 20);
    paint::box(painter, rect, radius, c.bark);
    const QRectF scene = rect.adjusted(8, 8, -8, -12);
    QPainterPath frame;
    frame.addRoundedRect(scene, radius - 8, radius - 8);
    // The clip comes after the shadow and the wooden box, which lie outside it. The box stays
    // visible as a frame, 8 wide and 12 at the bottom.
    painter.setClipPath(frame);
    painter.fillRect(
        scene, paint::down(scene, { { 0, c.night.lighter(170) }, { .35, c.awningBook }, { .75, c.coral.light } }));
    paintRoofs(painter);
    paintBulbs(painter);
    paintChair(painter, { 338, 196, 160, 180 });

    struct Guest {
        const char* figure;
        double x, side;
    };
    // Every figure ends at 374, 14 below the cloth's top, so no lower edge shows. The outer two
    // are drawn last and stand in front of the inner two. Between 392 and 446 nobody covers the
    // chair.
    for (const auto& [figure, x, side] : { Guest { "Figures[Andrew_0]", 176, 216 }, { "Figures[Victoria_0]", 446, 210 },
             { "Figures[Rozez_0]", 14, 236 }, { "Figures[Max_0]", 604, 226 } })
        paint::icon(painter, { x, 374 - side, side, side }, figure);
    paintCloth(painter, { 0, 360, 836, 110 });
    struct Dish {
        const char* picture;
        double x, foot, side;
    };
    for (const auto& [picture, x, foot, side] : { Dish { "1fad6", 44, 424, 110 }, { "1f950", 196, 440, 84 },
             { "1f9c1", 300, 420, 78 }, { "1f382", 538, 426, 116 }, { "2615", 690, 438, 88 } }) {
        // The shade goes first, so that the dish stands on it; it reaches 8 below the foot.
        paint::ground(painter, { x, foot - 18, side, 26 });
        paint::icon(painter, { x, foot - side, side, side }, picture);
    }
}
