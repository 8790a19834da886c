// The five expeditions: Old Quarry, Heart Lagoon, Songbird Orchard, Tinker's Cellar, Music Hall.
#include "tools/scenes/fair/FairPlaces.h"
#include <cmath>

// Builds the rock from bands, then sets the timber and the lamps in front of it. Like the other
// places here it fills s.all, which is wider than the 1080 pixels of the fair's pictures, hence
// the negative places.
static void oldQuarry(Scene& s) // the quarry by lamplight
{
    s.fill(s.all, { 0x5A3F4A, 0x8A6058 });
    const Colour layers[] { 0xA8745A, 0xCF9860, 0xEBBD76, 0xF7D694 };
    // The bands start around 176, 284, 392 and 500. Each one hides the lower part of the one
    // before, so what remains visible is a wavy strip.
    for (int i = 0; i < 4; ++i) {
        const double y = 176 + 108 * i;
        s.land({ y + 10, y + 30, y + 2, y - 14, y + 34, y + 4, y + 30, y - 10, y + 16 }, 700,
            { layers[i], darker(layers[i], 116) });
    }
    // A haze in the colour of earth and no shadow make the bone and the shell look embedded in the
    // rock.
    s.things({ { "🦴", 100, 356, 84, { .turn = 20, .ground = 0, .haze = .45, .air = 0x8E5A3E } },
        { "🐚", 262, 262, 70, { .turn = -20, .ground = 0, .haze = .45, .air = 0x8E5A3E } } });
    s.glow(150, 380, 300, 0xFFE0A0, .75);
    QPainterPath ledge({ s.all.left(), 540 });
    ledge.cubicTo({ 0, 510 }, { 250, 520 }, { 318, 566 });
    ledge.cubicTo({ 340, 590 }, { 350, 640 }, { 360, 700 });
    ledge.lineTo(s.all.left(), 700);
    s.shadow(170, 560, 420, 90, .4);
    s.fill(ledge, { 0xC98F58, 0x9A6448 });
    s.line(ledge, 5, clear(0xFFE3B0, .35));
    // The roof comes after the rock and covers what is above 146; its dark edge and the shadow
    // below it set it off from the wall.
    s.boards(across(s.all.top(), 146), 7, 0xA66C3C); // the roof and its props
    s.fill(across(142, 151), { 0x5A3216 });
    s.shadow(540, 158, 2400, 50, .5);
    for (const double x : { -30., 1078. })
        s.boards({ x, 150, 32, 500 }, 1, 0xA66C3C, true);
    s.lights({ -260, 150 }, { 1340, 150 }, 10, 10);
    tableEdge(s, 0xA66C3C);
    // The sleepers lie on the table's edge, so they have to follow tableEdge(). The two bars after
    // them are the rails, both within the strip from 652 to 676.
    s.boards(across(652, 676), 40, 0x8A5430, true); // rails
    for (const double y : { 653., 671. })
        s.bar({ s.all.left(), y }, { s.all.right(), y }, 7, 0xB9B4C6);
}

// Starts at the lower tip and goes up the left side to the notch, then down the right side as its
// mirror image. In shares of the size, the tip is .5 below the middle and the notch .25 above it.
static QPainterPath heart(QPointF middle, double size)
{
    const auto at = [&](double x, double y) { return middle + QPointF(x, y) * size; };
    QPainterPath path(at(0, .5));
    path.cubicTo(at(-.9, -.1), at(-.45, -.75), at(0, -.25));
    path.cubicTo(at(.45, -.75), at(.9, -.1), at(0, .5));
    return path;
}

