// Where the photographs of the card album were taken: a place behind each of its pages, without anybody in it and calm
// enough that nine cards lie on it.
#include "tools/scenes/drawing/Scene.h"
#include <cmath>
#include <numbers>

// ---- Our Neighbours: the square, on a Sunday before anybody is up

void neighboursPlace(Scene& s)
{
    // Everything is painted from the back to the front, here and in the other places, so moving a
    // line changes what covers what.
    s.fill(s.all, { 0x4FB2F0, 0xA9DFF8, 0xFFE9C8, 0xFFE0B0 });
    s.sun(540, 760, 90);
    s.rays(540, 760, 1300, 0xFFF6D0, .3);
    s.things({ { "☁️", 200, 330, 330, away(.15, 0xE8F8FF) }, { "☁️", 880, 520, 240, away(.3, 0xFFF0E0) } });
    s.land({ 930, 880, 930, 870, 940 }, 1300, { 0xA8D878, 0x7FBF60 });
    s.street(8,
        { .x = 60, .foot = 1080, .width = 135, .height = 110, .roofHeight = 76, .door = 0, .floors = 1, .haze = .35 },
        { 0xFFD9A8, 0xF6B7C8, 0xBFE3F0, 0xFFE7A0 }, { 0xD9603F, 0x4E8FB0, 0x9A6AB8 });
    // Starts at 1080, the foot of the street's houses, so that no gap opens between them and the
    // square.
    s.cobbles(1080, 2160, 0xF2D3A2);
    for (const bool isLeft : { true, false }) {
        // Mirrors a distance from the side about the middle: 190 stays 190 on the left and becomes
        // 890 on the right.
        const auto x = [=](double inwards) { return isLeft ? inwards : 1080 - inwards; };
        s.house({ .x = x(190),
            .foot = 1240,
            .width = 250,
            .height = 330,
            .wall = isLeft ? 0xF6C8B4u : 0xCDE8D8u,
            .roof = isLeft ? 0x4E8FB0u : 0xD9603Fu });
        // Nearer than the house before it, with its foot at 1420 instead of 1240, and so painted
        // after it.
        s.house({ .x = x(0),
            .foot = 1420,
            .width = 380,
            .height = 620,
            .roofHeight = 230,
            .wall = isLeft ? 0xFFE0A8u : 0xF0C4D8u,
            .roof = isLeft ? 0xD9603Fu : 0x8A6AB8u,
            .floors = 3 });
        s.things({ { "🪴", x(250), 1440, 130 }, { "🌳", x(345), 1230, 190 } });
    }
    s.lights({ 150, 690 }, { 930, 690 }, 110, 13, { 0xFFD45C, 0xFF8A70, 0x7FDBFF });
    s.thing("⛲", 540, 1420, 400);
}

// ---- Wild Guests: a clearing in the Old Forest

// A tree whose crown is above the picture.
static void trunk(Scene& s, double x, double foot, double width, Colour colour)
{
    // The width is half of what the trunk takes up at its foot: for x 210 and width 75 it stands
    // from 135 to 285 and narrows to 180 to 240 at the top. The second curve repeats the first one
    // mirrored and backwards, so both have to be changed together.
    QPainterPath shape({ x - width, foot });
    shape.cubicTo(
        { x - width * .45, foot - width * .6 }, { x - width * .5, foot - width * 3 }, { x - width * .4, -20 });
    shape.lineTo(x + width * .4, -20);
    shape.cubicTo({ x + width * .5, foot - width * 3 }, { x + width * .45, foot - width * .6 }, { x + width, foot });
    s.shadow(x, foot, width * 2.6, width * .5);
    s.round(shape, colour);
}

