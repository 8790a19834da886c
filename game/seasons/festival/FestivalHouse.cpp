/*
 * Paints a festival's house piece by piece: an item shows a sky, roof, storey, window, wing or
 * garden in the style of its board. houseOf gives the board's Look, which holds colours, picture
 * names and pointers to small painters; paint picks the piece, and the piece's function calls
 * those pointers for what differs between houses. Many places are fixed numbers in the item's own
 * units, and scattered things are placed by arithmetic and not by chance, so a repaint looks the
 * same.
 */
#include "game/seasons/festival/FestivalHouse.h"
#include "engine/scene/Node.h"
#include <QMap>
#include <QPainterPath>

REGISTER(FestivalHouse)

using paint::faint;
using paint::mix;

namespace {
// What sets one house apart from another. The pieces call the pointers without a check, so a new
// house must fill each of them, with an empty function where nothing is to be drawn. The entries
// in houseOf name these fields, and C++ wants them named in the order in which they stand here.
struct Look {
    std::array<QColor, 4> sky;        // from its top to where it meets the roof
    UiRamp ribbon, roof, wall, frame; // frame: of the free side's windows
    QColor glass;                     // in a dark window
    UiRamp fence;
    QColor ground;

    void (*air)(QPainter&, const QRectF& sky);
    QPainterPath (*slope)(const QRectF& roof); // its left side, from the eaves up
    void (*cover)(QPainter&, const QRectF& roof, const UiRamp&);
    void (*build)(QPainter&, const QRectF& storey, const UiRamp&);
    QPainterPath (*window)(const QRectF&);
    void (*sill)(QPainter&, const QRectF&); // what lies on the sill

    const char *lantern, *onFence;
    QStringList onRoof, guests;
};
}

// ---- In the air

// Calls `one` for so many places, evenly spread and never in a row.
static void strew(const QRectF& room, int count, const std::function<void(QPointF, int)>& one)
{
    // Takes the fractional part of multiples of two fixed numbers as shares of the width and
    // height: i = 1 lands at .618 and .855, i = 2 at .236 and .610. The index is handed on so that
    // the caller can vary size or strength with it.
    for (int i = 0; i < count; ++i)
        one(room.topLeft()
                + QPointF(std::fmod(i * .618034, 1) * room.width(), std::fmod(i * .754878 + .1, 1) * room.height()),
            i);
}

static void stars(QPainter& painter, const QRectF& sky)
{
    strew(sky, 40, [&](QPointF at, int i) {
        const double size = i % 3 ? 6 : 10;
        paint::box(painter, paint::square(at, size), size / 2, faint(palette().lamp, .8));
    });
}

// Painted here: the pictures of light are far too small for a sky, and slow to enlarge.
static QBrush light(QPointF middle, double radius, double strength)
{
    QRadialGradient gradient(middle, radius);
    // Strength falls with the square of what is left of the way to the rim: a quarter of it
    // remains at half the radius and nothing at the rim, so the glow ends without a visible edge.
    for (const double share : { 0., .25, .5, .75, 1. })
        gradient.setColorAt(share, faint(palette().lamp, strength * (1 - share) * (1 - share)));
    return gradient;
}

static void shine(QPainter& painter, QPointF middle, double radius, double strength)
{
    paint::box(painter, paint::square(middle, 2 * radius), radius, light(middle, radius, strength));
}

static void rays(QPainter& painter, QPointF middle, double radius, double strength)
{
    constexpr int count = 14;
    QPainterPath all;
    for (int ray = 0; ray < count; ++ray) {
        // A ray fills half of its share of the circle, 12.9 of 25.7 degrees. Starting a quarter of
        // a share early centres the first ray on zero degrees, from -6.4 to 6.4.
        const double from = (ray - .25) * 360 / count;
        all.moveTo(middle);
        all.arcTo(paint::square(middle, 2 * radius), from, 180. / count);
        all.closeSubpath();
    }
    painter.fillPath(all, light(middle, radius, strength));
}

static void disc(QPainter& painter, QPointF middle, double side, const QColor& colour) // a moon or a sun
{
    // The glow reaches 1.2 sides from the middle while the disc ends at half a side, so the disc
    // must come second or the light would wash over it.
    shine(painter, middle, side * 1.2, 1);
    paint::box(painter, paint::square(middle, side), side / 2, colour);
}

