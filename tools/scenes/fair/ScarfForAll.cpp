// The Winter Fair: it snows as ordered, and Grandma Victoria has knitted a scarf for everybody, and one for the fountain.
#include "tools/scenes/drawing/Townsfolk.h"
#include "tools/scenes/pass/TownSquare.h"

// Paints the snowy square from back to front, up to the townsfolk in their scarves. stall draws
// one booth in layers, so that its goods stand behind the counter and snow lies on the awning.
// scarfForAll borrows a piece of the town square, enlarges it and winds a scarf round it under a
// clip. Transforms and clips on the shared painter must end before the next figures, which use
// plain scene coordinates.
static void stall(Scene& s, double x, double foot, Colour cloth, const QList<Placed>& goods)
{
    s.shadow(x, foot, 400, 60, .35);
    s.fill(QRectF(x - 150, foot - 330, 300, 250), { 0x6A3A2A, 0xC8783C });
    s.glow(x, foot - 220, 220, 0xFFC060, .8);
    for (const int side : { -1, 1 })
        s.bar({ x + side * 150, foot - 340 }, { x + side * 150, foot - 10 }, 20, 0xA8683A);
    // The goods have scene coordinates of their own, so they don't move along with x and foot. The
    // counter follows and hides what reaches below foot - 120.
    s.things(goods);
    s.boards({ x - 164, foot - 120, 328, 120 }, 3, 0xC07A44);
    s.awning({ x - 180, foot - 380, 360, 70 }, cloth, 6);
    QPainterPath snow({ x - 196, foot - 366 });
    snow.cubicTo({ x - 190, foot - 440 }, { x + 190, foot - 440 }, { x + 196, foot - 366 });
    snow.cubicTo({ x + 150, foot - 340 }, { x + 110, foot - 384 }, { x + 50, foot - 360 });
    snow.cubicTo({ x, foot - 336 }, { x - 60, foot - 384 }, { x - 100, foot - 358 });
    snow.cubicTo({ x - 140, foot - 340 }, { x - 180, foot - 344 }, { x - 196, foot - 366 });
    s.fill(snow, { 0xFFFFFF, 0xD0E2F8 });
}

