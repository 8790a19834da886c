// The egg hunt on the hill above the town: everybody looks, and the hen knows.
#include "tools/scenes/drawing/Townsfolk.h"

// Draws an egg standing on foot, with a band and two rows of dots. It is shaped around its middle,
// so that turn tilts it there, while the shadow stays level.
static void egg(Scene& s, double x, double foot, double size, Colour colour, Colour band, double turn = 0)
{
    s.shadow(x, foot, size * .8, size * .2, .3);
    s.painter.save();
    s.painter.translate(x, foot - size / 2);
    s.painter.rotate(turn);
    QPainterPath shell({ 0, -size / 2 });
    shell.cubicTo({ size * .3, -size / 2 }, { size * .4, -size * .02 }, { size * .38, size * .14 });
    // The control points at .62 pull the curve down to exactly .5 of the size, so the upright egg
    // touches foot. It is widest, at .38 to either side, a little below the middle.
    shell.cubicTo({ size * .36, size * .62 }, { -size * .36, size * .62 }, { -size * .38, size * .14 });
    shell.cubicTo({ -size * .4, -size * .02 }, { -size * .3, -size / 2 }, { 0, -size / 2 });
    s.round(shell, colour);
    // The band is as wide as the egg is high and would stick out on both sides; the clip trims it
    // and the dots to the shell. The restore at the end removes the clip.
    s.painter.setClipPath(shell);
    s.fill(QRectF(-size / 2, -size * .06, size, size * .17), { lighter(band, 112), band }, .95);
    for (int i = -2; i <= 2; ++i) {
        s.ball(i * size * .17, -size * .19, size * .04, band);
        s.ball(i * size * .17, size * .24, size * .04, band);
    }
    s.painter.restore();
}

// People and animals hide by the order of painting: first the seeker, then the bush in front.
// Swapping such a pair would put the figure before its hiding place.
void eggHunt(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1000), { 0x58B8F4, 0xB4E4FB, 0xFFE6EC, 0xFFF6DC });
    s.rays(860, 230, 1500, 0xFFFBE0, .4);
    s.glow(860, 230, 620, 0xFFF3B8, .95);
    s.things({ { "☁️", 250, 350, 300, hidden }, { "☁️", 560, 260, 190, hidden },
        { "☁️", 1010, 520, 240, hidden } });
    s.land({ 700, 640, 690, 620, 660, 610 }, 1100, { 0xC6EBD2, 0x9ADAB0 });
    s.pines(735, 90, 0x9CD6B4);
    s.street(7,
        { .x = 80,
            .foot = 850,
            .width = 128,
            .height = 100,
            .roofHeight = 74,
            .door = 0,
            .floors = 1,
            .haze = .15,
            .air = 0xDDF2E0 },
        { 0xFFE6C0, 0xFFD3C4, 0xD8ECF8 }, { 0xD9694A, 0x5A8FC0, 0xC8553F });
    s.land({ 830, 860, 850, 800, 780, 800 }, 1400, { 0xC4EE84, 0x8FD35A });
    s.lights({ -20, 760 }, { 700, 700 }, 90, 9, { 0xFF9AB0, 0xFFE07A, 0x9AD8F8 });

    s.tree(930, 1130, 600, 0xFBB4CA, "🌸");
    s.tree(40, 1020, 380, 0xFBB4CA, "🌸");
    s.thing(max, 420, 1040, 190, hidden);
    // Reaches from 960 to 1080, while the boy stands from 850 to 1040, so about his upper 110
    // pixels look out.
    s.bush(390, 1080, 300, 120, 0x6FBF4A, 2);
    egg(s, 560, 1060, 62, 0x8CD0F0, 0xFFFFFF, 12);
    s.land({ 1030, 1070, 1090, 1080, 1120, 1110 }, 2160, { 0xB4E868, 0x7CCB4C, 0x56AE3C });

    s.thing(victoria, 830, 1330, 290, hidden);
    s.thing(lily, 210, 1350, 300, hidden);
    // These two bushes start at about 1210 and 1220 and cover the lower half of the figures behind
    // them.
    s.bush(170, 1400, 420, 190, 0x66B84A, 6);
    s.bush(870, 1390, 400, 170, 0x70C04E, 9);
    egg(s, 395, 1400, 92, 0xFFC24A, 0xE8606A, -16);
    egg(s, 660, 1390, 84, 0xF490B4, 0xFFF3C8, 20);

    s.thing("🐔", 530, 1470, 240, hidden); // the hen sits on the egg that nobody finds
    egg(s, 420, 1520, 84, 0x9A7AE0, 0xFFE07A, -18);
    egg(s, 640, 1520, 84, 0x5EC8B0, 0xFFFFFF, 18);
    // The straw comes after the hen and covers her from about 1430 down, so that she sits in it.
    s.bush(530, 1540, 320, 110, 0xE8BC5E, 4);
    s.things({ { "🐇", 930, 1560, 180, { .flip = true } }, { "🐰", 120, 1590, 150, hidden } });
    // Painted after the rabbit at 120, whose lower part it hides.
    s.bush(110, 1640, 330, 130, 0x5CAE44, 12);

    // The remainder of x picks the flower: 300, 960 and 90 are divisible by three and get the
    // yellow one, the others a tulip. Moving a flower sideways can thus change its kind.
    for (const auto& [x, foot, size] : { std::tuple(300., 1600., 110.), { 760., 1640., 120. }, { 380., 1760., 130. },
             { 960., 1760., 150. }, { 90., 1830., 150. }, { 680., 1850., 140. } })
        s.thing(int(x) % 3 ? "🌷" : "🌼", x, foot, size, { .ground = .2 });
    egg(s, 840, 1790, 120, 0x74C4F4, 0xF48AA8, 14);
    egg(s, 230, 1800, 128, 0xF2766E, 0xFFE9A8, -12);
    s.things({ { "🧺", 540, 1900, 230 }, { "🐥", 390, 1930, 100 }, { "🐥", 710, 1960, 90, { .flip = true } },
        { "🌷", 130, 2090, 210 }, { "🌼", 320, 2110, 170 }, { "🌷", 950, 2080, 220 }, { "🌼", 790, 2120, 160 } });
    // Butterflies are in the air, so their ground is 0 and thing() draws no shadow.
    s.things({ { "🦋", 620, 960, 84, { .turn = 14, .ground = 0 } },
        { "🦋", 330, 900, 70, { .turn = -18, .ground = 0 } } });
    for (int i = 0; i < 18; ++i) // blossoms in the wind
        s.thing("🌸", s.chance(0, 1080), s.chance(700, 1900), s.chance(20, 38), hidden);
    // Covers the finished picture, blossoms included, with a little sunlight.
    s.glow(860, 500, 1300, 0xFFF3C0, .25);
}