static void fullMoon(QPainter& painter, const QRectF& sky)
{
    stars(painter, sky);
    const QPointF middle(sky.center().x(), 240);
    disc(painter, middle, 428, 0xFFF0B0);
    // Distance from the middle plus half the size has to stay below the disc's radius of 214, or a
    // spot would stick out of the moon. The third one gets close: 188 + 22 = 210.
    for (const auto& [x, y, size] : { std::tuple(-138., -74., 60.), { 153., 33., 74. }, { 98., -160., 44. } })
        paint::box(painter, paint::square(middle + QPointF(x, y), size), size / 2, QColor(0xF4D98A));
    for (const auto& [x, y, size] : { std::tuple(-365., -10., 130.), { -228., -158., 84. }, { 315., 10., 110. } })
        paint::icon(painter, paint::square(middle + QPointF(x, y), size), "1f987");
}

static void snowfall(QPainter& painter, const QRectF& sky)
{
    stars(painter, sky);
    shine(painter, { sky.center().x(), 300 }, 500, .7);
    // The top is found from the size, so that big and small trees stand on one line at 640.
    for (const auto& [x, size] : { std::pair(-470., 330.), { -330., 210. }, { 330., 230. }, { 480., 350. } })
        paint::icon(painter, { sky.center().x() + x - size / 2, 640 - size, size, size }, "1f384");
    strew(sky, 90, [&](QPointF at, int i) {
        // Sizes run from 7 to 20 and strengths from .5 to .9. Their cycles of 14 and 5 flakes
        // differ, so the same pair comes back only after 70 flakes.
        const double size = 7 + i * 5 % 14;
        paint::box(painter, paint::square(at, size), size / 2, faint(Qt::white, .5 + i % 5 * .1));
    });
}

static void hearts(QPainter& painter, const QRectF& sky)
{
    rays(painter, { sky.center().x(), 280 }, 900, .7);
    shine(painter, { sky.center().x(), 280 }, 440, 1);
    for (const auto& [x, y, size] : { std::tuple(-400., 190., 260.), { 410., 260., 240. }, { 260., 70., 170. } })
        paint::icon(painter, paint::square({ sky.center().x() + x, y }, size), "2601-fe0f", {}, .75);
    // Hearts keep to a band from 30 to 490 however high the sky is. Their sizes jump about between
    // 44 and 80: 44, 61, 78, 45 and so on.
    strew({ sky.x(), 30, sky.width(), 460 }, 11,
        [&](QPointF at, int i) { paint::icon(painter, paint::square(at, 44 + i * 17 % 50), "1f497", {}, .8); });
}

static void noon(QPainter& painter, const QRectF& sky)
{
    const double middle = sky.center().x();
    rays(painter, { middle, 250 }, 950, .9);
    disc(painter, { middle, 250 }, 400, 0xFFF4C0);
    for (const auto& [x, y, size] : { std::tuple(-390., 160., 250.), { 400., 240., 230. } })
        paint::icon(painter, paint::square({ middle + x, y }, size), "2601-fe0f");
    // Pictures 150 wide stand 90 apart, so neighbours overlap by 60 and leave no gap. Their tops
    // step through 480, 494 and 508 to break up the line.
    for (int i = 0; i * 90 < sky.width(); ++i) // the grain that still stands
        paint::icon(painter, { sky.x() + i * 90. - 20, 480 + i % 3 * 14., 150, 150 }, "1f33e");
}

static void fireworks(QPainter& painter, const QRectF& sky)
{
    stars(painter, sky);
    const double middle = sky.center().x();
    for (const auto& [x, y, size, colour] : { std::tuple(-330., 210., 150., QColor(0xFFD45C)),
             { 0., 230., 290., QColor(0xFFB04A) }, { 340., 180., 170., QColor(0x8AE0F8) },
             { -200., 40., 110., QColor(0xFF9AC0) }, { 190., 20., 120., QColor(0x9AF0B0) } }) {
        const QPointF at(middle + x, y);
        shine(painter, at, size, .6);
        // Eighteen rays, 20 degrees apart, take turns between full length and .72 of it. For a
        // size of 290 a long ray is drawn from 87 to 238, with its spark at 290.
        for (int ray = 0; ray < 18; ++ray) {
            const QPointF way(std::cos(ray * M_PI / 9), std::sin(ray * M_PI / 9));
            const double end = size * (ray % 2 ? 1 : .72);
            painter.setPen(QPen(colour, 7, Qt::SolidLine, Qt::RoundCap));
            painter.drawLine(at + way * size * .3, at + way * end * .82);
            paint::box(painter, paint::square(at + way * end, 13), 6.5, colour.lighter(130));
        }
    }
}

// ---- Roofs

static QPainterPath hatSlope(const QRectF& roof)
{
    // The offsets are fixed, so a roof of another height changes its pitch, while the ridge still
    // begins 206 from the left.
    QPainterPath slope(roof.bottomLeft());
    slope.quadTo(roof.topLeft() + QPointF(160, 240), roof.topLeft() + QPointF(206, 0));
    return slope;
}