void scarfForAll(Scene& s)
{
    const QList<Colour> red { 0xF0524A, 0xFFF3DC }, green { 0x2FA46A, 0xFFE9A8 }, blue { 0x4A78D8, 0xFFF3DC },
        violet { 0x9858EA, 0xFFD45C }, gold { 0xFFB83A, 0xF0524A };
    s.fill(QRectF(0, 0, 1080, 1000), { 0x101C5C, 0x2C48A8, 0x8A98E8, 0xFFC8C4, 0xFFE6C8 });
    s.stars(110, 520);
    s.glow(540, 800, 800, 0xFFE0C0, .6);
    s.land({ 640, 560, 640, 590, 650, 560, 640 }, 1000, { 0xD8E2FC, 0x9CB4EC });
    s.pines(770, 150, 0x6A86CC);
    for (const auto& [x, height, wall, roof] :
        { std::tuple(70., 210., 0xF3C8A0u, 0x8A4A9Au), { 262., 170., 0xC8D8F4u, 0x4A6FB8u },
            { 818., 170., 0xFFE0B0u, 0xC0504Au }, { 1010., 210., 0xF0B8B8u, 0x4A6FB8u } }) {
        // Kept in a variable because the house and the snow on it must get the same measures.
        const House house { .x = x,
            .foot = 950,
            .width = 178,
            .height = height,
            .roofHeight = 112,
            .wall = wall,
            .roof = roof,
            .lit = true,
            .haze = .08,
            .air = 0xC8D4F8 };
        s.house(house);
        s.snowOn(house);
    }
    s.thing("🎄", 540, 1010, 620, hidden);
    s.glow(540, 440, 230, 0xFFE07A, .8);
    // The strings start at either side of the tree and end at -20 and 1100, beyond the edges of
    // the picture.
    for (const int side : { -1, 1 })
        s.lights({ 540. + side * 30, 500 }, { 540. + side * 560, 640 }, 70, 8, { 0xFF6A5E, 0xFFE07A, 0x8AE0A0 });
    s.land({ 950, 930, 940, 930, 950 }, 2160, { 0xF0F4FF, 0xC4D6F8, 0x9CB8EC });
    s.glow(540, 1060, 420, 0xFFD8A0, .5);

    for (int i = 0; i < 150; ++i) {
        const double near = s.chance(0, 1);
        // Squaring keeps most flakes small: near = .5 gives 3 + 2 = 5, while 1 gives 11. Bigger
        // flakes are also less transparent. They are painted before the stalls and the people, so
        // they fall behind them.
        s.ball(s.chance(0, 1080), s.chance(0, 1100), 3 + 8 * near * near, 0xFFFFFF, .6 + .35 * near);
    }

    for (const auto& [x, foot] : { std::pair(420., 1010.), { 680., 1030. }, { 380., 1110. }, { 700., 1140. } })
        s.drift(x, foot, 300, 50);
    stall(s, 130, 1230, 0xE0483E,
        { { andrew, 150, 1160, 210, hidden }, { "🥨", 34, 1124, 84, hidden }, { "🍪", 246, 1120, 66, hidden } });
    stall(s, 950, 1230, 0x2FA46A,
        { { rosalie, 940, 1160, 210, hidden }, { "🧸", 1044, 1122, 90, hidden },
            { "🕯️", 832, 1120, 76, hidden } });
    s.things({ { "🎁", 410, 1040, 96 }, { "🎁", 664, 1046, 106 }, { "🫎", 540, 1140, 220, hidden } });
    s.inScarf(george, 352, 1290, 230, green);
    s.inScarf(lily, 728, 1290, 230, gold);
    s.drift(290, 1330, 330, 80);
    s.drift(790, 1330, 330, 80);

    s.painter.save();
    s.painter.translate(540, 1400);
    s.painter.scale(1.22, 1.22);
    // Together these steps enlarge the piece about one point: (540, 1360) lands on (540, 1400),
    // and the rest grows away from it by 1.22.
    s.painter.translate(-540, -1360);
    squarePieces[0].paint(s);
    s.painter.restore();
    s.drift(540, 1164, 300, 74);
    QPainterPath end({ 630, 1230 });
    end.cubicTo({ 680, 1330 }, { 630, 1420 }, { 670, 1480 });
    end.cubicTo({ 700, 1540 }, { 800, 1530 }, { 850, 1450 });
    // The hanging end reaches outside the clip below, so it is painted before it; the windings
    // then cover its start.
    s.scarf(end, 62, red);
    // Narrows downwards, so the windings end at the slanting sides instead of sticking out into
    // the air.
    s.painter.setClipPath(
        polygon({ { 366, 1130 }, { 714, 1130 }, { 690, 1220 }, { 610, 1320 }, { 470, 1320 }, { 390, 1220 } }));
    // The lower winding comes first, and the upper, wider one overlaps it. Each sags by 43 in the
    // middle: for y = 1250 from 1220 at the ends to 1263.
    for (const auto& [y, half] : { std::pair(1250., 128.), { 1206., 158. } }) {
        QPainterPath wound({ 520 - half, y - 30 });
        wound.quadTo({ 540, y + 56 }, { 560 + half, y - 30 });
        s.scarf(wound, 58, red);
    }
    s.painter.setClipping(false);

    s.inScarf(victoria, 900, 1540, 320, violet);
    s.inScarf(max, 215, 1540, 300, blue);
    s.drift(940, 1600, 460, 130);
    s.drift(140, 1600, 480, 130);
    s.things({ { "🎁", 90, 1800, 190 }, { "🎁", 190, 1880, 130 }, { "⛄", 970, 1870, 270 }, { "🧶", 840, 1950, 100 } });
    s.shade({ 0xFFFFFF, 0xF4F0FF, 0xB4C0F0 }, .45);
    s.glow(540, 1000, 900, 0xFFC890, .22);
}