static void heartLagoon(Scene& s) // the sun goes down in lilac water
{
    s.fill(across(s.all.top(), 430), { 0x5A3FB0, 0xA070DC, 0xF09ACC, 0xFFE0D4 });
    s.rays(780, 300, 1100, 0xFFE8D8, .35, 18);
    s.glow(780, 300, 480, 0xFFF0D0, .9);
    // The tip of this heart is at 296 + 150 = 446, below the line at 424 where the water begins.
    // As land and water are painted later, the sun seems to sink into them.
    s.fill(heart({ 780, 296 }, 300), { 0xFFF8DC, 0xFFC2B8 });
    s.things({ { "☁️", 60, 130, 230, away(.45, 0xE8A0D8) }, { "☁️", 900, 90, 260, away(.4, 0xE8A0D8) },
        { "☁️", 1240, 270, 180, away(.5, 0xF0B0D0) }, { "☁️", -150, 290, 190, away(.5, 0xF0B0D0) } });
    s.land({ 330, 366, 424, 430, 430, 430, 424, 350, 316 }, 440, { 0xC78AE0, 0xA070D0 });
    s.things({ { "🌴", -60, 400, 280, away(.28, 0xB478D8) }, { "🌴", 70, 418, 190, away(.28, 0xB478D8) },
        { "🌴", 1120, 410, 300, away(.28, 0xB478D8) }, { "🌴", 990, 424, 200, away(.28, 0xB478D8) } });
    s.water(424, 690, 0xB890F0, .5);
    // The ring on the water is drawn first, so that the heart stands in it and hides its back.
    for (const auto& [x, y] :
        { std::pair(400., 430.), { 560., 476. }, { 680., 450. }, { 930., 472. } }) { // hearts drift by
        s.line(oval({ x, y + 4 }, 50, 10), 4, clear(0xFFFFFF, .6));
        s.thing("💗", x, y + 8, 58, hidden);
    }
    s.things(
        { { "🪷", -160, 560, 150, hidden }, { "🪷", 1190, 570, 170, hidden }, { "🪷", 20, 640, 110, hidden } });
    tableEdge(s, 0xF08DB1);
    // Shells and pearls take turns along the table's edge, chosen by whether the index is odd.
    along(
        [&](double x, int i) {
            if (i % 2)
                s.thing("🐚", x, 679, 33, { .ground = .2 });
            else
                s.ball(x, 664, 10, 0xFFF4F8);
        },
        60);
}

// Draws a branch that tapers from its full width at from to .24 of it at to: one of 64 ends about
// 15 thick. A positive sag bends it down, a negative one up.
static void branch(Scene& s, QPointF from, QPointF to, double sag, double width)
{
    const QPointF middle = (from + to) / 2 + QPointF(0, sag);
    QPainterPath wood(from - QPointF(0, width / 2));
    wood.quadTo(middle - QPointF(0, width * .4), to - QPointF(0, width * .12));
    // Rounds the tip off outwards. The sign follows the direction of growth, so that a branch
    // growing to the left isn't dented instead.
    wood.quadTo(to + QPointF(width * (to.x() < from.x() ? -.2 : .2), 0), to + QPointF(0, width * .12));
    wood.quadTo(middle + QPointF(0, width * .4), from + QPointF(0, width / 2));
    s.fill(wood, { 0xC08A58, 0x9A6B3E, 0x6E4626 });
    for (const double aside : { -.14, .12 }) {
        QPainterPath bark(from + QPointF(0, width * aside));
        // The bark's lines stop after four fifths of the way, before the branch gets too thin for
        // them.
        bark.quadTo(middle + QPointF(0, width * aside * .8), to * .8 + from * .2);
        s.line(bark, 4, clear(0x4A2A14, .35));
    }
}

static void leaf(Scene& s, double x, double y, double size, double turn, Colour colour)
{
    s.painter.save();
    s.painter.translate(x, y);
    s.painter.rotate(turn);
    // The leaf lies along the x axis around the origin, and the painter's transform places it. Its
    // curves reach half as far as their control points, so it is half as wide as it is long.
    QPainterPath path({ -size / 2, 0 });
    path.quadTo(0, -size * .5, size / 2, 0);
    path.quadTo(0, size * .5, -size / 2, 0);
    s.fill(path, { lighter(colour, 118), darker(colour, 112) });
    s.line(polygon({ { -size * .4, 0 }, { size * .4, 0 } }), size * .05, clear(0xFFFFFF, .35));
    s.painter.restore();
}

