// Everything in bloom behind the mill, and everybody in it.
#include "tools/scenes/drawing/Townsfolk.h"
#include <cmath>
#include <numbers>

// Paints the garden from the sky down to the nearest flowers. everythingInBloom calls the helpers
// from far to near, and since they all draw on the same Scene, a later call covers an earlier one:
// the meadow hides the lower ends of the lavender rows, and beds hide the feet of the gardeners.
// The arch, the tree and the pond scatter or repeat small shapes around a few fixed points.
// Positions are absolute, so what belongs together, such as the path and the arch over it, must be
// moved together.
static void lavender(Scene& s)
{
    s.land({ 470, 420, 400, 430, 420, 380 }, 700, { 0xB89AF0, 0x8A6AD8 });
    // Thirteen rows fan out from the middle at x = 620: 46 apart at the top and 190 apart at the
    // bottom, which gives the depth. The outer ones start at 344 and 896 and end far outside the
    // picture.
    for (int row = 0; row < 13; ++row) {
        QPainterPath line({ 620 + (row - 6) * 46., 420 });
        line.quadTo({ 620 + (row - 6) * 90., 520 }, { 620 + (row - 6) * 190., 700 });
        s.line(line, 15, clear(0x6A4AC0, .45));
        s.line(line.translated(-8, 0), 5, clear(0xE8D0FF, .6));
    }
}

static void roseArch(Scene& s, double x, double foot)
{
    // Goes over the arch from left to right as way grows from 0 to pi. With x = 580, foot = 830
    // and radius 120 it gives (460, 640), then (580, 520) halfway, then (700, 640), right above
    // the two posts.
    const auto at = [&](double way, double radius) {
        return QPointF(x - std::cos(way) * radius, foot - 190 - std::sin(way) * radius);
    };
    for (const int side : { -1, 1 })
        for (int i = 0; i < 6; ++i)
            s.ball(x + side * 120, foot - 34 * i, 34, 0x4FA448);
    for (int i = 0; i <= 12; ++i) {
        const QPointF leaf = at(i * std::numbers::pi / 12, 120);
        s.ball(leaf.x(), leaf.y(), 36, 0x5DB850);
    }
    for (const int side : { -1, 1 })
        for (int i = 0; i < 4; ++i)
            s.thing(i % 2 ? "🌸" : "🌺", x + side * 120 + 14 * (i % 2 ? 1 : -1), foot - 6 - 50 * i, 58, hidden);
    // The <= puts a rose at both ends of the arch. The 30 is half the size of a rose: at() gives
    // the middle, while a thing is placed by its foot.
    for (int i = 0; i <= 8; ++i) {
        const QPointF rose = at(i * std::numbers::pi / 8, 122);
        s.thing(i % 2 ? "🌸" : "🌺", rose.x(), rose.y() + 30, 60, hidden);
    }
}

static void blossomTree(Scene& s, double x, double foot)
{
    s.shadow(x, foot, 420, 80, .4);
    s.bar({ x, foot - 20 }, { x + 10, foot - 340 }, 64, 0x8A5A4A);
    s.bar({ x, foot - 260 }, { x + 150, foot - 430 }, 34, 0x8A5A4A);
    s.bar({ x, foot - 260 }, { x - 130, foot - 430 }, 34, 0x8A5A4A);
    int seed = 3;
    for (const auto& [dx, up, width] : { std::tuple(-150., 300., 270.), { 170., 290., 280. }, { -70., 440., 290. },
             { 110., 430., 300. }, { 10., 320., 280. }, { 20., 560., 260. } })
        s.bush(x + dx, foot - up, width, 200, 0xFF96BE, seed++);
    for (int i = 0; i < 44; ++i) {
        // The root spreads the blossoms evenly over the crown. Without it they would crowd in the
        // middle, as a ring near the edge has more room than one near the centre; a draw of .25
        // goes out to .5.
        const double way = s.chance(0, 2 * std::numbers::pi), out = std::sqrt(s.chance(0, 1));
        s.thing(
            "🌸", x + 10 + std::cos(way) * out * 250, foot - 490 - std::sin(way) * out * 220, s.chance(34, 60), hidden);
    }
    for (int i = 0; i < 26; ++i) // petals on the grass
        s.fill(oval({ x + s.chance(-170, 320), foot + s.chance(-40, 60) }, 9, 5), { 0xFFB0CC, 0xFF8AB4 });
}