void forestPlace(Scene& s)
{
    s.fill(s.all, { 0x8FD8C0, 0xE8F8C8, 0xBFE8A0 });
    s.glow(600, 560, 900, 0xFFF8C8, .9);
    s.pines(1180, 760, 0xA8DCB0);
    s.pines(1200, 560, 0x7CC49A);
    s.pines(1215, 380, 0x55A884);
    s.land({ 1180, 1200, 1170, 1190, 1180 }, 2160, { 0xA8DC70, 0x6CB858, 0x3F8A54 });
    // Down the left side and up again on the right one. The path is 60 wide at the far end and 700
    // at the near one, which gives the clearing its depth.
    QPainterPath path({ 560, 1180 }); // the path by which the guests come
    path.cubicTo({ 760, 1330 }, { 260, 1400 }, { 200, 2160 });
    path.lineTo(900, 2160);
    path.cubicTo({ 560, 1480 }, { 860, 1330 }, { 620, 1180 });
    s.fill(path, { 0xFFF0B8, 0xE8CC8A, 0xC8A468 });
    // The two slender trunks stand further back and come before the two thick ones, which are cut
    // off by the picture's sides.
    trunk(s, 210, 1290, 75, 0x9C7A5A);
    trunk(s, 850, 1270, 66, 0x8F7C60);
    trunk(s, 20, 1460, 150, 0x8A5A38);
    trunk(s, 1070, 1500, 165, 0x7C5234);
    // Counts on so that no two bushes get the same number: 1 to 3 here, 21 to 24 in
    // bandstandPlace.
    int seed = 0;
    // These are leaves hanging into the picture from above: with the foot at height - 20, each
    // starts at about y -20, where the trunks end too.
    for (const auto& [x, width, height] : { std::tuple(90., 560., 330.), { 500., 520., 210. }, { 960., 640., 370. } })
        s.bush(x, height - 20, width, height, 0x4FA850, ++seed);
    for (const auto& [x, foot, length] :
        { std::tuple(130., 1560., 190.), { 960., 1610., 210. }, { 60., 2150., 330. }, { 1030., 2160., 330. } })
        s.fronds(x, foot, length, 0x3F9A58);
    s.things({ { "🍄", 250, 1600, 110 }, { "🍄", 325, 1625, 70 }, { "🪨", 860, 1700, 130 } });
    // Comes last because the light should fall over the trunks and leaves as well.
    s.rays(640, -100, 2000, 0xFFFBD0, .28);
}

// ---- All Aboard: the end of the platform

void platformPlace(Scene& s)
{
    s.fill(s.all, { 0x5AA8E8, 0xB8E4F4, 0xFFE6C0, 0xFFD8A0 });
    s.things({ { "☁️", 250, 640, 280, away(.2, 0xE8F8FF) }, { "☁️", 690, 440, 340, away(.1, 0xE8F8FF) } });
    s.sun(620, 950, 70);
    s.land({ 960, 860, 980, 900, 800, 880 }, 1300, { 0xA8C8D8, 0x98C8A8 });
    s.land({ 1040, 1000, 1060, 1010, 1050 }, 1400, { 0xB8DC78, 0x88C060 });
    s.thing("🌳", 760, 1080, 150, away(.2, 0xFFF0CC));
    s.thing("🌳", 900, 1090, 190, away(.1, 0xFFF0CC));
    s.land({ 1080, 1070, 1080, 1075, 1085 }, 2160, { 0xA8D868, 0x78B850, 0x5A9A48 });
    s.rails({ 600, 1075 }, 2160, 900);
    s.fill(polygon({ { 0, 1200 }, { 330, 1130 }, { 390, 1130 }, { 190, 2160 }, { 0, 2160 } }), { 0xF4DCB8, 0xE0BC90 });
    // Follows the platform's right side, from (390, 1130) to (190, 2160), and has to move along
    // with it.
    s.bar({ 388, 1134 }, { 186, 2160 }, 20, 0xFFF6E0);
    s.house({ .x = 60,
        .foot = 1300,
        .width = 420,
        .height = 360,
        .roofHeight = 170,
        .wall = 0xFFD9A8,
        .roof = 0x3E9A98,
        .gable = false });
    s.awning({ -40, 1090, 380, 66 }, 0xF0625A, 6);
    // The post begins at 1150, a little above the awning's lower edge at 1156, so that the two
    // touch.
    s.bar({ 318, 1150 }, { 318, 1290 }, 14, 0x2E7A80);
    s.bar({ 960, 1500 }, { 960, 900 }, 24, 0x4A6A88); // the railway's signal
    s.bar({ 960, 920 }, { 800, 870 }, 34, 0xF0625A);
    s.ball(960, 940, 34, 0x8FE07A);
    // Has the same middle as the lamp and is painted over it, so the light also spreads across the
    // post and the arm.
    s.glow(960, 940, 110, 0x8FE07A, .7);
    s.things({ { "🕰️", 120, 960, 120, hidden }, { "🧳", 120, 1520, 170 }, { "🪴", 270, 1330, 110 } });
}

// ---- Big Sky: Lookout Hill, above the clouds