// Works from the distant orchard to the near crown: hills and rows of trees, two branches, the
// foliage above, then fruit and birds on top of it.
static void songbirdOrchard(Scene& s) // up in a tree, among the branches
{
    s.fill(s.all, { 0x3FA4E8, 0x9ADCF0, 0xF4FCD0, 0xF4FCD0 });
    s.rays(760, 300, 1100, 0xFFFCE0, .5, 18);
    s.glow(760, 320, 460, 0xFFF8C8, .8);
    s.land({ 470, 440, 450, 420, 446, 430, 420, 450, 430 }, 700, { 0xC0EC8C, 0x8CCB50 });
    // Odd trees stand 26 lower and are 24 larger, which reads as a second, nearer row.
    for (int i = 0; i < 13; ++i) // the orchard's rows
        s.thing(
            "🌳", -220 + 128 * i, 478 + 26 * (i % 2), 118 + 24 * (i % 2), { .ground = .2, .haze = .3, .air = 0xE8F8C0 });
    s.land({ 580, 560, 566, 590, 600, 590, 596, 570, 580 }, 700, { 0xA4DC60, 0x6CB03C });
    branch(s, { 1400, 380 }, { 330, 462 }, 16, 64);
    branch(s, { -300, 600 }, { 372, 566 }, -14, 96);
    s.fill(across(s.all.top(), 0), { 0x3E8A2A, 0x4E9A30 }); // the tree's crown
    // The seeds run from 0 to 15 without repeating, so the sixteen bushes differ in shape. The
    // sideways shift by row keeps them from forming columns.
    for (int row = 0; row < 4; ++row)
        for (int i = 0; i < 4; ++i)
            s.bush(-200 + 480 * i + 160 * (row % 3), 140 - 120 * row, 760, 300, row % 2 ? 0x6EBB3E : 0x5EA834,
                4 * row + i);
    // Loose leaves soften the lower rim of the crown. Every third one is darker.
    for (int i = 0; i < 46; ++i) {
        const double x = s.chance(s.all.left(), s.all.right()), y = s.chance(-30, 150);
        leaf(s, x, y, s.chance(44, 74), s.chance(20, 160), i % 3 ? 0x8AD050 : 0x5EA834);
    }
    s.things({ { "🍎", -120, 190, 70, hidden }, { "🍎", 306, 186, 62, hidden }, { "🍎", 820, 176, 58, hidden },
        { "🍎", 1180, 200, 72, hidden }, { "🪺", 1190, 398, 150, hidden }, { "🐦", -110, 556, 120, hidden } });
    // Three leaves fan out at the left branch's tip, (372, 566); the ones turned further down are
    // also set lower.
    for (const double turn : { -60., 10., 70. })
        leaf(s, 384, 566 + turn * .4, 62, turn, 0x8AD050);
    // The height falls by .06 per pixel to follow the right branch, which rises that way: from 458
    // at 360 to about 412 at 1130. Of each pair, one leaf sits 20 to the left and one 20 to the
    // right.
    for (const double x : { 360., 566., 800., 1056., 1130. })
        for (const double turn : { -150., -40. })
            leaf(s, x + (turn > -90 ? 20 : -20), 458 - (x - 360) * .06, 46, turn, 0x78C444);
    tableEdge(s, 0x9A6B3E);
    // Lays a garland along the table's edge, with a berry on every second twig.
    along(
        [&](double x, int i) {
            QPainterPath twig({ x - 46, 668 });
            twig.quadTo(x, 652, x + 46, 668);
            s.line(twig, 6, QColor(0x6E4626));
            leaf(s, x - 20, 654, 36, -30, 0x8AD050);
            leaf(s, x + 22, 670, 36, 24, 0x78C444);
            if (i % 2)
                s.ball(x, 662, 9, 0xF0504A);
        },
        108);
}

// Strokes one path four times, as shadow, dark rim, body and narrow highlight. The moves up and to
// the left make it look round.
static void pipe(Scene& s, const QPolygonF& way, double width, Colour copper) // a pipe with joints at the corners
{
    QPainterPath path;
    path.addPolygon(way);
    s.line(path.translated(8, 16), width, clear(0x2A1030, .3));
    s.line(path, width, QColor(darker(copper, 165)));
    s.line(path.translated(-1, -2), width * .8, QColor(copper));
    s.line(path.translated(-width * .14, -width * .17), width * .22, QColor(lighter(copper, 150)));
    // Joints are set at all points, the two ends included. A pipe that should run out of the
    // picture needs its ends beyond the edge, as the one along the table has with 40 to spare.
    for (const QPointF corner : way) {
        s.ball(corner.x(), corner.y(), width * .74, darker(copper, 112));
        s.ball(corner.x() - 1, corner.y() - 2, width * .42, lighter(copper, 116));
    }
}

