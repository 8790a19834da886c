// Our neighbours, each at their trade.
#include "tools/scenes/album/Postcards.h"
#include "tools/scenes/drawing/Townsfolk.h"

// Somebody who stands so near that only the upper half is in the picture, with a light behind.
static void portrait(Scene& s, const char* who, double x, double size, Colour light = 0xFFF6D0, bool flip = false)
{
    // The light is centred higher for a larger figure: size 1000 puts it at 580, size 900 at 640.
    // It also falls on what is already painted, so the background must be finished before a
    // portrait is called.
    s.glow(x, 1180 - size * .6, size * .75, light, .55);
    // The foot goes below the picture's lower edge at 1200 by a share of the size, 65 for a size
    // of 1000.
    s.thing(who, x, 1200 + size * .065, size, { .flip = flip, .ground = 0 });
}

static void halfBridge(Scene& s)
{
    // Gives a point on the bridge at height y. Side -1 and 1 are the two edges, and 0 is the
    // middle, at 560. Half the width is 130 at 620 and grows to 884 at 1200, so everything placed
    // through here keeps the same perspective.
    const auto edge = [](double y, double side) { return QPointF(560 + side * (130 + (y - 620) * 1.3), y); };
    for (const double side : { .45, 1. })
        s.bar(edge(620, side), edge(1200, side), 34, 0xB88A68);
    // Planks grow towards the viewer: the first step is 14, the next 16.8, and so on. The step is
    // never less than 14, so the loop ends. The body must set next before the loop moves y on to
    // it.
    for (double y = 620, next = 0; y < 1200; y = next) {
        next = y + 14 + (y - 620) * .2;
        const double end = s.chance(0, .22); // the plank ends there, and the river is seen
        // Each plank stops 6 short of the next one, which leaves a gap to see through.
        s.fill(polygon({ edge(y, -1), edge(y, end), edge(next - 6, end), edge(next - 6, -1) }), { 0xFFCB80, 0xE89C50 });
    }
    // Multiplying spreads the posts as they come nearer: 640, 742, 861, 999 and 1159, five in all.
    // Their height grows from 64 to about 479, and their thickness grows too.
    for (double y = 640; y < 1200; y *= 1.16)
        s.bar(edge(y, -.97), edge(y, -.97) - QPointF(0, (y - 560) * .8), 6 + (y - 620) * .06, 0xD98A48);
}

static void alexOnTheBridge(Scene& s)
{
    // One colour ends the sky and tints the clouds and the roofs, so that far things melt into the
    // same air.
    constexpr Colour air = 0xFFE9C8;
    s.fill(s.all, { 0x5CB8F0, 0xC8EEF6, air });
    s.things({ { "☁️", 860, 240, 330, away(.2, air) }, { "☁️", 130, 170, 220, away(.3, air) } });
    s.land({ 440, 390, 420, 400, 440 }, 700, { 0xB8DC8C, 0x8CC878 });
    s.roofs(500, 110, { air, .35 });
    s.water(620, 1200, 0x2F9FC8, .5);
    // Needs the water beneath it already, since the river shows between the planks.
    halfBridge(s);
    s.thing("🚧", 800, 720, 190, { .turn = 7, .ground = 0 });
    s.thing("🦆", 900, 990, 230, hidden);
    portrait(s, alex, 390, 1000);
}

static void andrewAtEight(Scene& s) // eight in the morning: the baker's day is over
{
    s.bricks(0xF0A468);
    s.boards({ 760, 290, 340, 34 }, 1, 0x9A5C32);
    // The bread stands at 302 and 296, a little below the shelf's upper edge at 290, so it rests
    // on the wood and does not hover.
    s.things({ { "🥖", 860, 302, 210, hidden }, { "🍞", 1010, 296, 170, hidden }, { "🕗", 220, 390, 300, hidden } });
    s.boards({ 0, 900, 1080, 300 }, 3, 0xB8703C);
    s.thing("🛏️", 230, 1010, 620, { .flip = true });
    s.thing("💤", 260, 700, 270, hidden);
    portrait(s, andrew, 680, 900);
}

