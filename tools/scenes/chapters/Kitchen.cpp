// The kitchen in Mill Lane, with the whole town around the table.
#include "tools/scenes/drawing/Townsfolk.h"

// The wall fills the height down to 1240, and the panelling from 980 is laid over its lower part.
// The floor takes over at 1240 and ends at 2160. The three short beams hang to 170, 50 below the
// ceiling board, and are centred on x by starting 45 to the left.
static void room(Scene& s)
{
    s.boards({ 0, 0, 1080, 1240 }, 12, 0xF7D9A0, true);
    s.fill(QRectF(0, 0, 1080, 1240), { 0x7C4520, 0xF7D9A0, 0xF7D9A0 }, .12);
    s.boards({ 0, 980, 1080, 260 }, 9, 0xC58A52, true);
    s.bar({ -20, 975 }, { 1100, 975 }, 26, 0xD99A58);
    s.boards({ 0, 1240, 1080, 920 }, 7, 0xB8733C);
    s.fill(QRectF(0, 1240, 1080, 120), { 0x46200A, 0xB8733C }, .35);
    s.boards({ 0, 0, 1080, 120 }, 1, 0x9A5F30);
    for (const double x : { 120., 540., 960. })
        s.boards({ x - 45, 0, 90, 170 }, 1, 0xA96A36, true);
}

static void view(Scene& s) // what is seen through the window
{
    const QRectF glass(300, 360, 480, 440);
    // The clip holds the view inside the glass, which ends at y 800, so the bushes with their feet
    // at 815 are cut off by the window. It must be gone before the frame is drawn: the outer bars
    // are centred on the edge and would lose their outer half.
    s.painter.save();
    s.painter.setClipRect(glass);
    s.fill(glass, { 0x5C78C9, 0xF79F86, 0xFFD79A });
    s.glow(620, 700, 320, 0xFFE9A8, .9);
    s.street(5,
        { .x = 330,
            .foot = 790,
            .width = 98,
            .height = 90,
            .roofHeight = 56,
            .door = 0,
            .floors = 1,
            .lit = true,
            .haze = .25,
            .air = 0xF7A98C },
        { 0xF2C38E }, { 0x7E6BB0, 0xC85A44 });
    s.bush(345, 815, 190, 90, 0x6FA050, 3);
    s.bush(735, 815, 200, 110, 0x5E9448, 5);
    s.painter.restore();

    // The middle bar is 16 thick and the outer ones 30. Comparing doubles with == works here
    // because x is taken unchanged from the list.
    for (const double x : { 300., 540., 780. })
        s.bar({ x, 355 }, { x, 800 }, x == 540 ? 16 : 30, 0xFFF1D6);
    for (const double y : { 350., 575. })
        s.bar({ 300, y }, { 780, y }, y == 350 ? 30 : 16, 0xFFF1D6);
    s.bar({ 262, 812 }, { 818, 812 }, 40, 0xE8B273);
}

// side is 1 for a curtain that opens to the right of x and -1 for its mirror image. With x 262 the
// cloth reaches 452 at the top, with 818 and -1 it reaches 628, so the pair is even about the
// middle at 540.
static void curtain(Scene& s, double x, int side, Colour colour)
{
    QPainterPath cloth({ x, 320 });
    cloth.lineTo(x + side * 190, 320);
    cloth.cubicTo({ x + side * 180, 520 }, { x + side * 80, 600 }, { x + side * 20, 660 });
    cloth.cubicTo({ x + side * 60, 720 }, { x + side * 60, 780 }, { x + side * 50, 850 });
    cloth.lineTo(x - side * 40, 850);
    cloth.closeSubpath();
    s.fill(cloth, { lighter(colour, 112), colour, darker(colour, 125) });
    // The folds start 25, 67, 109 and 151 from x and run together at 4 from it, just where the
    // yellow tie is drawn over their ends.
    for (int fold = 0; fold < 4; ++fold) {
        QPainterPath line({ x + side * (25. + 42 * fold), 322 });
        line.cubicTo(
            { x + side * (25. + 36 * fold), 480 }, { x + side * (10. + 14 * fold), 590 }, { x + side * 4., 655 });
        s.painter.strokePath(line, QPen(QColor(70, 32, 10, 45), 7));
    }
    s.bar({ x - side * 30., 665 }, { x + side * 32., 655 }, 20, 0xFFCF4A);
}

