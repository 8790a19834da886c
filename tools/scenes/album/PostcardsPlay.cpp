// Games Day on the meadow, and what was broken on it.
#include "tools/scenes/album/Postcards.h"
#include "tools/scenes/drawing/Townsfolk.h"
#include <functional>

// Paints a square of 100 by 100 into four corners, as it is seen from aside.
static void flatOn(Scene& s, const QPolygonF& corners, const std::function<void()>& paint)
{
    QTransform place;
    // The corners must be four, in the order of the square: top left, top right, bottom right,
    // bottom left, as the face is seen. Another order would mirror or twist what is painted.
    QTransform::quadToQuad(QPolygonF({ { 0, 0 }, { 100, 0 }, { 100, 100 }, { 0, 100 } }), corners, place);
    s.painter.save();
    // `true` adds the perspective to the transform the painter already has, instead of replacing
    // it.
    s.painter.setTransform(place, true);
    paint();
    s.painter.restore();
}

static void die(Scene& s, double x, double y, double size) // a corner in front, at x and y; sixes all around
{
    s.shadow(x, y + size * .98, size * 2.2, size * .6, .5);
    // Three edges leave the front corner, and every other corner is a sum of them. For a size of
    // 360 `left` is (-313, -144), `right` its mirror image and `down` (0, 360).
    const QPointF front(x, y), left(-size * .87, -size * .5 + size * .1), right(size * .87, left.y()), down(0, size);
    const auto whole = polygon(
        { front + left, front + left + right, front + right, front + right + down, front + down, front + left + down });
    // The outline of the whole die comes first, because the faces have round corners: without it
    // the background would show where they meet.
    s.fill(whole, { 0xE4DAF0 });
    s.line(whole, size * .03, 0xE4DAF0);
    const auto face = [&](const QPolygonF& corners, Colour colour) {
        flatOn(s, corners, [&] {
            // A little larger than the square of 100, so that neighbouring faces overlap at their
            // edges.
            s.fill(rounded({ -1, -1, 102, 102 }, 14), { lighter(colour, 104), colour });
            for (const double column : { 28., 72. })
                for (const double row : { 22., 50., 78. })
                    s.ball(column, row, 9.5, 0x4A3470);
        });
    };
    // The top is the lightest face and the right one the darkest, as if the light came from the
    // upper left. Each list starts at that face's own top left corner, so `front` is third, second
    // and first in turn.
    face({ front + left, front + left + right, front + right, front }, 0xFFFFFF);
    face({ front + left, front, front + down, front + left + down }, 0xF0E8F8);
    face({ front, front + right, front + right + down, front + down }, 0xD0C0E4);
}

static void dice(Scene& s)
{
    s.fill(s.all, { 0x58C0F0, 0xD8F4E8 });
    s.land({ 560, 500, 540, 480 }, 1200, { 0xB0E070, 0x60B050 });
    s.thing(max, 760, 760, 620, hidden);
    flatOn(s, { { -160, 700 }, { 1240, 700 }, { 1600, 1260 }, { -520, 1260 } }, [&] {
        // `cell % 10` is the column and `cell / 10` the row. The row is added before the test for
        // odd and even; as a row has ten cells, all rows would otherwise start with the same
        // colour and make stripes. Cell 0 is red, cells 1 and 10 are light.
        for (int cell = 0; cell < 100; ++cell)
            s.fill(QRectF(cell % 10 * 10, cell / 10 * 10, 10, 10),
                (cell + cell / 10) % 2 ? QList<Colour> { 0xFFF6E8 } : QList<Colour> { 0xF0625A });
    });
    die(s, 380, 700, 360);
    die(s, 850, 900, 180);
}

static void kite(Scene& s)
{
    s.fill(s.all, { 0x2A80E0, 0x70C4F8, 0xD0F0F8 });
    s.thing("🌬️", 170, 560, 380, hidden);
    s.land({ 1010, 960, 1000, 940 }, 1200, { 0xA8E070, 0x50A848 });
    // The string starts behind the kite and ends behind Lily, so both are painted after it.
    QPainterPath string({ 700, 700 });
    string.quadTo({ 760, 920 }, { 350, 1000 });
    s.line(string, 8, 0xFFF8E0);
    s.thing("🪁", 640, 860, 840, { .turn = 6, .ground = 0 });
    s.thing(lily, 250, 1210, 430, hidden);
}

// `x` and `y` are the middle of the pin, `size` its height and `turn` degrees clockwise. The shape
// is 1 high around the origin, so it turns about its own middle.
static void pin(Scene& s, double x, double y, double size, double turn)
{
    s.painter.save();
    s.painter.translate(x, y);
    s.painter.rotate(turn);
    s.painter.scale(size, size);
    QPainterPath shape({ 0, -.5 });
    shape.cubicTo({ .17, -.5 }, { .12, -.28 }, { .08, -.18 });
    // The left half below repeats these points with the opposite sign and in reverse order; a
    // change on one side needs the same on the other.
    shape.cubicTo({ .1, 0 }, { .3, .15 }, { .1, .5 });
    shape.lineTo(-.1, .5);
    shape.cubicTo({ -.3, .15 }, { -.1, 0 }, { -.08, -.18 });
    shape.cubicTo({ -.12, -.28 }, { -.17, -.5 }, { 0, -.5 });
    s.round(shape, 0xF4EEF8);
    // The stripes are plain rectangles, wider than the neck, and the clip trims them to the pin.
    // It ends with the restore below; otherwise the next pin would be clipped to this one.
    s.painter.setClipPath(shape);
    s.fill(QRectF(-.3, -.19, .6, .05), { 0xE83A50 });
    s.fill(QRectF(-.3, -.1, .6, .04), { 0xE83A50 });
    s.painter.restore();
}