void lookoutPlace(Scene& s)
{
    s.fill(s.all, { 0x1E2A78, 0x4A4AA8, 0x9A6AC0, 0xF59AA8, 0xFFD0A0, 0x8A7AC0 });
    s.stars(170, 900);
    s.thing("🌙", 800, 430, 190, hidden);
    // The moon's y is its foot: half of its 190 above 430 is 335, and the glow is centred about
    // there.
    s.glow(800, 340, 330, 0xDCE6FF, .6);
    s.glow(420, 1330, 900, 0xFFD8A0, .8);
    s.things({ { "☁️", 180, 720, 300, away(.45, 0x8A6AC0) }, { "☁️", 640, 900, 260, away(.4, 0xC880B0) } });
    // Each row is nearer than the one before: the clouds grow from 400 to 520 and the haze falls
    // from .55 to .15. Odd rows are shifted by 110, half the distance between two clouds, so that
    // the gaps do not lie above each other. With more than six rows the haze would drop below
    // zero.
    for (int row = 0; row < 5; ++row) // below the clouds lies the town, and it may be raining there
        for (int i = 0; i < 6; ++i)
            s.thing("☁️", -20 + 220 * i + 110 * (row % 2), 1420 + 100 * row + s.chance(-20, 20), 400 + 30 * row,
                away(.55 - .1 * row, 0xF0A0B8));
    s.land({ 1700, 1600, 1570, 1620, 1670, 1690 }, 2160, { 0x7AA880, 0x4A7878, 0x3A5070 });
    s.fill(rounded({ 190, 1370, 300, 230 }, 20), { 0xF0DCE8, 0xB8A0C8 }); // the observatory
    QPainterPath dome({ 170, 1390 });
    // Angles grow counterclockwise in Qt, so -180 leads from the left end over the top to (510,
    // 1390). With +180 the dome would hang down like a bowl. The arc begins exactly where the path
    // does, which avoids an extra line.
    dome.arcTo({ 170, 1220, 340, 340 }, 180, -180);
    s.round(dome, 0x5AA8B8);
    s.fill(polygon({ { 350, 1218 }, { 410, 1238 }, { 396, 1388 }, { 336, 1388 } }), { 0x2A3060, 0x4A4880 });
    // The telescope starts inside the dark slit and ends outside the dome, so it has to come after
    // both.
    s.bar({ 372, 1320 }, { 452, 1190 }, 44, 0xE8B860);
    // Covers the seam between the dome, which ends at 1390, and the wall.
    s.bar({ 168, 1392 }, { 512, 1392 }, 22, 0xF6E8D8);
    s.window({ 240, 1440, 60, 76 }, true);
    s.things({ { "🔭", 760, 1740, 190 }, { "🌲", 90, 1700, 240 } });
}

// ---- Town Band: the bandstand, an hour before the concert

void bandstandPlace(Scene& s)
{
    s.fill(s.all, { 0x3A3A98, 0x8A5AB8, 0xF08AA0, 0xFFC890 });
    s.stars(80, 500);
    s.glow(540, 1000, 900, 0xFFC890, .8);
    int seed = 20;
    for (const auto& [x, width, height] :
        { std::tuple(60., 560., 560.), { 1020., 560., 600. }, { 300., 360., 330. }, { 800., 360., 320. } })
        s.bush(x, 1330, width, height, 0x5A8A78, ++seed);
    // Its edge is at about 1300, above the bushes' foot at 1330, and so hides where they end.
    s.land({ 1300, 1290, 1300, 1290, 1300 }, 2160, { 0x9ABF68, 0x6A9A60, 0x4A6A68 });
    s.fill(polygon({ { 440, 1400 }, { 640, 1400 }, { 900, 2160 }, { 180, 2160 } }), { 0xFFD8A8, 0xD8A890 });
    // Longer than what is seen of them: the floor and the roof are painted later and cover both
    // ends.
    for (const double x : { 250., 400., 680., 830. })
        s.bar({ x, 760 }, { x, 1280 }, 26, 0xFFF3E0);
    s.fill(rounded({ 200, 1260, 680, 150 }, 18), { 0xF6D8C0, 0xC89098 });
    s.boards({ 180, 1240, 720, 44 }, 1, 0xE8A868);
    // Each step is 44 wider than the one above and begins 22 further left, so all stay centred on
    // 540: 430 to 650, then 408 to 672, then 386 to 694. They are 46 high but only 44 apart, which
    // leaves no gap.
    for (int step = 0; step < 3; ++step)
        s.fill(rounded({ 430. - 22 * step, 1300. + 44 * step, 220. + 44 * step, 46 }, 8), { 0xFFE8CC, 0xE0B0A0 });
    QPainterPath roof({ 140, 790 });
    roof.cubicTo({ 330, 730 }, { 460, 620 }, { 540, 470 });
    roof.cubicTo({ 620, 620 }, { 750, 730 }, { 940, 790 });
    s.round(roof, 0xD8506A);
    // The last point is given twice, so the polygon collapses into a single line from the top of
    // the roof to its edge.
    for (const double x : { 320., 480., 600., 760. }) // seams of the roof
        s.painter.strokePath(
            polygon({ { 540, 500 }, { x, 784 }, { x, 784 } }), QPen(QColor(255, 255, 255, 60), 6, Qt::SolidLine));
    // Hides the roof's lower edge at 790.
    s.awning({ 140, 782, 800, 60 }, 0xF6B84A, 10);
    s.ball(540, 460, 26, 0xFFD45C);
    s.lights({ 160, 850 }, { 920, 850 }, 40, 11);
    s.things(
        { { "🎼", 540, 1250, 130, hidden }, { "🪑", 330, 1262, 130 }, { "🪑", 750, 1262, 130, { .flip = true } },
            { "🌷", 130, 1480, 120 }, { "🌷", 950, 1480, 120 }, { "🌷", 60, 1560, 140 }, { "🌷", 1020, 1560, 140 } });
    // The two strings mirror each other about 540: -20 matches 1100, and 380 matches 700.
    s.lights({ -20, 560 }, { 380, 740 }, 60, 6, { 0xFFD45C, 0xFF8A70 });
    s.lights({ 1100, 560 }, { 700, 740 }, 60, 6, { 0xFFD45C, 0xFF8A70 });
}