static QPainterPath straightSlope(const QRectF& roof)
{
    QPainterPath slope(roof.bottomLeft() - QPointF(0, 40));
    slope.lineTo(roof.topLeft() + QPointF(250, 0));
    return slope;
}

static QPainterPath roundSlope(const QRectF& roof)
{
    QPainterPath slope(roof.bottomLeft() + QPointF(24, 0));
    // The second control point is level with the end, so the curve arrives flat and meets the
    // ridge without a corner.
    slope.cubicTo(roof.topLeft() + QPointF(60, 190), roof.topLeft() + QPointF(80, 0), roof.topLeft() + QPointF(230, 0));
    return slope;
}

static QPainterPath brokenSlope(const QRectF& roof)
{
    QPainterPath slope(roof.bottomLeft() + QPointF(10, 0));
    // The knee lies 120 in and 130 below the ridge. From there the upper part rises 130 over a
    // width of 180.
    slope.lineTo(roof.topLeft() + QPointF(120, 130));
    slope.lineTo(roof.topLeft() + QPointF(300, 0));
    return slope;
}

static QPainterPath windSlope(const QRectF& roof) // its eaves turn up
{
    QPainterPath slope(roof.bottomLeft() - QPointF(0, 110));
    slope.cubicTo(
        roof.topLeft() + QPointF(130, 240), roof.topLeft() + QPointF(190, 120), roof.topLeft() + QPointF(220, 0));
    return slope;
}

static void scales(QPainter& painter, const QRectF& roof, const UiRamp& colour)
{
    constexpr double wide = 70, step = 42;
    // Goes from the bottom row up, because a scale is 66 high at a step of 42: its round foot must
    // lie over the top 24 of the row below. The other way round, the feet would be hidden.
    for (int row = int(roof.height() / step); row >= 0; --row)
        for (double x = roof.x() - (row % 2 ? wide / 2 : 0); x < roof.right(); x += wide) {
            const QRectF scale(x, roof.y() + row * step - 24, wide, 66), face = scale.adjusted(3, 0, -3, -6);
            // One scale in four of a row is pale. Adding the row shifts the count, so the pale
            // ones run slantwise over the roof and don't form columns.
            const bool isPale = int(x / wide + row) % 4 == 0;
            paint::box(painter, scale, 30, colour.lip);
            paint::box(painter, face, 27,
                paint::down(
                    face, { { 0, mix(colour.lip, colour.base, .4) }, { 1, isPale ? colour.light : colour.base } }));
        }
}

static void shingles(QPainter& painter, const QRectF& roof, const UiRamp& colour)
{
    painter.fillRect(roof, paint::down(roof, { { 0, colour.light }, { 1, colour.base } }));
    // The joints are 100 apart and odd rows shift by 50, as in brickwork. The last row may reach
    // below the roof, as may the scales; paintRoof clips the covers to the outline.
    for (int row = 0; row * 40 < roof.height(); ++row) {
        painter.fillRect(QRectF(roof.x(), roof.y() + row * 40, roof.width(), 5), faint(colour.lip, .8));
        for (double x = roof.x() + (row % 2 ? 50 : 0); x < roof.right(); x += 100)
            painter.fillRect(QRectF(x, roof.y() + row * 40, 5, 40), faint(colour.lip, .6));
    }
}

static void snowOnRoof(QPainter& painter, const QRectF& roof, const UiRamp& colour)
{
    shingles(painter, roof, colour);
    QPainterPath snow(roof.topLeft() - QPointF(0, 20));
    snow.lineTo(roof.topRight() - QPointF(0, 20));
    const double foot = roof.bottom() - 70;
    snow.lineTo(roof.right(), foot);
    double x = roof.right();
    for (int i = 0; x > roof.left(); ++i) { // the snow hangs down in tongues
        // Remainders give uneven tongues that stay the same at each repaint: widths begin with 70,
        // 107, 84 and depths with 16, 29, 42. The width is at least 70, so the loop ends; the last
        // tongue may pass the left edge, where the clip cuts it.
        const double wide = 70 + i * 37 % 60, deep = 16 + i * 53 % 40;
        snow.cubicTo({ x - wide * .2, foot + deep }, { x - wide * .8, foot + deep }, { x - wide, foot });
        x -= wide;
    }
    // The shadow is the same shape 10 lower. Painted first, it shows only below the tongues.
    painter.fillPath(snow.translated(0, 10), faint(colour.edge, .35));
    painter.fillPath(snow, paint::down(roof, { { 0, Qt::white }, { 1, 0xC8DCF6 } }));
}