static void bowling(Scene& s) // all pins are down, and a vase, too
{
    s.fill(s.all, { 0x4A2A88, 0xA04AB0, 0xF08AA0 });
    s.rays(540, 560, 1200, 0xFFD0F0, .35, 16);
    s.fill(polygon({ { 380, 620 }, { 700, 620 }, { 1150, 1200 }, { -70, 1200 } }), { 0xE8A860, 0xFFD898 });
    // The lane's edges are at -1 and 1 in these terms, 160 from the middle at the top and 610 at
    // the bottom. Four lines thus divide it into five boards of equal width that run apart towards
    // the viewer.
    for (const double x : { -.6, -.2, .2, .6 })
        s.bar({ 540 + 160 * x, 624 }, { 540 + 610 * x, 1200 }, 5, 0xC88A48);
    for (const auto& [x, y, size, turn] : { std::tuple(150., 420., 330., -50.), { 360., 230., 300., -20. },
             { 880., 500., 340., 60. }, { 250., 740., 300., -100. }, { 900., 800., 300., 110. } })
        pin(s, x, y, size, turn);
    s.thing("🏺", 690, 430, 400, { .turn = 24, .ground = 0 });
    s.shadow(540, 1080, 520, 110, .5);
    s.ball(540, 830, 250, 0x3A7AE8);
    for (const QPointF hole : { QPointF(500, 690), { 590, 680 }, { 560, 760 } })
        s.ball(hole.x(), hole.y(), 30, 0x1A2A68);
}

static QPainterPath hole(Scene& s, QPointF middle) // a hole in glass
{
    QPolygonF edge;
    // Points alternate between 230 from the middle and a varying 330 to 420. The number must be
    // even, so that the alternation also holds where the last point meets the first. `360.` keeps
    // the fraction of the angle, 16.36 degrees a step.
    for (int i = 0; i < 22; ++i)
        edge << middle + QTransform().rotate(i * 360. / 22).map(QPointF(i % 2 ? 230 : s.chance(330, 420), 0));
    return polygon(edge);
}

static void baseball(Scene& s) // the ball went through a window that was half mended
{
    s.bricks(0xF8A070);
    s.window({ 170, 150, 740, 760 }, false, 44);
    // Kept for both the fill and the line: a second call would ask `chance` again, and the rim
    // might not follow the hole.
    const auto crack = hole(s, { 540, 520 });
    s.fill(crack, { 0x3A2A58, 0x5A3A70 });
    s.line(crack, 10, 0xF0FCFF);
    s.thing("⚾", 540, 810, 560, { .turn = 20, .ground = 0 });
    s.thing("🩹", 800, 400, 260, { .ground = 0 });
    s.cobbles(1070, 1200, 0xC8A0B8);
    s.thing("🪴", 190, 1150, 300);
}

static void mole(Scene& s, double x, double foot, double size)
{
    s.bush(x, foot + size * .1, size * 1.5, size * .42, 0x8A5A3C, int(x));
    s.painter.save();
    // The head is a full ball, cut off a little above `foot` so that it rises out of the heap. For
    // a size of 330 and a foot of 1090 the cut is at 1044, while the ball would go down to 1103.
    s.painter.setClipRect(QRectF(0, 0, 1080, foot - size * .14));
    s.ball(x, foot - size * .38, size * .42, 0x6A5A78);
    s.painter.restore();
    for (const int side : { -1, 1 }) {
        s.ball(x + side * size * .15, foot - size * .52, size * .045, 0x1A1028);
        // The paws lie across the cut and hide part of it, so they come after the restore.
        s.ball(x + side * size * .3, foot - size * .17, size * .1, 0xF8A8B0);
    }
    s.ball(x, foot - size * .4, size * .1, 0xFF8A9A);
}

static void golf(Scene& s) // a golf hole beside two that moles have dug
{
    s.fill(s.all, { 0x50B8E8, 0xE8F8C8 });
    s.thing("🌳", 190, 700, 420, away(.2, 0xC8ECD8));
    s.thing("🌳", 930, 680, 330, away(.3, 0xC8ECD8));
    s.land({ 640, 590, 680, 640 }, 1200, { 0xC0EC70, 0x58B048 });
    s.thing("⛳", 540, 960, 860, hidden);
    mole(s, 250, 1090, 330);
    mole(s, 840, 1130, 280);
}

