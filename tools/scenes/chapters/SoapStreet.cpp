// Soap Street at noon, up to the knees in foam.
#include "tools/scenes/drawing/Townsfolk.h"

// One bank of foam: a plain fill downwards, with two rows of balls to hide its straight upper
// edge. In the first row the step is .62 of size and the radius at least .5, so neighbours
// overlap; with size 100 that is a ball every 62, 50 to 78 in radius. Both rows begin left of the
// picture and run past 1080 so that the sides are covered.
static void foam(Scene& s, double y, double size)
{
    s.fill(QRectF(0, y + size * .3, 1080, 2160 - y), { 0xEAF6FF, 0xCFE6FA });
    for (double x = -size; x < 1080 + size; x += size * .62)
        s.ball(x, y + s.chance(-.2, .25) * size, size * s.chance(.5, .78), 0xEFF7FF);
    for (double x = -size; x < 1080 + size; x += size * .9)
        s.ball(x, y + size * .7, size * s.chance(.5, .8), 0xF8FCFF);
}

void soapStreet(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1200), { 0x2F9DF0, 0x8ADAFB, 0xE8F8FF });
    s.rays(540, 560, 1300, 0xFFFFFF, .3);
    s.glow(540, 560, 520, 0xFFF6C8, .9);
    s.rainbow(540, 980, 620, .5);
    s.things({ { "☁️", 330, 330, 230, hidden }, { "☁️", 760, 430, 200, hidden } });
    s.house({ .x = 540,
        .foot = 1020,
        .width = 200,
        .height = 210,
        .roofHeight = 120,
        .wall = 0xFFE6C0,
        .roof = 0xD9694A,
        .haze = .25,
        .air = 0xD8F0FF });
    const Colour walls[] { 0xFFC9A8, 0xBFE3D0, 0xFFE08A, 0xD6C2F5, 0xFFB0A8, 0xA8D8F5 },
        roofs[] { 0xC8553F, 0x4C7AB0, 0xB85F8A, 0xD9803F };
    // near grows 1, 1.48, 1.96 and scales the houses, while the haze falls .16, .08, 0. Their
    // distance from the middle is 190, about 390 and about 720. The six walls are used once each;
    // roofs are shifted by one across the street, so facing houses differ.
    for (int i = 0; i < 3; ++i) // three houses on each side, nearer and nearer
        for (const int side : { -1, 1 }) {
            const double near = 1 + .48 * i;
            s.house({ .x = 540 + side * (190 + 165 * i * near * .82),
                .foot = 1040 + 60. * i,
                .width = 210 * near,
                .height = 300 * near,
                .roofHeight = 120 * near,
                .wall = walls[i * 2 + (side > 0)],
                .roof = roofs[(i + (side > 0)) % 4],
                .door = 0x3B8D8A,
                .haze = .16 - .08 * i,
                .air = 0xD8F0FF });
        }
    QPainterPath line({ 190, 700 }); // washing
    line.quadTo({ 540, 800 }, { 890, 700 });
    s.painter.strokePath(line, QPen(QColor(0xFFF6E3), 7));
    int place = 0;
    // The pieces hang at .14, .32, .5, .68 and .86 of the line, even on both sides. The foot is
    // 122 below it for a size of 130, so the upper end laps over the line a little.
    for (const char* washed : { "👕", "🧦", "👖", "👗", "🧣" }) {
        const QPointF at = line.pointAtPercent(.14 + .18 * place++);
        s.thing(washed, at.x(), at.y() + 122, 130, hidden);
    }

    for (int i = 0; i < 26; ++i)
        s.bubble(s.chance(20, 1060), s.chance(360, 1120), s.chance(12, 46));
    // From here foam and figures take turns. A bank drawn after a figure covers its lower part, as
    // the one at 1205 does for the two whose feet are at 1250 and 1255, so the order must be kept.
    foam(s, 1110, 60);
    s.thing(lena, 330, 1250, 210, hidden);
    s.thing(alex, 770, 1255, 220, hidden);
    foam(s, 1205, 84);
    s.things({ { "🦆", 545, 1262, 120, hidden }, { "🦆", 950, 1275, 130, { .flip = true, .ground = 0 } } });
    foam(s, 1290, 100);
    s.thing(victoria, 160, 1450, 280, hidden);
    s.thing("🛀🏻", 560, 1500, 420, hidden);
    s.thing(benjamin, 930, 1460, 290, hidden);
    foam(s, 1430, 110);
    s.things({ { "🐥", 520, 1530, 120, hidden }, { "🐥", 770, 1528, 104, hidden } });
    foam(s, 1590, 130);
    s.things(
        { { "🧽", 850, 1740, 170, { .turn = 12, .ground = .2 } }, { "🧼", 190, 1790, 190, { .ground = .2 } } });
    foam(s, 1770, 170);
    foam(s, 1960, 210);
    for (const auto& [x, y, size] :
        { std::tuple(90., 1560., 60.), { 1010., 1600., 74. }, { 700., 1420., 34. }, { 420., 1720., 52. } })
        s.bubble(x, y, size);
}
