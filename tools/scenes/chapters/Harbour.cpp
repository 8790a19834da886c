// The harbour at dusk: the lighthouse works, and the boats are coming home.
#include "tools/scenes/drawing/Townsfolk.h"

// Works from the sky down to the quay. The water must follow the far shore and the lighthouse, and
// the boats must follow the water.
void harbour(Scene& s)
{
    // Street and sailing boats fade towards this one colour, so they seem to lie in the same
    // evening air.
    constexpr Colour air = 0xE8808A;
    s.fill(QRectF(0, 0, 1080, 900), { 0x27347E, 0x7A4E9A, 0xE8707E, 0xFFB067, 0xFFE08A });
    s.stars(80, 420);
    s.rays(330, 850, 1400, 0xFFD88A, .3);
    s.sun(330, 850, 104, 0xFFE9B0);
    s.things({ { "☁️", 230, 470, 300, away(.55, 0xD86A8A) }, { "☁️", 620, 360, 240, away(.6, 0xA85A98) } });
    s.land({ 880, 890, 885, 850, 790, 770 }, 900, { 0xA85A8A, 0xC86A7A });
    s.street(4,
        { .x = 590,
            .foot = 876,
            .width = 90,
            .height = 92,
            .roofHeight = 56,
            .door = 0,
            .lit = true,
            .haze = .3,
            .air = air },
        { 0xF0B090, 0xF6C8A0 }, { 0x7A4A80, 0xA84A68 });
    s.lighthouse(930, 890, 600);
    s.water(900, 1480, 0x3A3F8E, .66);
    s.glow(330, 980, 420, 0xFFC86A, .75);
    // Both beams and the glow after them start from the lamp at 930, 398, which is 492 above the
    // lighthouse's foot. If the lighthouse moves, these three must be moved by hand.
    s.beam({ 930, 398 }, { -160, 610 }, 170, 0xFFF0B0);
    s.beam({ 930, 398 }, { 1260, 330 }, 60, 0xFFF0B0);
    s.glow(930, 398, 190, 0xFFF0B0, 1);

    // The five boats follow by rising foot, 985 to 1270, so the nearer ones overlap the farther.
    s.thing("⛵️", 600, 985, 120, away(.2, air));
    s.boat(180, 1040, 210, 0x2F8DB0);
    s.boat(760, 1100, 250, 0x57A05A, true);
    s.thing("⛵️", 400, 1140, 190, away(.1, air));
    s.boat(610, 1270, 380, 0xE0524A);
    s.things({ { "🐬", 920, 1290, 170, hidden }, { "🐳", 150, 1280, 190, hidden } });

    s.thing(george, 300, 1510, 300, hidden);
    s.thing(william, 760, 1510, 290, hidden);
    s.thing(lily, 530, 1500, 250, hidden);
    s.thing(robert, 980, 1520, 280, hidden);
    s.thing(max, 90, 1520, 250, hidden);
    // The planks begin at 1470, above the feet at 1500 to 1520, and hide them because they are
    // drawn later.
    s.boards({ -20, 1470, 1120, 150 }, 1, 0xC8908A);
    s.bar({ -20, 1468 }, { 1100, 1468 }, 34, 0xF0BCA0);
    s.cobbles(1610, 2160, 0xC8969A);
    for (const double x : { 190., 420., 650., 880. }) {
        s.thing("🏮", x, 1600, 110, hidden);
        s.glow(x, 1545, 200, 0xFFA04A, .7);
    }
    s.things({ { "⚓️", 170, 1800, 230 }, { "🧺", 860, 1790, 210 }, { "🐟", 840, 1690, 110, hidden },
        { "🪢", 520, 1780, 160 }, { "🦀", 650, 1810, 110 } });
    s.shadow(645, 1470, 114, 29);
    s.shadow(426, 1470, 133, 34);
    // This tints whatever is already there, lanterns included; only the last glow lies on top of
    // it.
    s.shade({ 0xFFFFFF, 0xFFF0E8, 0xC8A8D0 }, .4);
    s.glow(330, 900, 1100, 0xFF9A5A, .3);
}