static void roofBoards(QPainter& painter, const QRectF& roof, const UiRamp& colour)
{
    painter.fillRect(roof, paint::down(roof, { { 0, colour.light }, { .35, colour.base }, { 1, colour.lip } }));
    for (double x = roof.x() + 22; x < roof.right(); x += 57)
        painter.fillRect(QRectF(x, roof.y(), 6, roof.height()), faint(colour.edge, .45));
}

// ---- Walls. A storey fits on the next one.

static void clapboards(QPainter& painter, const QRectF& storey, const UiRamp& colour)
{
    constexpr int boards = 6;
    painter.fillRect(storey, colour.edge);
    const double high = storey.height() / boards;
    for (int i = 0; i < boards; ++i) {
        // The board is 4 shorter than its share, so the dark ground shows as a joint. The lowest
        // board leaves one too, which keeps the rhythm going where the next storey begins.
        const QRectF board(storey.x(), storey.y() + i * high, storey.width(), high - 4);
        painter.fillRect(board, paint::down(board, { { 0, colour.base }, { 1, colour.lip } }));
    }
}

static void logs(QPainter& painter, const QRectF& storey, const UiRamp& colour)
{
    constexpr int count = 5;
    painter.fillRect(storey, colour.edge);
    const double high = storey.height() / count;
    for (int i = 0; i < count; ++i) {
        const QRectF log(storey.x(), storey.y() + i * high, storey.width(), high - 4);
        painter.fillRect(log,
            paint::down(log, { { 0, colour.lip }, { .25, colour.light }, { .5, colour.base }, { 1, colour.lip } }));
        // Knots move along by 173 from log to log and wrap at 1040, so that they don't stand in
        // columns: the third one is at 622 on the first log and at 795 on the second.
        for (int knot = 0; knot < 4; ++knot)
            paint::box(
                painter, { log.x() + (knot * 311 + i * 173) % 1040, log.y() + 26, 46, 12 }, 6, faint(colour.edge, .25));
    }
}

static void plaster(QPainter& painter, const QRectF& storey, const UiRamp& colour) // some bricks show through
{
    painter.fillRect(storey, colour.base);
    for (int i = 0; i < 14; ++i) {
        // Steps through nine heights out of order, from 12 to 316, while the place across wraps at
        // 1040. This spreads the patches without chance.
        const QPointF at(storey.x() + i * 397 % 1040, storey.y() + 12 + i * 5 % 9 * 38);
        // A patch is two bricks side by side with a third below them. The test thins it out: when
        // i is a multiple of 4, only the lower brick stays; when i leaves 2, only the upper two
        // do; for odd i all three are drawn.
        for (const auto& [x, y] : { std::pair(0., 0.), { 60., 0. }, { 30., 30. } })
            if ((i + int(x)) % 4)
                paint::box(painter, { at.x() + x, at.y() + y, 54, 24 }, 6, faint(colour.lip, .55));
    }
    painter.fillRect(QRectF(storey.x(), storey.bottom() - 12, storey.width(), 12), colour.light);
    painter.fillRect(QRectF(storey.x(), storey.bottom() - 3, storey.width(), 3), faint(colour.edge, .35));
}

static void barnBoards(QPainter& painter, const QRectF& storey, const UiRamp& colour)
{
    painter.fillRect(storey, colour.base);
    // Eighteen boards of 60 make 1080, whatever width the storey has. The other walls also hold
    // places made for about this width, so a wider storey needs new numbers in them.
    for (int i = 0; i < 18; ++i) {
        const QRectF board(storey.x() + i * 60, storey.y(), 60, storey.height());
        if (i % 3 == 0)
            painter.fillRect(board, faint(colour.light, .35));
        painter.fillRect(QRectF(board.x(), board.y(), 5, board.height()), faint(colour.edge, .55));
    }
    const QRectF beam(storey.x(), storey.bottom() - 16, storey.width(), 16);
    painter.fillRect(beam, colour.edge);
    painter.fillRect(beam.adjusted(0, 3, 0, -4), 0xF4EAE0);
}

static void lacquer(QPainter& painter, const QRectF& storey, const UiRamp& colour)
{
    painter.fillRect(storey, colour.base);
    for (int i = 0; i < 2; ++i)
        for (int row = 0; row < 4; ++row)
            for (int column = 0; column < 6; ++column) { // lucky knots
                // Two blocks of six columns, 580 apart, leave the middle of the wall bare: the
                // first ends at 474 and the second begins at 590.
                const QRectF knot(storey.x() + i * 580 + 10 + column * 80, storey.y() + row * 85 + 12, 64, 60);
                painter.setPen(QPen(faint(colour.light, .35), 5));
                painter.setBrush(Qt::NoBrush);
                painter.drawRoundedRect(knot, 14, 14);
                painter.drawRoundedRect(knot.adjusted(18, 18, -18, -18), 6, 6);
            }
    // Painted after the knots, whose outer columns run under the pillars. The last pillar ends at
    // 1052 + 28 = 1080.
    for (const double x : { 0., 468., 584., 1052. }) { // pillars
        const QRectF pillar(storey.x() + x, storey.y(), 28, storey.height());
        painter.fillRect(pillar, colour.edge);
        painter.fillRect(pillar.adjusted(4, 0, -4, 0), colour.light);
    }
    const QRectF beam(storey.x(), storey.bottom() - 18, storey.width(), 18);
    painter.fillRect(beam, colour.edge);
    painter.fillRect(beam.adjusted(0, 3, 0, -4), palette().honey.base);
}