static void stove(Scene& s)
{
    s.shadow(150, 1268, 360, 80, .5);
    QPainterPath body;
    body.addRoundedRect(-30, 950, 330, 310, 26, 26);
    s.fill(body, { 0x5D6C86, 0x39435C });
    QPainterPath plate;
    plate.addRoundedRect(-40, 925, 352, 44, 20, 20);
    s.fill(plate, { 0x8493AE, 0x4A5670 });
    QPainterPath door;
    door.addRoundedRect(40, 1020, 190, 150, 24, 24);
    s.fill(door, { 0xFFE27A, 0xFF8A2E, 0xC8401E });
    // The bars stand in front of the fire at x 68 to 203, and the glow follows them so that the
    // light spills over the iron.
    for (int i = 0; i < 4; ++i)
        s.bar({ 68. + i * 45, 1030 }, { 68. + i * 45, 1160 }, 10, 0x39435C);
    s.glow(135, 1100, 330, 0xFF9A3C, .75);
}

// Drawn from the back forwards: shadow, legs, hanging cloth, top. The top widens from 1000 at the
// far edge to 1120 at the near one, which makes it look flat.
static void longTable(Scene& s)
{
    constexpr Colour cloth = 0xFFF3DC;
    s.shadow(540, 1640, 1120, 170, .5);
    for (const double x : { 120., 960. })
        s.bar({ x, 1450 }, { x, 1640 }, 52, 0x8A5226);
    QPainterPath top({ 40, 1330 }), hanging;
    top.lineTo(1040, 1330);
    top.lineTo(1100, 1480);
    top.lineTo(-20, 1480);
    // The hanging part starts at 1470, 10 above the near edge of the top, so no gap can show
    // between them once the top is drawn over it.
    hanging.addRect(-20, 1470, 1120, 90);
    s.fill(hanging, { darker(cloth, 104), darker(cloth, 132) });
    s.fill(top, { darker(cloth, 106), lighter(cloth, 106) });
}

void fullKitchen(Scene& s)
{
    room(s);
    view(s);
    curtain(s, 262, 1, 0xF0625A);
    curtain(s, 818, -1, 0xF0625A);
    s.shadow(668, 794, 180, 46);
    s.thing("🪴", 420, 800, 130);
    s.shelf(850, 560, 210, { { "🫙", 890, 552, 92 }, { "🫖", 985, 554, 112 } });
    s.shelf(850, 790, 210, { { "📚", 900, 782, 104 }, { "🍯", 1000, 782, 96 } });
    s.shelf(20, 560, 200, { { "🥞", 66, 552, 96 }, { "🕰️", 165, 552, 104 } });
    stove(s);
    s.things({ { "🍲", 70, 940, 140 }, { "🫖", 215, 938, 128 } });
    s.lights({ -20, 150 }, { 1100, 150 }, 90, 14, { 0xFFD45C, 0xFF9A5C, 0xFFF0A8 });

    s.thing(rosalie, 330, 1350, 290, hidden);
    s.thing(victoria, 560, 1345, 280, hidden);
    s.thing(andrew, 785, 1350, 300, hidden);
    s.thing(george, 955, 1370, 270, hidden);
    s.thing(lily, 135, 1370, 260, hidden);
    // The table has to come after the five people and before the food. Its far edge at 1330 lies
    // above their feet at 1345 to 1370, so they seem to sit behind it.
    longTable(s);
    // Squares of 48 at steps of 96 leave gaps as wide as themselves. They keep inside the hanging
    // cloth, 1488 to 1552 of its 1470 to 1560.
    for (int i = 0; i < 11; ++i) // a checked edge
        s.fill(QRectF(36 + i * 96, 1488, 48, 64), { 0xF26A5E, 0xD94A42 }, .8);
    s.things({ { "🎂", 540, 1440, 230 }, { "🥐", 330, 1420, 120 }, { "🍩", 225, 1470, 112 }, { "🧁", 400, 1482, 122 },
        { "🍮", 700, 1430, 120 }, { "🍭", 90, 1450, 120 }, { "🥞", 830, 1450, 140 }, { "🍪", 690, 1490, 96 },
        { "🍫", 950, 1490, 104 }, { "☕️", 130, 1500, 96 }, { "🍰", 560, 1500, 110 } });
    s.glow(540, 1000, 900, 0xFFC86A, .38);
    s.glow(540, 1430, 520, 0xFFE0A0, .25);
    // Dog and wool come after both glows and so keep their own colours.
    s.things({ { "🐕", 968, 1806, 204 }, { "🧶", 112, 1806, 120 } });
}
