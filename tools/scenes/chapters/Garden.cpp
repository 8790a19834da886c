// Grandma's garden behind the mill, on a bright morning.
#include "tools/scenes/drawing/Townsfolk.h"

// Paints from far to near straight onto the scene, so the order of the calls decides what covers
// what: sky and hills, then street and house, then the meadow with brook and path, and last the
// beds and small animals.
void grandmasGarden(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 900), { 0x3FA9EE, 0x9ADCFB, 0xFFF3D4 });
    s.rays(180, 180, 1500, 0xFFF6C8, .4);
    s.glow(180, 180, 620, 0xFFF0A8, .95);
    s.things({ { "☁️", 620, 330, 300, hidden }, { "☁️", 960, 470, 260, hidden },
        { "☁️", 330, 480, 180, hidden } });
    s.land({ 640, 580, 660, 600, 640, 590 }, 1000, { 0xB9E5C8, 0x86CFA0 });
    // Nine trees stand 130 apart, from x 20 to 1060. i % 3 sets their feet at 690, 720, 750 and
    // then 690 again, so the row does not look ruled.
    for (int i = 0; i < 9; ++i)
        s.thing("🌲", 20 + 130 * i, 690 + 30 * (i % 3), 110, away(.35, 0xBFE6CC));
    s.land({ 760, 700, 720, 760, 740, 700 }, 1200, { 0xB8E57A, 0x7CC750 });
    s.street(4,
        { .x = 70,
            .foot = 800,
            .width = 112,
            .height = 76,
            .roofHeight = 56,
            .door = 0,
            .floors = 1,
            .haze = .2,
            .air = 0xD8F0D0 },
        { 0xFFE6C0, 0xFFD8B8 }, { 0xD9694A });

    s.house({ .x = 800,
        .foot = 1010,
        .width = 330,
        .height = 350,
        .roofHeight = 190,
        .wall = 0xFFE9C6,
        .roof = 0xC8553F,
        .door = 0x3B8D6A });
    s.things({ { "🛞", 590, 1020, 270 } });
    s.bush(1030, 1020, 230, 210, 0x5FB04A, 4);
    s.land({ 960, 990, 1000, 990, 1000, 970 }, 2160, { 0xA6E05E, 0x6FBF45, 0x4FA436 });
    // The last curve ends at 430, 1012 and not where the outline began. That is enough for a fill,
    // since Qt closes an open outline with a straight line.
    QPainterPath brook({ 470, 1000 });
    brook.cubicTo({ 640, 1010 }, { 640, 1050 }, { 1100, 1060 });
    brook.lineTo(1100, 1120);
    brook.cubicTo({ 620, 1110 }, { 540, 1050 }, { 430, 1012 });
    s.fill(brook, { 0xBDEBFF, 0x4FB4F4 });
    // Nearness comes from the width alone: 90 across at y 1130, 720 across at 2160.
    QPainterPath path({ 500, 1130 });
    path.cubicTo({ 460, 1350 }, { 330, 1600 }, { 180, 2160 });
    path.lineTo(900, 2160);
    path.cubicTo({ 760, 1600 }, { 640, 1350 }, { 590, 1130 });
    s.fill(path, { 0xE9C98D, 0xFBE7BC });

    for (int i = 0; i < 7; ++i) // a fence
        s.bar({ 24. + 62 * i, 1060 }, { 24. + 62 * i, 940 }, 24, 0xFFF6E3);
    // The rails come after the posts, so they run across the front of them.
    for (const double y : { 975., 1030. })
        s.bar({ -10, y }, { 420, y }, 16, 0xFFF6E3);
    s.hive(110, 1180, 150);
    s.hive(270, 1200, 170);
    s.thing(robert, 950, 1230, 250, hidden);
    s.thing(rosalie, 120, 1440, 290, hidden);
    s.thing(victoria, 900, 1430, 280, hidden);
    s.thing("⛲️", 545, 1380, 360, { .ground = .45 });
    s.glow(545, 1120, 230, 0xE8F8FF, .5);
    // The beds go by rising y, from 1230 to 1720, so a nearer bed covers the one behind it.
    s.bed(660, 1230, 440, { "🌷", "🌹" }, 130);
    s.bed(-40, 1430, 380, { "🌻", "🌼", "🌻" }, 170);
    s.bed(720, 1470, 420, { "🌹", "🌼", "🌷" }, 160);
    s.bed(-60, 1660, 400, { "🌷", "🌺", "🌷" }, 180);
    s.bed(760, 1720, 420, { "🌻", "🌷", "🌻" }, 200);
    s.things({ { "🌻", 60, 2010, 250 }, { "🌼", 200, 2090, 190 }, { "🌻", 1010, 2040, 260 }, { "🌷", 880, 2100, 200 } });
    s.things({ { "🐝", 190, 960, 74, hidden }, { "🐝", 370, 1060, 84, { .flip = true, .ground = 0 } },
        { "🐝", 60, 1010, 60, hidden }, { "🦋", 700, 1120, 92, { .turn = 14, .ground = 0 } },
        { "🦋", 330, 1330, 80, { .turn = -16, .ground = 0 } }, { "🧺", 480, 1600, 190 } });
    s.shadow(626, 1526, 142, 36);
    s.glow(180, 500, 1300, 0xFFF0B0, .25);
}
