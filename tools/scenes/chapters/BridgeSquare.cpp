// Bridge Square at dawn: the café has opened, and the first cup is on its way.
#include "tools/scenes/drawing/Townsfolk.h"

// Paints one tall picture from the sky down to the café tables, with bridgeSquare() as the way in
// and bridge() as its helper. The far bank comes first, then the bridge over the feet of its
// houses, then the river against the bridge, then the square over the river's edge. Each layer
// hides the lower edge of the one before, so the order must stay. The bridge is measured upwards
// from the foot it is given, and moves as a whole.
static void bridge(Scene& s, double foot)
{
    // The same curve at any height above the foot, so the stone's top and the rail run side by
    // side. It starts and ends 20 outside the picture.
    const auto line = [foot](double up) {
        QPainterPath path({ -20, foot - up });
        path.cubicTo({ 300, foot - up - 60 }, { 780, foot - up - 60 }, { 1100, foot - up });
        return path;
    };
    QPainterPath stone = line(96), arches;
    stone.lineTo(1100, foot + 4);
    stone.lineTo(-20, foot + 4);
    // The circles have their middles at foot + 8, below the stone's lower edge at foot + 4, so the
    // arches stay open at the bottom.
    for (const auto& [x, width] : { std::pair(330., 190.), { 555., 215. }, { 785., 205. }, { 1000., 180. } })
        arches.addEllipse(QPointF(x, foot + 8), width / 2, width * .5);
    s.fill(stone.subtracted(arches), { 0xB9788A, 0x8A5C86, 0x5E4678 });
    // Cutting the circles to the stone keeps their outlines out of the river.
    s.painter.strokePath(arches.intersected(stone), QPen(QColor(0xF7B49C), 8));
    s.painter.strokePath(line(98), QPen(QColor(0xFFD0A8), 16));
    // Five lamps, 180 apart from 265 to 985, all standing at foot - 135.
    for (int i = 0; i < 5; ++i) {
        const double x = 265. + 180 * i, y = foot - 135;
        s.bar({ x, y }, { x, y - 84 }, 9, 0x5A3B50);
        s.ball(x, y - 92, 15, 0xFFE08A);
        s.glow(x, y - 92, 95, 0xFFC25A, .85);
    }
}

void bridgeSquare(Scene& s)
{
    constexpr Colour air = 0xFFC7A0;
    s.fill(QRectF(0, 0, 1080, 1000), { 0x4F6FC4, 0x8F86CC, 0xF59E9C, 0xFFCF8C, 0xFFEFC0 });
    s.stars(26, 260);
    s.rays(640, 660, 1300, 0xFFE9B0, .35);
    s.sun(640, 660, 92);
    s.things({ { "☁️", 200, 420, 290, away(.35, 0xF7A3A0) }, { "☁️", 900, 330, 340, away(.3, 0xF5A0A4) },
        { "☁️", 460, 520, 190, away(.45, 0xFFC49C) } });
    s.land({ 720, 690, 730, 700, 660, 700 }, 980, { 0xD9A2B0, 0xE8B79C });
    s.street(7,
        { .x = 260,
            .foot = 920,
            .width = 125,
            .height = 130,
            .roofHeight = 76,
            .door = 0,
            .lit = true,
            .haze = .18,
            .air = air },
        { 0xFFE0B0, 0xF7B8A0, 0xFFF0D0, 0xD8C8F0, 0xFFD08A }, { 0x6E62A8, 0xC85A55 });
    bridge(s, 980);
    s.water(980, 1200, 0x5B86F0, .42);
    // Sixteen glows lie under the sun at 640, strewn by up to 60 to either side. They go from 985
    // down to 1180 and grow from 34 to 109, so the path widens towards the viewer.
    for (int i = 0; i < 16; ++i) // the sun's path
        s.glow(640 + s.chance(-60, 60), 985 + 13 * i, 34 + 5 * i, 0xFFC24A, .5);
    s.things({ { "🦆", 800, 1130, 92, hidden }, { "🦆", 890, 1155, 70, { .flip = true, .ground = 0 } } });
    s.boat(480, 1130, 170, 0xE0605A);

    s.cobbles(1190, 2160, 0xEBC49C);
    // Covers the seam where water and cobbles meet: it is 34 thick about 1190, where the cobbles
    // begin.
    s.bar({ -20, 1190 }, { 1100, 1190 }, 34, 0xF3D3AC);
    s.house({ .x = 0,
        .foot = 1360,
        .width = 420,
        .height = 700,
        .roofHeight = 190,
        .wall = 0xFFE2B4,
        .roof = 0xC9503F,
        .door = 0x2C8A7E,
        .floors = 3,
        .lit = true,
        .gable = false });
    s.awning({ -20, 1100, 290, 72 }, 0x25A596, 5);
    s.bar({ 205, 770 }, { 330, 770 }, 12, 0x5A3B50);
    s.thing("☕️", 300, 905, 130, hidden);
    s.bar({ 1040, 1330 }, { 1040, 640 }, 22, 0x5A3B50);
    // The string ends at 1040, 650, just below the top of the post painted before it.
    s.lights({ 215, 700 }, { 1040, 650 }, 105, 11, { 0xFFD45C, 0xFFB070 });

    // At each table the guests come first, then the table that hides their lower half, then the
    // cups. Farther tables are painted before nearer ones: 1390, 1510, 1640.
    s.thing(lena, 640, 1400, 250, hidden);
    s.thing(william, 850, 1405, 270, hidden);
    s.table(745, 1390, 400, 0xFFF6E3);
    s.things(
        { { "☕️", 650, 1415, 112 }, { "🥐", 755, 1420, 110 }, { "☕️", 850, 1412, 104, { .flip = true } } });
    s.thing(victoria, 180, 1490, 270, hidden);
    s.thing(andrew, 400, 1520, 300, hidden);
    s.table(290, 1510, 440, 0xF7A99C);
    s.things({ { "🫖", 200, 1530, 150 }, { "🧁", 320, 1540, 110 }, { "☕️", 420, 1530, 100 } });
    s.thing(max, 850, 1660, 270, hidden);
    s.table(850, 1640, 330, 0x9BDCCB);
    s.things({ { "🥞", 800, 1660, 140 }, { "🗞️", 925, 1655, 104 }, { "🐈‍⬛", 590, 1760, 190 },
        { "🪴", 1010, 1390, 170 }, { "🕊️", 330, 560, 76, { .flip = true, .ground = 0 } } });
    // Comes last, so that the faint morning light lies over everything. Whatever is added after it
    // would stay outside that light.
    s.glow(640, 800, 1000, 0xFFB87A, .28);
}