static void curling(Scene& s) // Victoria has brought her broom to the curling
{
    s.fill(s.all, { 0x3A6AD0, 0x9AC8F8 });
    s.pines(500, 430, 0x6A9AE0);
    s.thing(victoria, 640, 560, 500, hidden);
    // The barrier covers Victoria from 470 down, so she stands behind it. The ice starts at 590,
    // 10 above the barrier's lower edge, and leaves no gap.
    s.fill(QRectF(0, 470, 1080, 130), { 0xFF6A6A, 0xD83A50 });
    s.fill(QRectF(0, 590, 1080, 610), { 0xFFFFFF, 0xB0DCF8 });
    double reach = 1;
    // From the largest ring to the smallest, at 1, .75, .5 and .25 of the full size; in the
    // opposite order the large ones would cover the small.
    for (const Colour colour : { 0x4A90E8u, 0xF4FCFFu, 0xF0525Au, 0xF4FCFFu }) {
        s.fill(oval({ 620, 890 }, 620 * reach, 230 * reach), { colour }, .85);
        reach -= .25;
    }
    s.thing("🧹", 900, 1010, 560);
    s.thing("🥌", 390, 1110, 720);
}

static void billiards(Scene& s) // Benjamin plays with a brush
{
    s.fill(s.all, { 0x7A3A5A, 0x3A1E40 });
    s.fill(polygon({ { 130, 300 }, { 950, 300 }, { 1260, 1200 }, { -180, 1200 } }), { 0x1E9A70, 0x28B880 });
    s.bar({ 540, -20 }, { 540, 60 }, 16, 0xE8B860);
    s.fill(polygon({ { 420, 50 }, { 660, 50 }, { 800, 210 }, { 280, 210 } }), { 0xFF8A4A, 0xD84A3A });
    // The cone of light starts just inside the lamp's lower edge and lies over the table, but
    // under the balls, which keep their full colours.
    s.fill(polygon({ { 290, 210 }, { 790, 210 }, { 1080, 1200 }, { 0, 1200 } }), { 0xFFF0A0 }, .18);
    s.glow(540, 230, 500, 0xFFF0A0, .8);
    // From the back row to the front one, with larger balls in front. Each gets its shadow first,
    // then the ball, then a white spot slightly up and to the left.
    for (const auto& [x, y, size, colour] : { std::tuple(330., 450., 90., 0xFFC83Au), { 540., 430., 90., 0xE8485Au },
             { 750., 450., 90., 0x4A8AF0u }, { 210., 640., 115., 0x9A5AE0u }, { 880., 640., 115., 0xFF8A3Au } }) {
        s.shadow(x + 10, y + size * .9, size * 2.2, size * .6, .5);
        s.ball(x, y, size, colour);
        s.ball(x - size * .1, y - size * .1, size * .42, 0xFFFFFF);
    }
    s.thing("🎱", 540, 1080, 560, { .ground = .5 });
    s.thing("🖌️", 860, 1170, 460, { .ground = 0 });
}

static void joystick(Scene& s) // the planet is saved, and the soup has gone cold
{
    s.fill(s.all, { 0x1A1248, 0x4A1E78 });
    s.fill(rounded({ 70, 50, 940, 620 }, 60), { 0x2A2A50, 0x1A1A38 });
    s.fill(rounded({ 120, 100, 840, 520 }, 40), { 0x0A1240, 0x1E2A80 });
    s.things({ { "👾", 270, 330, 190, hidden }, { "👾", 540, 330, 190, hidden }, { "👾", 810, 330, 190, hidden },
        { "🌍", 800, 590, 190, hidden } });
    // The glow of the screen lies over the monitor and the figures; the table is painted later and
    // stays unlit.
    s.glow(540, 700, 700, 0x4A8AFF, .4);
    s.boards({ 0, 860, 1080, 340 }, 2, 0xA85A78);
    s.thing("🕹️", 440, 1110, 800);
    s.thing("🥣", 870, 1150, 330);
    s.thing("❄️", 870, 900, 150, hidden);
}

static void fencer(Scene& s) // a fencer who has tea with the other one afterwards
{
    s.gold(640, 460);
    s.land({ 830, 780, 850, 800 }, 1200, { 0xF8CC50, 0xC89030 });
    s.lights({ -20, 120 }, { 1100, 60 }, 70, 9, { 0xFFF6D0, 0xFF9A5A });
    s.thing("🤺", 620, 1110, 960);
    s.thing("☕", 140, 430, 260, hidden);
    s.table(180, 950, 400, 0xFFF6E3);
    // After the table and with its foot 20 below the table's 950, so that the pot stands on the
    // top and not behind it.
    s.thing("🫖", 180, 970, 300);
}

QList<Postcard> playCards()
{
    return {
        { "Season1_Play_1", dice },
        { "Season1_Play_2", kite },
        { "Season1_Play_3", bowling },
        { "Season1_Play_4", baseball },
        { "Season1_Play_5", golf },
        { "Season1_Play_6", curling },
        { "Season1_Play_7", billiards },
        { "Season1_Play_8", joystick },
        { "Season1_Play_9", fencer },
    };
}