static void benjaminsMill(Scene& s) // Benjamin has painted the mill green, and the sheep, too
{
    constexpr Colour green = 0x5CD83A;
    s.fill(s.all, { 0x9A8AF0, 0xE8B0E8, 0xFFE0D0 });
    s.thing("☁️", 880, 300, 340, away(.3, 0xFFC0E8));
    s.land({ 760, 690, 700, 760, 800 }, 1200, { 0xFFD27A, 0xF09A5A });
    s.windmill(330, 800, 640, green);
    // The sheep is mixed half and half with the mill's own green. Both take it from the one
    // constant.
    s.thing("🐑", 130, 1010, 290, { .haze = .5, .air = green });
    portrait(s, benjamin, 700, 1000, 0xFFF6D0, true);
}

static void georgeAndTheFish(Scene& s)
{
    s.fill(s.all, { 0x4A2E88, 0xC84A80, 0xFF7E5A, 0xFFC878 });
    s.rays(300, 640, 1100, 0xFFD88A, .35);
    s.sun(300, 640, 130, 0xFFE0A0);
    s.lighthouse(960, 700, 560);
    s.water(690, 1200, 0x4A3A9A, .6);
    s.thing("🐋", 850, 1060, 500, hidden);
    // The rod's tip at 740, 360 is also where the fishing line begins, so the two must move
    // together.
    s.bar({ 640, 1200 }, { 740, 360 }, 20, 0xB8733C);
    s.painter.strokePath(polygon({ { 740, 360 }, { 628, 900 } }), QPen(QColor(0xFFF3DC), 5));
    portrait(s, george, 370, 1000, 0xFFC08A);
}

