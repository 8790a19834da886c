// Five past four in Andrew's bakehouse.
#include "tools/scenes/drawing/Townsfolk.h"

// Paints the bakehouse in layers, from the wall to the warm light over it all. firstLoafOfTheDay
// calls the other functions, which draw straight onto the Scene they are given, so what is called
// later covers what came before and the order of calls is the depth. The oven and the window clip
// s.painter for a while and must restore it, or all that follows would be cut to their shape.
// Positions are absolute in a picture 1080 wide, and y = 860 is shared by the foot of the oven and
// the top of the counter.
static void oven(Scene& s)
{
    constexpr double x = 540, foot = 860;
    s.fill(QRectF(x - 70, 0, 140, 320), { 0x8A4632, 0xB8603E });
    // The dome's top is at foot - 570 = 290, while the chimney goes down to 320, so the dome has
    // to be painted second to hide the joint.
    QPainterPath dome({ x - 260, foot });
    dome.cubicTo({ x - 280, foot - 420 }, { x - 180, foot - 570 }, { x, foot - 570 });
    dome.cubicTo({ x + 180, foot - 570 }, { x + 280, foot - 420 }, { x + 260, foot });
    s.round(dome, 0xD8845A);
    s.painter.save();
    s.painter.setClipPath(dome);
    // Odd rows move half a step, 48, to the left. Seven bricks then run from 240 to 906 in even
    // rows and from 192 to 858 in odd ones, which covers the dome in both cases; the clip trims
    // the rest.
    for (int row = 0; row < 11; ++row)
        for (int i = 0; i < 7; ++i)
            s.fill(rounded({ x - 300. + 96 * i - 48 * (row % 2), foot - 574. + 54 * row, 90, 48 }, 12),
                { 0xF0A070, 0xC8683E }, .4);
    s.painter.restore();
    // The curve comes to its top half / 8 below foot - height. For the two arches that is 444.5
    // and 476.5, so the rim between them is 32 wide at the top, just as at the sides (196 - 164).
    const auto arch = [](double half, double height) {
        QPainterPath path({ x - half, foot - 120 });
        path.lineTo(x - half, foot - height + half * .8);
        path.cubicTo({ x - half, foot - height - half * .1 }, { x + half, foot - height - half * .1 },
            { x + half, foot - height + half * .8 });
        path.lineTo(x + half, foot - 120);
        path.closeSubpath();
        return path;
    };
    s.fill(arch(196, 440), { 0xFFE0B0, 0xC88A5A });
    s.fill(arch(164, 404), { 0x7A1E10, 0xF0581E, 0xFFC040 });
    s.things({ { "🔥", 446, foot - 130, 130, hidden }, { "🔥", 640, foot - 130, 110, hidden } });
    s.glow(x, foot - 230, 420, 0xFF9A3C, .7);
    // The loaves come after the glow, which would otherwise tint them like the flames.
    s.things({ { "🍞", 500, foot - 112, 130, hidden }, { "🍞", 600, foot - 104, 130, hidden } });
    s.bar({ x - 210, foot - 106 }, { x + 210, foot - 106 }, 30, 0xB8A090);
}

static void nightOutside(Scene& s)
{
    const QRectF glass(36, 190, 236, 270);
    s.painter.save();
    s.painter.setClipRect(glass);
    s.fill(glass, { 0x14205E, 0x3A4A9A, 0xE88A8A });
    s.things({ { "🌙", 212, 282, 76, hidden } });
    for (const auto& [x, y] : { std::pair(70, 230), { 120, 262 }, { 160, 216 }, { 96, 310 } })
        s.sparkle(x, y, 11);
    // The roofs are still under the clip; the frame is painted after the restore, since its bars
    // lie on the edge of the glass and would lose their outer half.
    s.roofs(462, 84, { 0x4A4A8A, .3, true }, 60);
    s.painter.restore();
    for (const double x : { 36., 154., 272. })
        s.bar({ x, 190 }, { x, 460 }, x == 154 ? 12 : 22, 0xFFE9C6);
    for (const double y : { 190., 330. })
        s.bar({ 36, y }, { 272, y }, y == 190 ? 22 : 12, 0xFFE9C6);
    s.bar({ 10, 470 }, { 298, 470 }, 32, 0xE8B273);
    s.things({ { "🥧", 90, 462, 104, hidden }, { "🐈", 210, 464, 120, hidden } });
}

