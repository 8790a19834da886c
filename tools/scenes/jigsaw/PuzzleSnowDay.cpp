// A snowball fight on the square: two walls, two teams, and Mr William in between.
#include "tools/scenes/drawing/Townsfolk.h"

// Paints the snowball fight from the sky to the foreground on one Scene, where later calls cover
// earlier ones. snowballSaturday sets the houses round the town hall, lets the snow fall, and then
// places the teams, with a wall painted after each pair so that they look out over it. The two
// flying balls come last and pass in front of everything. The helpers take absolute positions, so
// a team and its wall must be moved together.
static void snowWall(Scene& s, double x, double foot, double width)
{
    s.shadow(x, foot, width * 1.15, 60, .3);
    constexpr double height = 62;
    // This darker slab fills the gaps between the blocks. It begins at 2.8 heights, below the top
    // of the third row, so it doesn't stick out above them.
    s.fill(
        rounded({ x - width / 2 + 8, foot - 2.8 * height, width - 24, 2.8 * height - 6 }, 16), { 0xB8CCF0, 0x9CB8E8 });
    // The middle row has three blocks, moved by half a block, and the others four. With x = 196
    // and width 400 the bottom row starts at -4 and the middle one at 46.
    for (int row = 0; row < 3; ++row)
        for (int i = 0; i < 4 - row % 2; ++i) {
            const double each = width / 4;
            s.fill(rounded(
                       { x - width / 2 + each * (i + .5 * (row % 2)), foot - height * (row + 1), each - 4, height - 3 },
                       16),
                { 0xFFFFFF, 0xE4EEFF, 0xB4CCF4 });
        }
}

static void snowFlag(Scene& s, double x, double foot, Colour colour)
{
    s.bar({ x, foot }, { x, foot - 210 }, 12, 0xB8733C);
    QPainterPath cloth({ x + 4, foot - 210 });
    cloth.cubicTo({ x + 40, foot - 230 }, { x + 60, foot - 180 }, { x + 96, foot - 200 });
    cloth.lineTo(x + 96, foot - 140);
    cloth.cubicTo({ x + 60, foot - 120 }, { x + 40, foot - 170 }, { x + 4, foot - 150 });
    s.round(cloth, colour);
}

static void snowball(Scene& s, QPointF from, QPointF to, double height, double size)
{
    QPainterPath way(from);
    // Such a curve rises only half as high as its control point, hence the 2. From (300, 640) to
    // (744, 560) with height 130 the control is (522, 340), and the ball passes (522, 470), 130
    // above the straight line.
    way.quadTo((from + to) / 2 - QPointF(0, 2 * height), to);
    // The trail goes from .35 to .935 of the way, growing and getting denser. pointAtPercent takes
    // 0 to 1, so with this step more than 15 balls would run past the end.
    for (int i = 0; i < 14; ++i) {
        const QPointF at = way.pointAtPercent(.35 + i * .045);
        s.ball(at.x(), at.y(), size * (.1 + .028 * i), 0xFFFFFF, .2 + .03 * i);
    }
    s.ball(to.x(), to.y(), size, 0xFFFFFF);
}

static void townHall(Scene& s, double x, double foot)
{
    const House tower { .x = x,
        .foot = foot,
        .width = 190,
        .height = 440,
        .roofHeight = 88,
        .wall = 0xFFE3B8,
        .roof = 0x4A5A9A,
        .floors = 3,
        .columns = 1 };
    s.house(tower);
    // The snow gets the same House as the walls did, so it fits the roof; it has to come after the
    // house.
    s.snowOn(tower);
    s.clock(x, foot - 370, 66, 10.5);
}

