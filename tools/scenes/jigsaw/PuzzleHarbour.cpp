// The boats come home at dusk, and the whole quay waves.
#include "tools/scenes/drawing/Townsfolk.h"

// Paints the harbour at dusk from the sky to the quay, all on one Scene, where later calls cover
// earlier ones. boatsComingHome sets the far shore first, then the water over its lower edge, then
// the boats, and last the people and the quay before them. withCrew paints a sailor before the
// boat, so that the hull hides the lower part of the figure. Positions are absolute.
static void withCrew(Scene& s, const char* who, double x, double foot, double size, Colour hull, bool flip = false)
{
    // Flipping the boat also moves the sailor to the other side of its middle. In the boat of size
    // 440 at x = 500 he is at 632; in the flipped one of 270 at 716 she or he would be at 635.
    s.thing(who, x + (flip ? -.3 : .3) * size, foot - .2 * size, size * .46, { .flip = flip, .ground = 0 });
    s.boat(x, foot, size, hull, flip);
}

void boatsComingHome(Scene& s)
{
    constexpr Colour air = 0xE8808A;
    s.fill(QRectF(0, 0, 1080, 600), { 0x2C3A8E, 0x8A529E, 0xF0707A, 0xFFB067, 0xFFE08A });
    s.stars(46, 200);
    s.rays(320, 560, 1100, 0xFFD88A, .34);
    s.sun(320, 545, 92, 0xFFF0C0);
    s.things({ { "🌙", 96, 176, 108, { .turn = -14, .ground = 0 } }, { "☁️", 390, 210, 250, away(.5, 0xD8709A) },
        { "☁️", 650, 330, 200, away(.5, 0xF08A80) }, { "☁️", 110, 400, 210, away(.5, 0xF08A80) } });
    s.land({ 556, 540, 556, 560, 556, 520, 470, 440 }, 610, { 0xA85A8A, 0xC86A7A });
    s.windmill(130, 550, 150, 0xF0B8A0);
    s.street(4,
        { .x = 520,
            .foot = 578,
            .width = 96,
            .height = 96,
            .roofHeight = 60,
            .door = 0,
            .lit = true,
            .haze = .22,
            .air = air },
        { 0xF0B090, 0xF6C8A0, 0xE89AA0 }, { 0x7A4A80, 0xA84A68 });
    s.lighthouse(950, 600, 560);
    // The water starts at 600 and the land ends at 610, so no gap can open between them.
    s.water(600, 1180, 0x3A3F8E, .66);
    s.glow(320, 690, 380, 0xFFC86A, .8);
    s.things({ { "🕊️", 250, 290, 84, { .turn = -8, .ground = 0 } },
        { "🕊️", 560, 180, 70, { .flip = true, .ground = 0 } }, { "🕊️", 700, 130, 56, hidden },
        { "🕊️", 480, 400, 52, { .flip = true, .ground = 0 } } });
    // Both beams and the glow start from (950, 142), on the axis of the lighthouse. If the tower
    // moves, all three must move with it.
    s.beam({ 950, 142 }, { -120, 330 }, 130, 0xFFF0B0);
    s.beam({ 950, 142 }, { 1300, 90 }, 60, 0xFFF0B0);
    s.glow(950, 142, 170, 0xFFF0B0, 1);

    s.boat(126, 708, 190, 0x2F8DB0);
    s.thing("🦭", 950, 730, 150, hidden);
    withCrew(s, max, 716, 778, 270, 0x57A05A, true);
    s.boat(428, 760, 170, 0xF0A83A);
    s.things({ { "🐳", 120, 900, 190, hidden }, { "🐬", 960, 950, 190, { .turn = -10, .ground = 0 } } });
    withCrew(s, george, 500, 972, 440, 0xE0524A);

    // These five are placed at 1150 and 1155, while the boards begin at 1126 and come later, so
    // they stand behind the edge of the quay.
    s.thing(benjamin, 110, 1150, 230, hidden);
    s.thing(lily, 330, 1150, 220, hidden);
    s.thing(victoria, 545, 1155, 226, hidden);
    s.thing(william, 755, 1150, 234, hidden);
    s.thing(robert, 968, 1155, 226, hidden);
    s.boards({ -20, 1126, 1120, 234 }, 5, 0xC07A6A);
    s.bar({ -20, 1126 }, { 1100, 1126 }, 30, 0xF0BCA0);
    // The lanterns hang at the fifths of the width, 1080 / 5 = 216, which puts them between the
    // five people.
    for (const double x : { 216., 432., 648., 864. }) {
        s.thing("🏮", x, 1240, 104, hidden);
        s.glow(x, 1190, 170, 0xFFA04A, .7);
    }
    s.things({ { "⚓️", 104, 1340, 170 }, { "🪢", 330, 1336, 128 }, { "🐈", 540, 1346, 150 },
        { "🧺", 752, 1346, 160 }, { "🐟", 736, 1266, 92, { .turn = 24, .ground = 0 } }, { "🦀", 950, 1330, 120 } });
    s.shade({ 0xFFFFFF, 0xFFF0E8, 0xD8B8D0 }, .4);
    s.glow(320, 560, 900, 0xFF9A5A, .28);
}