static void gauge(Scene& s, double x, double y, double radius, double turn)
{
    s.ball(x, y, radius * 1.2, 0xD8904A);
    s.fill(oval({ x, y }, radius, radius), { 0xFFFDF0, 0xF0DCC0 });
    // As y grows downwards, the angles run clockwise from the right. Seven marks from 2.6 to 6.68
    // radians, about 149 to 383 degrees, go over the top and leave the gap at the bottom.
    for (int i = 0; i < 7; ++i) {
        const double way = 2.6 + i * .68;
        s.ball(x + std::cos(way) * radius * .74, y + std::sin(way) * radius * .74, radius * .07, 0x7A4A3A);
    }
    s.bar({ x, y }, { x + std::cos(turn) * radius * .6, y + std::sin(turn) * radius * .6 }, radius * .12, 0xE0403A);
    s.ball(x, y, radius * .14, 0x7A4A3A);
}

// Dims a brick wall and then brings light back with glows. Pipes, gauges and the bench follow from
// back to front.
static void tinkersCellar(Scene& s) // below Alex's workshop
{
    s.bricks(0xB87858);
    s.fill(s.all, { 0x3A1A20, 0x6A3028 }, .32);
    s.glow(180, 280, 520, 0xFFD08A, .75);
    s.glow(700, 330, 560, 0xFFC07A, .45);
    // The two long pipes come first. The others end on them, at (-60, 108), (40, 40) and (900,
    // 108), so their joints cover the places where they meet.
    pipe(s, { { -300, 108 }, { 1104, 108 }, { 1104, 700 } }, 44, 0xE0824A);
    pipe(s, { { -300, 40 }, { 1172, 40 }, { 1172, 700 } }, 34, 0xC86A40);
    pipe(s, { { -60, 108 }, { -60, 700 } }, 38, 0xE0824A);
    pipe(s, { { 40, -340 }, { 40, 40 } }, 34, 0xC86A40);
    pipe(s, { { 900, -340 }, { 900, 108 } }, 44, 0xE0824A);
    gauge(s, -60, 320, 52, -.9);
    gauge(s, 1104, 360, 40, -2);
    s.line(oval({ 1240, 330 }, 56, 56), 18, QColor(0xE0403A)); // a valve
    // Each bar goes through the whole wheel, so three of them, about 60 degrees apart, make six
    // spokes. They end at 52, under a rim of radius 56 in the same colour.
    for (const double turn : { .3, 1.35, 2.4 })
        s.bar({ 1240 - std::cos(turn) * 52, 330 - std::sin(turn) * 52 },
            { 1240 + std::cos(turn) * 52, 330 + std::sin(turn) * 52 }, 12, 0xE0403A);
    s.bar({ 176, 120 }, { 176, 190 }, 6, 0x3A2420); // Alex's lamp
    s.glow(176, 240, 150, 0xFFF0B0, .9);
    // The bulb reaches from 214 to 250, and the shade painted after it ends at 230, so the lower
    // part shines out beneath.
    s.ball(176, 232, 18, 0xFFF6C8);
    s.round(polygon({ { 124, 230 }, { 158, 182 }, { 194, 182 }, { 228, 230 } }), 0x3FAA92);
    s.boards(across(560, 590), 1, 0xC88A54); // Alex's bench
    s.fill(across(588, 640), { 0x7A4428, 0x5A2E20 });
    s.things({ { "🔩", -170, 566, 100, {} }, { "⚙️", 1250, 570, 150, {} }, { "🧰", -240, 572, 130, {} } });
    tableEdge(s, 0xB8683E);
    pipe(s, { { s.all.left() - 40, 664 }, { s.all.right() + 40, 664 } }, 22, 0xE8945A);
    along(
        [&](double x, int) {
            // Cuffs around the pipe on the table's edge, from 648 to 680, with the pipe's middle
            // at 664. They must come after it.
            s.fill(rounded({ x - 13, 648, 26, 32 }, 6), { 0xF8B880, 0xA85A34 });
            for (const double y : { 655., 673. })
                s.ball(x, y, 4, 0xFFE0B8);
        },
        135);
}