// ---- Windows

static QPainterPath rounded(const QRectF& rect, double radius)
{
    QPainterPath path;
    path.addRoundedRect(rect, radius, radius);
    return path;
}

static QPainterPath arch(const QRectF& rect)
{
    // The curve leaves the straight sides upright and reaches the top level, so there is no corner
    // at either place. The arch takes up the upper 130, so the rect has to be higher than that.
    const double middle = rect.center().x(), spring = rect.y() + 130, side = rect.width() / 2 * .44;
    QPainterPath path(rect.bottomLeft());
    path.lineTo(rect.left(), spring);
    path.cubicTo({ rect.left(), rect.y() + 34 }, { rect.left() + side, rect.y() }, { middle, rect.y() });
    path.cubicTo({ rect.right() - side, rect.y() }, { rect.right(), rect.y() + 34 }, { rect.right(), spring });
    path.lineTo(rect.bottomRight());
    path.closeSubpath();
    return path;
}

static QPainterPath squareWindow(const QRectF& rect) { return rounded(rect, 22); }
static QPainterPath moonWindow(const QRectF& rect) { return rounded(rect, rect.height() * .4); }

static QPainterPath cutWindow(const QRectF& rect)
{
    // The cut stays 70 however far the rect is inset, so between two insets the band is about 1.4
    // times as wide along the slanted corners as along the sides.
    constexpr double cut = 70;
    QPainterPath path(rect.bottomLeft());
    for (const QPointF corner : { rect.topLeft() + QPointF(0, cut), rect.topLeft() + QPointF(cut, 0),
             rect.topRight() - QPointF(cut, 0), rect.topRight() + QPointF(0, cut), rect.bottomRight() })
        path.lineTo(corner);
    path.closeSubpath();
    return path;
}

// Lets paintWindow call the sill of any house without asking whether there is one.
static void bareSill(QPainter&, const QRectF&) {}

static void snowySill(QPainter& painter, const QRectF& sill)
{
    // The heaps differ in height but share one foot, 14 below the top of the sill. They overlap,
    // the first ending at 174 and the second starting at 124, so the snow looks like one drift.
    for (const auto& [x, wide, high] : { std::tuple(0., 170., 26.), { 120., 150., 18. }, { 230., 190., 30. } })
        paint::box(painter, { sill.x() + x + 4, sill.y() + 14 - high, wide, high }, high / 2, Qt::white);
}

static void flowers(QPainter& painter, const QRectF& sill, const QString& flower, int count, double size)
{
    // Flowers stand in the middle of equal shares of the sill. On a sill of 400 with ten of them,
    // the places are 20, 60, 100 and so on, and the test keeps just 20, 60, 340 and 380. A sill of
    // 260 or less gets none.
    for (int i = 0; i < count; ++i)
        if (const double x = (i + .5) * sill.width() / count;
            std::abs(x - sill.width() / 2) > 130) // none behind a button
            paint::icon(painter, paint::square({ sill.x() + x, sill.y() - 4 + i % 2 * 14 }, size), flower);
}

static void rosySill(QPainter& painter, const QRectF& sill) { flowers(painter, sill, "1f339", 10, 76); }
static void sunnySill(QPainter& painter, const QRectF& sill) { flowers(painter, sill, "1f33b", 8, 78); }

// ---- The five houses