// All measures are shares of size, so the sack can be scaled by one number. With size 210 and foot
// 1090 it is 168 wide at the foot, and the tie sits at 1090 - 168 = 922, just below the mouth at
// about 909.
static void flourSack(Scene& s, double x, double foot, double size)
{
    s.shadow(x, foot, size * 1.1, size * .24);
    QPainterPath sack({ x - size * .4, foot });
    sack.cubicTo({ x - size * .5, foot - size * .5 }, { x - size * .3, foot - size * .7 },
        { x - size * .26, foot - size * .86 });
    sack.lineTo(x + size * .26, foot - size * .86);
    sack.cubicTo({ x + size * .3, foot - size * .7 }, { x + size * .5, foot - size * .5 }, { x + size * .4, foot });
    sack.closeSubpath();
    s.round(sack, 0xE8CFA0);
    s.bar({ x - size * .24, foot - size * .8 }, { x + size * .24, foot - size * .8 }, size * .12, 0xFFF6E3);
    s.thing("🌾", x, foot - size * .12, size * .5, hidden);
}

static void dough(Scene& s, double x, double y) // dough under a rolling pin
{
    s.shadow(x, y + 30, 280, 70);
    s.fill(oval({ x, y }, 128, 44), { 0xFFF0D0, 0xF0D09A });
    // Both bars have their middle at (x, y - 8) and nearly the same slope, so they read as one
    // pin. The thin one is longer by 44 at either end, and these ends are the handles.
    s.bar({ x - 130, y + 6 }, { x + 130, y - 22 }, 18, 0xA8683A);
    s.bar({ x - 86, y + 1 }, { x + 86, y - 17 }, 42, 0xE0A060);
}

static void tray(Scene& s, const QRectF& rect, const char* cake)
{
    s.shadow(rect.center().x(), rect.bottom(), rect.width() * 1.1, 60);
    s.fill(rounded(rect, 26), { 0x8A94B0, 0x5A6480 });
    s.fill(rounded(rect.adjusted(14, 14, -14, -14), 18), { 0x4A5470, 0x6A7490 });
    // i % 3 picks the column and i / 3 the row. On the tray at x = 30, 370 wide, the columns are
    // at 104, 215 and 326.
    for (int i = 0; i < 6; ++i)
        s.thing(cake, rect.x() + rect.width() * (.2 + .3 * (i % 3)), rect.y() + rect.height() * (.5 + .42 * (i / 3)),
            rect.width() * .27);
}

void firstLoafOfTheDay(Scene& s)
{
    s.bricks(0xB8684A);
    s.fill(s.all, { 0x3A1428, 0x3A1428, 0x6A2A1A }, .3);
    nightOutside(s);
    oven(s);
    // The clock takes hours as a fraction. The point in 60. matters: 5 / 60 in whole numbers is 0,
    // and the clock would show four sharp.
    s.clock(912, 190, 92, 4 + 5 / 60.);
    s.shelf(830, 440, 230, { { "🍞", 880, 436, 110 }, { "🥖", 1000, 436, 120 } });
    s.shelf(830, 590, 230, { { "🥨", 880, 586, 104 }, { "🥯", 1000, 584, 100 } });
    s.shelf(830, 740, 230, { { "🥐", 880, 736, 110 }, { "🍩", 1000, 734, 100 } });
    s.boards({ 0, 0, 1080, 44 }, 1, 0x8A5226);
    // The first entry names std::pair and so fixes the type for the whole list; the braces after
    // it are converted to that type.
    for (const auto& [x, thing] : { std::pair(90., "🧄"), { 230., "🥨" }, { 360., "🌶️" }, { 730., "🍳" } }) {
        s.bar({ x, 36 }, { x, 90 }, 6, 0xFFE9C6);
        s.thing(thing, x, 176, 104, hidden);
    }
    // These four are placed at y = 880 to 900 and painted before the boards that begin at 860, so
    // they stand behind the counter.
    s.thing(max, 120, 880, 240, hidden);
    s.thing(andrew, 330, 900, 330, hidden);
    s.thing(robert, 800, 890, 260, hidden);
    s.thing(lily, 980, 880, 220, hidden);
    s.boards({ -20, 860, 1120, 500 }, 5, 0xD99A58);
    s.bar({ -20, 862 }, { 1100, 862 }, 26, 0xF0BC7A);
    for (const auto& [x, y, width] : { std::tuple(560., 1010., 420.), { 250., 1230., 300. }, { 860., 1180., 260. } })
        s.glow(x, y, width / 2, 0xFFFFFF, .6);
    flourSack(s, 116, 1090, 210);
    s.things({ { "🥣", 324, 1074, 160 }, { "🥚", 236, 1100, 70 }, { "🥛", 756, 1060, 120 },
        { "🧈", 880, 1064, 130 }, { "🕯️", 1000, 1060, 120 } });
    dough(s, 540, 1020);
    tray(s, { 30, 1140, 370, 190 }, "🥐");
    s.things(
        { { "🎂", 540, 1330, 220 }, { "🧁", 720, 1226, 110 }, { "🧁", 690, 1336, 110 }, { "🐁", 820, 1330, 100 } });
    s.things({ { "🥖", 930, 1240, 130, hidden }, { "🥖", 1000, 1236, 130, { .flip = true, .ground = 0 } },
        { "🧺", 960, 1340, 220 } });
    s.glow(540, 640, 800, 0xFFB060, .35);
}
