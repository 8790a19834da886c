// Dancing in the street, under all the lanterns that the town has.
#include "tools/scenes/drawing/Townsfolk.h"

// Paints the party from the night sky to the dancers in front, on one Scene where later calls
// cover earlier ones. dancingInTheStreet sets the houses, the cobbles and the stage, strews
// confetti over them, and then adds trucks and dancers, which the confetti doesn't cover. truck
// and stage work alike: first the lit back, then the people, then the counter or the boards that
// hide their lower edge. The last shade tints the whole picture.
static void truck(Scene& s, double x, double foot, Colour colour, const char* cook, const QList<Placed>& goods)
{
    s.shadow(x, foot, 380, 56, .5);
    for (const int side : { -1, 1 }) {
        s.ball(x + side * 98, foot - 30, 36, 0x3A2A4A);
        s.ball(x + side * 98, foot - 30, 15, 0xFFE9C0);
    }
    // The body ends at foot - 38 and is painted after the wheels, so it covers their upper part.
    s.round(rounded({ x - 160, foot - 300, 320, 262 }, 34), colour);
    s.fill(rounded({ x - 128, foot - 246, 256, 130 }, 12), { 0xFFE9A0, 0xF0A040 });
    s.thing(cook, x - 20, foot - 112, 146, hidden);
    // The goods have positions in the picture, not in the truck. With foot 980 the counter is at
    // 868 and the burger at 872, just behind it; a truck that moves needs new numbers for its
    // goods.
    s.things(goods);
    s.bar({ x - 134, foot - 112 }, { x + 134, foot - 112 }, 18, 0xFFF3DC);
    s.awning({ x - 140, foot - 274, 280, 36 }, 0xF0524A, 8);
    s.glow(x, foot - 180, 190, 0xFFC860, .55);
}

static void stage(Scene& s)
{
    s.fill(rounded({ 250, 430, 580, 330 }, 40), { 0x8A2A6A, 0xC84A7A });
    for (int fold = 0; fold < 11; ++fold)
        s.fill(rounded({ 262. + fold * 52, 440, 26, 300 }, 12), { 0xFF8AA0, 0xB0386A }, .35);
    s.glow(540, 560, 330, 0xFFD07A, .75);
    s.awning({ 228, 400, 624, 62 }, 0xFFB83A, 12);
    s.things({ { "🥁", 392, 740, 130, hidden }, { "🎹", 710, 740, 120, hidden } });
    s.thing(george, 330, 748, 190, hidden);
    s.thing("👩🏼‍🎤", 540, 750, 236, hidden);
    s.thing(robert, 752, 748, 190, hidden);
    // The instruments follow their players, or the players would cover them.
    s.things({ { "🪗", 330, 758, 120, hidden }, { "🎺", 752, 748, 120, { .turn = -20, .ground = 0 } } });
    s.boards({ 236, 744, 608, 70 }, 2, 0xB8683A);
    s.lights({ 244, 752 }, { 836, 752 }, 12, 9, { 0xFFD45C, 0xFF8AC0, 0x7AE0FF });
}

void dancingInTheStreet(Scene& s)
{
    s.fill(s.all, { 0x180E4A, 0x3A1E7E, 0x8A3AA0, 0xE0608A });
    s.stars(90, 420);
    s.firework(130, 140, 130, 0xFF7AB0);
    s.firework(560, 110, 110, 0xFFD45C);
    s.firework(900, 170, 140, 0x6AE0FF);
    s.things({ { "🎡", 200, 570, 370, hidden } });
    const QList<Colour> walls { 0xE88AA8, 0xF0B070, 0x8AB0E8 }, roofs { 0x5A3A9A, 0x3A5AA8, 0x9A3A7A };
    s.street(6,
        { .x = 70,
            .foot = 760,
            .width = 180,
            .height = 210,
            .roofHeight = 110,
            .door = 0,
            .lit = true,
            .haze = .12,
            .air = 0x5A2A8A },
        walls, roofs);
    s.cobbles(760, 1360, 0xB87AB8);
    s.glow(540, 980, 620, 0xFFA0C0, .5);
    const QList<Colour> colours { 0xFF6A8A, 0xFFD45C, 0x6AE08A, 0x6AC8FF };
    stage(s);
    // The two strings share the point (540, 330), so that they hang as one across the street.
    s.lights({ -20, 250 }, { 540, 330 }, 70, 9, colours);
    s.lights({ 540, 330 }, { 1100, 230 }, 70, 9, colours);

    for (int i = 0; i < 170; ++i) { // confetti
        s.painter.save();
        // Moving before turning spins each paper about its own middle, which is the origin of the
        // little rectangle. The other way round it would swing about the corner of the picture,
        // and without the restore the moves would add up.
        s.painter.translate(s.chance(0, 1080), s.chance(0, 1360));
        s.painter.rotate(s.chance(0, 180));
        // The 4 is the length of colours and has to change with it.
        s.fill(rounded({ -8, -4, 16, 8 }, 3), { colours[i % 4] }, .9);
        s.painter.restore();
    }
    truck(s, 110, 980, 0x3AA8C8, andrew, { { "🍔", 190, 872, 70, hidden } });
    truck(s, 972, 980, 0x9A5AE0, rosalie, { { "🍦", 1040, 872, 74, hidden } });
    s.shadow(930, 1300, 380, 90, .5);
    // Two equal ovals, the lower one darker, make a platform 12 thick for the carousel horse.
    s.fill(oval({ 930, 1290 }, 160, 36), { 0xB83A7A, 0xB83A7A });
    s.fill(oval({ 930, 1278 }, 160, 36), { 0xFFE08A, 0xFFB04A });
    s.things({ { "💃🏼", 400, 1090, 280 }, { "🕺🏻", 650, 1080, 280 }, { dancingVictoria, 180, 1280, 300 },
        { "🕺🏽", 500, 1330, 290, { .flip = true } }, { "🎠", 930, 1290, 300, hidden }, { "🐩", 740, 1330, 170 } });
    s.thing("🤸🏾", 530, 950, 170);
    s.things({ { "🎈", 330, 220, 104, hidden }, { "🎈", 750, 250, 92, { .turn = 12, .ground = 0 } } });
    s.things({ { "🎈", 60, 700, 120, hidden }, { "🎈", 1010, 660, 130, hidden }, { "🎉", 340, 1340, 110 } });
    s.shade({ 0xFFFFFF, 0xFFF0FF, 0xC8B0F0 }, .3);
}