static const Look& houseOf(int board)
{
    using L = MergeLevelType;
    static const auto& c = palette();
    // Built at the first call and not changed afterwards, so the references that houseOf hands out
    // stay valid.
    static const QMap<L, Look> looks {
        { L::halloween,
            { .sky { 0x2A1466, 0x7A35A8, 0xE0648A, 0xFF9A5E },
                .ribbon = c.honey,
                .roof { 0x7450C0, 0x5C3BA4, 0x26124E, 0x1E0A40 },
                .wall { 0x8A62CC, 0x7650B8, 0x5F3CA0, 0x1E0A40 },
                .frame { 0xD9A0E8, 0xC98AE0, 0x8E4DB8, 0x2A0F52 },
                .glass = 0x3C3A8E,
                .fence { 0x5A3A9C, 0x43277E, 0x2A1058, 0x120530 },
                .ground = 0x2A1058,
                .air = fullMoon,
                .slope = hatSlope,
                .cover = scales,
                .build = clapboards,
                .window = arch,
                .sill = bareSill,
                .lantern = "1f383",
                .onFence = "1f47b",
                .onRoof { "1f56f-fe0f", "1f383" },
                .guests { "1f47b", "1f408-200d-2b1b", "1f577-fe0f", "1f987" } } },
        { L::christmas,
            { .sky { 0x101C5C, 0x3450B0, 0x9AA8EC, 0xFFD4CC },
                .ribbon = c.coral,
                .roof { 0xC0604C, 0xA0443A, 0x7A2C2A, 0x4A1820 },
                .wall { 0xD89A66, 0xBC7848, 0x94562E, 0x5A2E18 },
                .frame { 0xFF9C83, 0xE25048, 0xB02E34, 0x5A1420 },
                .glass = 0x34509A,
                .fence { 0xFFFFFF, 0xE4EEFC, 0xA8C0E4, 0x5A78B0 },
                .ground = 0x9AB8E4,
                .air = snowfall,
                .slope = straightSlope,
                .cover = snowOnRoof,
                .build = logs,
                .window = squareWindow,
                .sill = snowySill,
                .lantern = "1f31f",
                .onFence = "26c4",
                .onRoof { "1f384", "26c4" },
                .guests { "1f427", "1f989", "1f43f-fe0f", "1f407" } } },
        { L::lover,
            { .sky { 0x6A3AA8, 0xC86AB4, 0xFFA8A8, 0xFFE8CC },
                .ribbon = c.berry,
                .roof { 0xF08AA6, 0xD8587E, 0xA83A60, 0x6A1E42 },
                .wall { 0xFFF4EC, 0xFCD8CC, 0xE8A898, 0x8A4A5A },
                .frame { 0xFFFFFF, 0xFFE6EC, 0xE89AB4, 0x8E2F58 },
                .glass = 0x7A5AB4,
                .fence { 0xFFFFFF, 0xFFF0EA, 0xE4B4B8, 0x9A4A68 },
                .ground = 0x6AA870,
                .air = hearts,
                .slope = roundSlope,
                .cover = scales,
                .build = plaster,
                .window = arch,
                .sill = rosySill,
                .lantern = "1f496",
                .onFence = "1f339",
                .onRoof { "1f490", "1f48c" },
                .guests { "1f426", "1f408", "1f98b", "1f407" } } },
        { L::thanksgiving,
            { .sky { 0x3A94DC, 0x8ACCEC, 0xFFEBB8, 0xFFE090 },
                .ribbon = c.honey,
                .roof { 0x9A5E54, 0x7E4844, 0x5A2E2E, 0x3A1818 },
                .wall { 0xDC6A50, 0xC24A36, 0x983428, 0x5A1E18 },
                .frame { 0xFFFFFF, 0xF4EAE0, 0xD0B8A0, 0x6A2A1E },
                .glass = 0x5A4A6E,
                .fence { 0xE8B478, 0xC98A4E, 0x9A6030, 0x5A3216 },
                .ground = 0xC08A34,
                .air = noon,
                .slope = brokenSlope,
                .cover = roofBoards,
                .build = barnBoards,
                .window = cutWindow,
                .sill = sunnySill,
                .lantern = "1f33b",
                .onFence = "1f33d",
                .onRoof { "1f413", "1f983" },
                .guests { "1f411", "1f404", "1f416", "1f413" } } },
        { L::newYear,
            { .sky { 0x1E0A3C, 0x6A1450, 0xD8404C, 0xFFB468 },
                .ribbon = c.coral,
                .roof { 0xFFE27A, 0xF4B03A, 0xB8641E, 0x6A2A14 },
                .wall { 0xF0645A, 0xD0362E, 0xA8242A, 0x5A0E1E },
                .frame { 0x9AF0CC, 0x3EB48E, 0x1E7A64, 0x0A3E3A },
                .glass = 0x6A1E5A,
                .fence { 0xFFE27A, 0xD8362E, 0x8A1E2A, 0x4A0A1E },
                .ground = 0x7A1E30,
                .air = fireworks,
                .slope = windSlope,
                .cover = scales,
                .build = lacquer,
                .window = moonWindow,
                .sill = bareSill,
                .lantern = "1f3ee",
                .onFence = "1f38b",
                .onRoof { "1f3ee", "1f3ee" },
                .guests { "1f407", "1f408", "1f99c", "1f43c" } } },
    };
    // A board without a house of its own gets the first entry. QMap sorts by key, so that is the
    // one with the lowest enum value, not the one written first above.
    const auto look = looks.find(L(board));
    return look == looks.end() ? *looks.begin() : *look;
}