static void pond(Scene& s)
{
    const auto shore = oval({ 330, 1210 }, 350, 150);
    // The sandy bank is a larger oval, 6 lower than the water. Painted first, it shows as a rim
    // that is broader below than above.
    s.fill(oval({ 330, 1216 }, 372, 166), { 0xF0DCB0, 0xC8A070 });
    s.fill(shore, { 0x9AF0E8, 0x3AC0D0, 0x1E8AB8 });
    for (int i = 0; i < 16; ++i) {
        const double x = s.chance(60, 560), y = s.chance(1120, 1310);
        s.fill(rounded({ x, y, s.chance(30, 90), 5 }, 2), { 0xFFFFFF, 0xFFFFFF }, .4);
    }
    s.things({ { "🪷", 130, 1230, 130, hidden }, { "🪷", 470, 1310, 120, hidden },
        { "🦢", 320, 1230, 190, hidden }, { "🐸", 210, 1330, 92, hidden } });
}

void everythingInBloom(Scene& s)
{
    s.fill(s.all, { 0x5AD0D8, 0xB8F0E0, 0xFFF0C8, 0xFFE0D0 });
    s.rays(640, 120, 1000, 0xFFFBE0, .4);
    s.sun(620, 120, 60);
    s.things({ { "☁️", 1000, 130, 170, hidden }, { "☁️", 520, 320, 140, hidden } });
    lavender(s);
    s.windmill(880, 450, 240, 0xFFE0E0);
    s.land({ 640, 620, 640, 620, 630 }, 1360, { 0xB8EC90, 0x7AD07A, 0x3FA870 });
    // The path is 160 wide at the top, from 500 to 660, and 260 at the bottom. Its upper end has
    // its middle at 580, which is where the rose arch stands.
    QPainterPath path({ 500, 780 });
    path.cubicTo({ 480, 960 }, { 640, 1100 }, { 640, 1360 });
    path.lineTo(900, 1360);
    path.cubicTo({ 820, 1100 }, { 680, 960 }, { 660, 780 });
    s.fill(path, { 0xF0C8A8, 0xFFE6D0 });
    blossomTree(s, 170, 790);
    roseArch(s, 580, 830);
    s.thing(benjamin, 570, 800, 210, hidden);
    for (const int side : { -1, 1 })
        s.bar({ 590. + side * 16, 770 }, { 590. + side * 60, 900 }, 12, 0x9A5A30);
    // The picture goes over the upper ends of the easel's legs, which come out below it.
    s.thing("🖼️", 590, 870, 150, hidden);
    s.hive(800, 760, 130);
    s.hive(960, 790, 150);
    s.thing(robert, 890, 960, 230, hidden);
    s.bed(720, 940, 380, { "🌷", "🌹", "🌷" }, 120);
    s.thing(rosalie, 330, 960, 250, hidden);
    s.bed(-40, 950, 480, { "🪻", "🌼", "🪻" }, 130);
    pond(s);
    s.thing(victoria, 970, 1186, 250, hidden);
    s.bed(820, 1200, 300, { "🌻", "🌻" }, 150);
    s.bed(880, 1340, 300, { "🌹", "🌼", "🌷" }, 130);
    s.things({ { "🦔", 720, 1330, 130 }, { "🐇", 650, 1080, 120 } });
    s.things({ { "🐝", 740, 610, 60, hidden }, { "🐝", 1040, 620, 70, { .flip = true, .ground = 0 } },
        { "🦋", 420, 560, 80, { .turn = 18, .ground = 0 } },
        { "🦋", 780, 1060, 74, { .turn = -18, .ground = 0 } } });
}