static void chalkM(Scene& s, double x, double y)
{
    // One stroke without lifting the chalk: up the left stem, then over each arch, down to the
    // foot and back up to y + 20, where the next arch leaves the stem. For x = 78 the stems stand
    // at 78, 152 and 226.
    QPainterPath letter({ x, y + 140 });
    letter.lineTo(x, y);
    for (const double right : { x + 74, x + 148 }) {
        letter.cubicTo({ right - 60, y - 30 }, { right, y - 30 }, { right, y + 30 });
        letter.lineTo(right, y + 140);
        letter.lineTo(right, y + 20);
    }
    s.painter.strokePath(letter, QPen(QColor(0xF8FFF4), 20, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

static void lenasBoard(Scene& s) // Lena's blackboard: "tomorrow" has one m
{
    s.fill(s.all, { 0x6AD8E8, 0xE8FBE0 });
    s.bush(60, 1240, 560, 560, 0x7CCB5A, 3);
    s.bush(1040, 1240, 560, 620, 0x6CC05A, 4);
    s.thing(lena, 540, 1275, 1180, hidden);
    chalkM(s, 78, 420);
    chalkM(s, 842, 420);
    // The cross reaches 12 beyond the second letter on the left and 10 on the right, and is
    // painted after it to strike it out.
    s.bar({ 830, 390 }, { 1000, 590 }, 24, 0xFF4A4A);
    s.bar({ 1000, 390 }, { 830, 590 }, 24, 0xFF4A4A);
    s.thing("🐥", 930, 262, 190, hidden);
}

static void lilyOnTheTrail(Scene& s) // Lily follows a trail of jam
{
    s.fill(s.all, { 0x141C58, 0x3C3C98, 0x8A5AB0 });
    s.stars(60, 500);
    s.thing("🌙", 190, 330, 210, hidden);
    s.roofs(860, 270, { 0x4A3A90, .4, true });
    portrait(s, "Lily_1", 600, 980, 0xFFD08A);
    // From here on zero lies at 190, 930 and everything leans 14 degrees to the left. What belongs
    // to the picture's own coordinates has to be painted before this.
    s.painter.translate(190, 930);
    s.painter.rotate(-14);
    s.fill(rounded({ -150, -170, 300, 360 }, 14), { 0xFFFDF4, 0xF3D7A9 });
    // The lines lie at -110, -44, 22 and 88. The last one stops halfway, as the end of a letter
    // does.
    for (int line = 0; line < 4; ++line)
        s.bar({ -100, -110. + 66 * line }, { line == 3 ? 0. : 100., -110. + 66 * line }, 24, 0xE0304A);
}

static void maxAtTheWindow(Scene& s) // Max at a window behind which there is cake
{
    s.boards(s.all, 12, 0xF9A8B0);
    s.window({ 600, 130, 400, 440 }, true, 28);
    s.boards({ 530, 580, 540, 56 }, 1, 0xFFF1D6);
    // The cake stands at 610, within the sill that runs from 580 to 636, so it comes after both
    // window and sill.
    s.thing("🎂", 850, 610, 390, hidden);
    s.awning({ 530, 20, 540, 130 }, 0x25A596, 5);
    portrait(s, max, 395, 880);
}

static void williamAtTheFilm(Scene& s) // William at the cinema: the film is sad
{
    s.fill(s.all, { 0x241040, 0x4A1E58 });
    // The rows go from far to near, 190 apart, while each seat is 400 high, so every row hides the
    // lower part of the one behind. The middle row is shifted by 120, and the darkening falls from
    // 190 to 130 towards the front.
    for (int row = 0; row < 3; ++row)
        for (int seat = 0; seat < 5; ++seat)
            s.round(rounded({ -170. + 250 * seat + 120 * (row % 2), 480. + 190 * row, 230, 400 }, 70),
                darker(0xE0405A, 190 - 30 * row));
    // The lamp, its glow and the beam all start from 900, 170.
    s.ball(900, 170, 40, 0xFFFFF0);
    s.glow(900, 170, 260, 0xBFE8FF, 1);
    s.beam({ 900, 170 }, { -200, 900 }, 420, 0xBFE8FF);
    portrait(s, william, 580, 980, 0x8AC8FF);
    // The tears are placed on William's face and must follow his portrait.
    s.things({ { "💧", 500, 690, 74, hidden }, { "💧", 664, 720, 84, hidden }, { "🍿", 170, 1130, 380, hidden } });
}

static void victoriasScarf(Scene& s) // Victoria's scarf very nearly fits the town
{
    s.gold(540, 420);
    s.roofs(960, 230, { 0xFFE08A, .3 });
    s.shadow(850, 1010, 420, 70);
    s.round(rounded({ 690, 290, 290, 720 }, 20), 0xF7C890);
    s.round(polygon({ { 650, 310 }, { 835, 60 }, { 1020, 310 } }), 0xD9503F);
    s.thing("🕑", 835, 560, 230, hidden);
    // The tower is 690 to 980 wide and the wound part runs from 665 to 1005, so it sticks out on
    // both sides as if it went round. The hanging end is painted first, to come out from under it.
    QPainterPath wound({ 665, 620 }), end({ 900, 660 });
    wound.quadTo({ 835, 700 }, { 1005, 620 });
    end.quadTo({ 960, 800 }, { 930, 1010 });
    s.scarf(end, 130, { 0xF0524A, 0xFFF3DC });
    s.scarf(wound, 140, { 0xFFF3DC, 0xF0524A });
    portrait(s, victoria, 400, 940);
}

// Only whole cards are listed. portrait, halfBridge and chalkM are parts that these cards call.
QList<Postcard> townCards()
{
    return {
        { "Season1_Town_1", alexOnTheBridge },
        { "Season1_Town_2", andrewAtEight },
        { "Season1_Town_3", benjaminsMill },
        { "Season1_Town_4", georgeAndTheFish },
        { "Season1_Town_5", lenasBoard },
        { "Season1_Town_6", lilyOnTheTrail },
        { "Season1_Town_7", maxAtTheWindow },
        { "Season1_Town_8", williamAtTheFilm },
        { "Season1_Town_9", victoriasScarf },
    };
}