// The colour in which paintSky ends at the foot, for whatever has to join the sky there.
QColor FestivalHouse::horizon() const { return houseOf(board()).sky.back(); }
UiRamp FestivalHouse::ribbon() const { return houseOf(board()).ribbon; }
QString FestivalHouse::lantern() const { return houseOf(board()).lantern; }
QStringList FestivalHouse::onRoof() const { return houseOf(board()).onRoof; }
QStringList FestivalHouse::guests() const { return houseOf(board()).guests; }

// ---- The pieces of a house

static void paintSky(QPainter& painter, const QRectF& rect, const Look& look)
{
    const auto& [top, middle, low, foot] = look.sky;
    painter.fillRect(rect, paint::down(rect, { { 0, top }, { .4, middle }, { .75, low }, { 1, foot } }));
    // Keeps what is strewn by the sky's height out of the lowest 220. Things at fixed heights are
    // not held back by this.
    look.air(painter, rect.adjusted(0, 0, 0, -220));
}

static void paintRoof(QPainter& painter, const QRectF& rect, const Look& look)
{
    constexpr double beam = 44; // below the eaves
    const QRectF roof = rect.adjusted(0, 0, 0, -beam);
    const QPainterPath left = look.slope(roof);
    QPainterPath whole = left;
    // Mirrors the left side about the middle: with the middle at 540, x = 206 becomes 874. It is
    // reversed to run from the ridge down, so joining the two draws the ridge and closing the path
    // draws the eaves. A slope must therefore run from the eaves up and end left of the middle, or
    // the outline would cross itself.
    whole.connectPath(QTransform(-1, 0, 0, 1, 2 * rect.center().x(), 0).map(left).toReversed());
    whole.closeSubpath();

    // Starts 60 above the eaves' lowest line, behind the roof, so that no sky shows under a slope
    // that begins a little higher, such as the straight one with its 40.
    const QRectF lintel(rect.x() + 30, roof.bottom() - 60, rect.width() - 60, beam + 60);
    painter.fillRect(lintel, paint::down(lintel, { { 0, look.wall.edge }, { 1, look.wall.lip } }));
    painter.fillRect(QRectF(lintel.x(), lintel.bottom() - 6, lintel.width(), 6), look.wall.edge);
    // The clip is for the cover alone. Were it still set below, the inner half of the outline
    // would be left and the outer half lost.
    painter.save();
    painter.setClipPath(whole);
    look.cover(painter, roof, look.roof);
    painter.restore();
    painter.strokePath(whole, QPen(look.roof.edge, 10, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

// The window's shape, smaller by `inset` on each side.
static QPainterPath inside(const Look& look, const QRectF& rect, double inset)
{
    // A negative inset makes the shape larger, which paintWindow uses for the dark rim around the
    // frame.
    return look.window(rect.adjusted(inset, inset, -inset, -inset));
}

static void paintGlass(QPainter& painter, const QRectF& rect, const Look& look, FestivalHouse::Light light)
{
    const bool isDark = light == FestivalHouse::Dark;
    const QBrush glow = paint::down(rect, { { 0, 0xFFF3A8 }, { 1, 0xFF9A2E } });
    // Ends at 27, in the middle of the dark inner ring from 23 to 30 that is painted later, so the
    // edge of the glass stays covered.
    painter.fillPath(inside(look, rect, 27),
        isDark ? paint::down(rect, { { 0, look.glass }, { 1, look.glass.darker(150) } }) : glow);
    // An open window keeps its glow but has no bars across it.
    if (light == FestivalHouse::Open)
        return;
    const QColor bars = isDark ? faint(mix(look.glass, Qt::white, .6), .3) : QColor(170, 80, 10, 72);
    painter.fillRect(QRectF(rect.center().x() - 6, rect.y() + 30, 12, rect.height() - 60), bars);
    painter.fillRect(QRectF(rect.x() + 30, rect.y() + 124, rect.width() - 60, 12), bars);
}

static void paintWindow(
    QPainter& painter, const QRectF& rect, const Look& look, const UiRamp& frame, FestivalHouse::Light light)
{
    painter.fillPath(inside(look, rect, -8), faint(look.wall.edge, .4));
    // Fills the whole shape, of which the outermost 5 stay visible as the frame's outline, since
    // the ring below starts at 5.
    painter.fillPath(inside(look, rect, 0), frame.edge);
    paintGlass(painter, rect, look, light);
    // Paints the band between two insets. A QPainterPath fills by the odd-even rule unless told
    // otherwise, so the area inside both shapes stays empty; with the winding rule the band would
    // become a full patch and hide the glass.
    const auto ring = [&](double from, double to, const QBrush& fill) {
        QPainterPath path = inside(look, rect, from);
        path.addPath(inside(look, rect, to));
        painter.fillPath(path, fill);
    };
    ring(5, 24, paint::down(rect, { { 0, frame.light }, { 1, frame.lip } }));
    // Overlaps the ring before it by 1, so no seam shows between them.
    ring(23, 30, frame.edge);
    // Comes after the frame, whose foot it covers, and reaches 8 past the window at both sides and
    // 4 below it.
    const QRectF sill(rect.x() - 8, rect.bottom() - 40, rect.width() + 16, 44);
    paint::slab(painter, sill, 12, frame.edge, frame.light, frame.lip, 4, 11);
    look.sill(painter, sill);
}

static void paintWing(QPainter& painter, const QRectF& rect, const Look& look, const UiRamp& frame)
{
    QPainterPath half;
    // The left half of the opening, ending 38 above the bottom. The sill begins 40 above it, so
    // the wing comes down to the sill and not over it.
    half.addRect(QRectF(rect.topLeft(), QSizeF(rect.width() / 2, rect.height() - 38)));
    const QPainterPath wing = inside(look, rect, 24).intersected(half);
    painter.fillPath(wing, paint::down(rect, { { 0, 0xFFF9D8 }, { 1, 0xFFC870 } }));
    // Both strokes follow the same line, so 4 of this dark one shows on either side of the next.
    painter.strokePath(wing, QPen(frame.edge, 20, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.strokePath(wing, QPen(frame.base, 12, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

static void paintGarden(QPainter& painter, const QRectF& rect, const Look& look)
{
    constexpr double step = 80, post = 34;
    const auto& fence = look.fence;
    painter.fillRect(rect.adjusted(0, 40, 0, 0),
        paint::down(rect, { { 0, faint(look.ground, 0) }, { .3, faint(look.ground, .92) }, { 1, look.ground } }));
    // A step of the fence falls on the middle: for a width of 1080, 540 leaves 60 after whole
    // steps of 80, so the first pale's step is at -20 and later ones hit 60, 140 and so on to 540.
    // Starting a step early keeps the left edge from being bare.
    const int first
        = int(std::fmod(rect.width() / 2, step)) - int(step); // the middle of the fence is the same at any width
    for (double x = first; x < rect.width(); x += step) {
        // As high as the rect but 20 lower, so the rounded foot, with its radius of 17, lies below
        // the rect and the pale seems to stand in the ground.
        const QRectF pale(rect.x() + x + 20, rect.y() + 20, post, rect.height());
        paint::box(painter, pale, post / 2, fence.edge);
        paint::box(painter, pale.adjusted(4, 3, -4, 0), post / 2 - 4,
            paint::down(pale, { { 0, fence.light }, { .2, fence.base }, { 1, fence.lip } }));
    }
    // Painted over the pales, to run in front of them. The pictures follow last and are placed
    // from the middle, as the pales are.
    const QRectF rail(rect.x(), rect.y() + 66, rect.width(), 32);
    painter.fillRect(rail, fence.edge);
    painter.fillRect(rail.adjusted(0, 4, 0, -9), fence.light);
    for (const double x : { -480., -230., 230., 480. })
        paint::icon(painter, paint::square({ rect.center().x() + x, rect.y() + 46 }, 92), look.onFence);
}

// Room for what a piece draws past its rect. A window has its rim of 8 and its sill, on which
// flowers spread further; a roof has half of its outline, 5, and needs nothing below, as its eaves
// end 44 above the bottom. Larger decorations need larger margins here.
QMarginsF FestivalHouse::spill() const
{
    return piece() == Window ? QMarginsF(40, 12, 40, 44) : piece() == Roof ? QMarginsF(8, 8, 8, 0) : QMarginsF();
}

void FestivalHouse::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& look = houseOf(board());
    // Passed to the window and the wing alone, so luxury leaves the roof, the walls and the garden
    // as they are.
    const UiRamp& frame = luxury() ? palette().honey : look.frame;
    // Fills should get no outline. The painters that do draw lines, such as the fireworks and the
    // lucky knots, set a pen of their own.
    painter.setPen(Qt::NoPen);
    switch (piece()) {
    case Sky:
        return paintSky(painter, rect, look);
    case Roof:
        return paintRoof(painter, rect, look);
    case Storey:
        return look.build(painter, rect, look.wall);
    case Window:
        return paintWindow(painter, rect, look, frame, light());
    case Wing:
        return paintWing(painter, rect, look, frame);
    case Garden:
        return paintGarden(painter, rect, look);
    }
}