// ---- Games Day: the fairground meadow

static void tent(Scene& s, double x, double foot, double size, Colour colour)
{
    const double half = size / 2, eaves = foot - size * .5, top = foot - size;
    s.shadow(x, foot, size * 1.25, size * .16);
    for (int i = 0; i < 8; ++i) {
        // Border number part of eight stripes on a round wall seen from the front: 0 is the left
        // side, 4 the middle and 8 the right side. The sine makes the stripes narrower towards the
        // sides: in a tent of size 330 the outermost is about 13 wide and one beside the middle
        // 63.
        const auto at = [&](double part) { return x + half * std::sin((part / 8 - .5) * std::numbers::pi); };
        // The factor rises from 100 to 135, so the tent gets darker from left to right as if lit
        // from one side.
        const Colour own = darker(i % 2 ? 0xFFF6E3 : colour, 100 + 5 * i);
        s.fill(polygon({ { at(i), eaves }, { at(i + 1), eaves }, { at(i + 1), foot }, { at(i), foot } }),
            { darker(own, 116), own });
        // The roof is 12 percent wider than the wall and reaches 8 below its upper edge, so it
        // juts out. Its stripes use the same borders and meet at the top.
        const auto out = [&](double part) { return x + (at(part) - x) * 1.12; };
        s.fill(polygon({ { x, top }, { out(i + 1), eaves + 8 }, { out(i), eaves + 8 } }), { lighter(own, 108), own });
    }
    s.bar({ x, top }, { x, top - size * .2 }, size * .025, 0x8A5A30);
    s.fill(polygon({ { x, top - size * .2 }, { x + size * .2, top - size * .14 }, { x, top - size * .08 } }),
        { 0xFFD45C, 0xF09A2E });
}

void meadowPlace(Scene& s)
{
    s.fill(s.all, { 0x3AA4EC, 0x8AD4F8, 0xE8F8F0 });
    s.sun(880, 260, 90);
    s.things({ { "☁️", 240, 420, 360, hidden }, { "☁️", 760, 640, 240, away(.2, 0xE8F8FF) } });
    s.land({ 1000, 930, 990, 920, 1000 }, 1400, { 0xB0DCA0, 0x8CCB80 });
    s.thing("🎡", 810, 1040, 440, away(.25, 0xC8ECF8));
    s.thing("🌳", 560, 1070, 170, away(.1, 0xE8F8FF));
    // Painted over the foot of the wheel and of the tree, which thereby stand behind the meadow's
    // edge.
    s.land({ 1060, 1040, 1050, 1040, 1060 }, 2160, { 0xA8E070, 0x58B050 });
    // Steps of two leave a gap as wide as a stripe: 48 at the far edge and 200 at the near one.
    // The outer stripes run far beyond the picture's sides there.
    for (int i = -7; i < 8; i += 2) // stripes of a freshly mown meadow
        s.fill(polygon({ { 540. + 48 * i, 1056 }, { 588. + 48 * i, 1056 }, { 640. + 200 * i, 2160 },
                   { 440. + 200 * i, 2160 } }),
            { 0xC8F088, 0x80D060 }, .45);
    tent(s, 190, 1200, 330, 0xF0625A);
    tent(s, 470, 1130, 190, 0x4AA8E0);
    tent(s, 1000, 1240, 300, 0x9A6AE0);
    s.lights({ -20, 800 }, { 1100, 760 }, 90, 15, { 0xFF8A70, 0xFFD45C, 0x7FDBFF, 0xA8E070 });
    s.things({ { "⚽", 300, 1620, 120 }, { "🌼", 110, 1700, 90 }, { "🌼", 860, 1560, 80 }, { "🌼", 940, 1820, 100 } });
}