// Hangs a curtain from the scene's top down to foot, in five folds of alternating shade.
static void drape(Scene& s, double x, double width, double foot, Colour colour)
{
    const double top = s.all.top(), half = width / 10;
    for (int fold = 0; fold < 5; ++fold) {
        const double from = x + width * fold / 5;
        // half is half a fold: 28 for a curtain of 280. Each fold reaches beyond its share on both
        // sides and so overlaps its neighbours, and no gap opens between them.
        QPainterPath cloth({ from - half * .3, top });
        cloth.lineTo(from + half * 2.3, top);
        cloth.cubicTo({ from + half * 2, top + (foot - top) * .5 }, { from + half * 2.5, top + (foot - top) * .8 },
            { from + half * 2.2, foot });
        cloth.quadTo(from + half, foot + 18, from - half * .2, foot);
        s.round(cloth, fold % 2 ? colour : darker(colour, 112));
    }
}

// Sets the stage in depth: the back curtain down to 540, the floor, the light, then the side
// curtains down to 610 in front of it, and the swags at the top.
static void musicHall(Scene& s) // the stage, before the curtain rises
{
    s.fill(s.all, { 0x3A0A28, 0x7A1A40, 0xC04A60 });
    for (int i = 0; i < 3; ++i)
        drape(s, -60 + 400 * i, 400, 540, 0x7E1C3C);
    s.boards(across(530, 660), 3, 0xD89A5C);
    // The six places are 121 apart, from 394 to 999. The oval on the floor comes after the beam,
    // so that its bright pool stays visible.
    for (int i = 0; i < 6; ++i) { // a spotlight on each empty place
        const double x = 394 + 121 * i;
        s.beam({ x, 70 }, { x, 560 }, 74, i % 2 ? 0xFFE0A0 : 0xFFC8D8);
        s.fill(oval({ x, 556 }, 62, 14), { 0xFFF0C0 }, .5);
    }
    s.glow(170, 380, 330, 0xFFE0B0, .7);
    for (const double x : { -290., 1060. })
        drape(s, x, 280, 610, 0xD83A5C);
    drape(s, -20, 60, 600, 0xD83A5C);
    for (int i = 0; i < 6; ++i)
        drape(s, -290 + 280 * i, 280, 60, 0xC42E50);
    // The swags start 10 to the left of the short curtain behind them, so that their joints don't
    // fall on its seams.
    for (int i = 0; i < 6; ++i) { // the curtain's swags above the stage
        const double x = -300 + 280 * i;
        QPainterPath swag({ x, 30 });
        swag.quadTo({ x + 140, 70 }, { x + 280, 30 });
        swag.lineTo(x + 280, 90);
        swag.cubicTo({ x + 220, 180 }, { x + 60, 180 }, { x, 90 });
        s.fill(swag.translated(0, 14), { 0x2A0A20 }, .35);
        s.round(swag, 0xD83A5C);
        // Repeats the swag's lower curve as an open path. Stroking the swag itself would trim its
        // sides and top with gold, too.
        QPainterPath fringe({ x, 90 });
        fringe.cubicTo({ x + 60, 180 }, { x + 220, 180 }, { x + 280, 90 });
        s.line(fringe, 14, QColor(0xE0A93A));
        s.line(fringe.translated(0, -3), 5, QColor(0xFFE28A));
        // Painted after both swags that meet here, the knob covers their corners.
        s.ball(x, 96, 18, 0xF0BC4A);
    }
    // The strong haze turns the notes almost entirely gold and leaves their outline.
    s.things({ { "🎵", 300, 300, 60, { .turn = -12, .ground = 0, .haze = .85, .air = 0xFFD870 } },
        { "🎶", 1022, 290, 70, { .turn = 10, .ground = 0, .haze = .85, .air = 0xFFD870 } } });
    tableEdge(s, 0xE0A93A);
    along(
        [&](double x, int i) {
            if (i % 2) {
                s.glow(x, 656, 60, 0xFFF0B0, .8);
                s.ball(x, 662, 14, 0xFFF8D8);
            } else
                s.line(oval({ x, 662 }, 24, 9), 5, QColor(0xB87A1E));
        },
        67.5);
}

// Ties each place's name to the function that paints it. Nothing is painted until somebody calls
// that function with a scene.
QList<FairPlace> expeditionPlaces()
{
    return {
        { "dungeon1", oldQuarry },
        { "dungeon2", heartLagoon },
        { "dungeon3", songbirdOrchard },
        { "dungeon4", tinkersCellar },
        { "dungeon5", musicHall },
    };
}