void snowballSaturday(Scene& s)
{
    const QList<Colour> red { 0xF0524A, 0xFFF3DC }, blue { 0x3A7AE0, 0xFFF3DC }, violet { 0x9858EA, 0xFFD45C };
    s.fill(s.all, { 0x4AA4EC, 0xA8DCFC, 0xE8F6FF });
    s.rays(300, 90, 900, 0xFFFFF0, .4);
    s.sun(300, 96, 56, 0xFFFBE0);
    s.things({ { "☁️", 100, 190, 190, hidden }, { "☁️", 760, 190, 190, hidden },
        { "☁️", 1010, 270, 150, hidden }, { "🕊️", 936, 96, 76, { .flip = true, .ground = 0 } } });
    s.land({ 330, 250, 320, 240, 330, 260, 320 }, 700, { 0xF4FAFF, 0xC8DCF8 });
    s.pines(420, 130, 0x7FAECB);
    const QList<Colour> walls { 0xFFC44A, 0xF0705A, 0x5AC0A8, 0xF09AC0, 0x6A8AE0 },
        roofs { 0x8A4A6A, 0x4A5A9A, 0x9A5A3A, 0x4A7A8A, 0x8A3A4A };
    // Place 2 is left out, for 100 + 220 * 2 = 540 is where the town hall stands.
    for (const int i : { 0, 1, 3, 4 }) {
        const House house { .x = 100. + 220 * i,
            .foot = 610,
            .width = 204,
            .height = 210. + 50 * (i % 2),
            .roofHeight = 120,
            .wall = walls[i],
            .roof = roofs[i],
            .lit = i % 2 == 0 };
        s.house(house);
        s.snowOn(house);
    }
    townHall(s, 540, 620);
    s.land({ 610, 596, 606, 596, 610 }, 1360, { 0xFFFFFF, 0xE0EAFC, 0xB4CCF4 });
    s.lights({ -20, 350 }, { 540, 350 }, 50, 7, { 0xFF6A5E, 0xFFE07A, 0x7AE0A0 });
    s.lights({ 540, 350 }, { 1100, 350 }, 50, 7, { 0xFF6A5E, 0xFFE07A, 0x7AE0A0 });
    s.things({ { "🎄", 430, 680, 180 }, { "🎄", 660, 680, 170 } });

    for (int i = 0; i < 150; ++i) // it snows behind the faces, not on them
        s.ball(s.chance(0, 1080), s.chance(0, 1360), s.chance(2, 8), 0xFFFFFF, .8);

    s.inScarf(victoria, 90, 800, 230, red);
    s.inScarf(george, 292, 800, 226, red);
    // The wall rises to 910 - 3 * 62 = 724, and the team stands at 800, so it hides them below
    // that height and leaves the faces free.
    snowWall(s, 196, 910, 400);
    s.inScarf(lily, 800, 800, 226, blue);
    s.inScarf(andrew, 990, 800, 240, blue);
    snowWall(s, 890, 910, 400);
    snowFlag(s, 400, 900, 0xF0524A);
    snowFlag(s, 682, 900, 0x3A7AE0);

    s.inScarf(william, 540, 1040, 250, violet); // Mr William only came for his newspaper
    s.thing("☂️", 470, 900, 170, { .turn = -12, .ground = 0 });
    for (const auto& [x, foot, width] : { std::tuple(540., 1064., 360.), { 1000., 1090., 260. } })
        s.drift(x, foot, width, 70);
    s.things({ { "🗞️", 640, 1080, 96 }, { "⛄", 150, 1300, 330 }, { "🤾🏻", 800, 1210, 290, { .flip = true } },
        { "🛷", 980, 1340, 190 }, { "🐕", 420, 1330, 180 }, { "🐿️", 836, 1340, 120 },
        { "🧤", 330, 1060, 84, { .turn = 30 } } });
    // A pile of three, two and one: balls are 56 apart, and a row starts 28 further right and 46
    // higher than the one below.
    for (const auto& [x, y] :
        { std::pair(570, 1312), { 626, 1312 }, { 682, 1312 }, { 598, 1266 }, { 654, 1266 }, { 626, 1220 } })
        s.ball(x, y, 30, 0xFFFFFF);
    snowball(s, { 300, 640 }, { 744, 560 }, 130, 28);
    snowball(s, { 820, 640 }, { 372, 470 }, 120, 26);
}
