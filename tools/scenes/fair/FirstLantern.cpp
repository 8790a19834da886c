// Lucky New Year: Mr William has lit the first lantern, and sheds a tear. It is the smoke, he says.
#include "tools/scenes/drawing/Townsfolk.h"
#include "tools/scenes/fair/FairPlaces.h"

// Paints the scene from back to front, so a later call covers an earlier one: sky, fireworks and
// hills, then the tea house, the dragon, William with his lantern, and the ground before them.
// skyLantern draws in units of one lantern and gives the painter back unchanged, so firstLantern
// can place it anywhere in scene coordinates. Moving a call in the sequence changes who stands
// before whom.
static void skyLantern(Scene& s, double x, double y, double size, double turn)
{
    // Laid before the painter is moved, so it needs scene coordinates and the real size.
    s.glow(x, y, size * 1.5, 0xFF9A3A, .6);
    s.painter.save();
    s.painter.translate(x, y);
    // Qt applies the last transform first: the paper is scaled, turned about its own middle, then
    // moved to x, y. At size 92 its bottom edge, from -.3 to .3, is about 55 wide.
    s.painter.rotate(turn);
    s.painter.scale(size, size);
    QPainterPath paper({ -.3, .5 });
    paper.cubicTo({ -.36, .2 }, { -.46, -.1 }, { -.4, -.34 });
    paper.cubicTo({ -.34, -.56 }, { .34, -.56 }, { .4, -.34 });
    paper.cubicTo({ .46, -.1 }, { .36, .2 }, { .3, .5 });
    paper.quadTo({ 0, .58 }, { -.3, .5 });
    s.fill(paper, { 0xF0603A, 0xFF9A3E, 0xFFE08A, 0xFFFBD0 });
    s.fill(oval({ 0, .5 }, .3, .05), { 0xFFFFE8, 0xFFD870 });
    s.painter.restore();
}

void firstLantern(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1000), { 0x160838, 0x4A1054, 0xB02C58, 0xF0745A, 0xFFC080 });
    s.stars(130, 500);
    for (const auto& [x, y, radius, colour] :
        { std::tuple(250., 420., 130., 0xFFD45Cu), { 830., 380., 150., 0xFF9AC0u }, { 560., 260., 100., 0x8AE0F8u } })
        s.firework(x, y, radius, colour);
    s.land({ 880, 830, 850, 800, 840, 820, 880 }, 1000, { 0x9A2C58, 0xB84A58 });
    s.roofs(960, 120, { 0xA83A58, .4, true }, 20);
    tower(s, 640, 966, 330);
    s.water(966, 1560, 0x5A1A58, .42);
    for (const auto& [x, y, size, turn] :
        { std::tuple(420., 640., 92., -6.), { 300., 760., 60., 8. }, { 860., 600., 76., 8. }, { 490., 480., 54., 5. },
            { 700., 440., 46., -8. }, { 910., 790., 50., -5. }, { 150., 590., 60., 4. } })
        skyLantern(s, x, y, size, turn);

    s.fill(QRectF(-10, 1010, 300, 480), { 0xE8483A, 0xA8242A }); // the tea house, where the others wait for Mr William
    for (const double x : { 16., 276. })
        s.bar({ x, 1000 }, { x, 1490 }, 26, 0xF0B030);
    const auto window = oval({ 146, 1280 }, 112, 140);
    s.glow(146, 1280, 260, 0xFFC060, .7);
    s.line(window, 30, QColor(0xF0B030));
    s.fill(window, { 0xFFF0B0, 0xFFB850 });
    // Cuts the two people off at the edge of the window. The clip has to be switched off again
    // after them, or the rest of the scene would show only inside this oval.
    s.painter.setClipPath(window);
    s.things({ { victoria, 196, 1430, 190, hidden }, { lily, 90, 1440, 180, hidden } });
    s.painter.setClipping(false);
    QPainterPath eaves({ -20, 870 });
    eaves.cubicTo({ 130, 880 }, { 220, 980 }, { 360, 990 });
    eaves.cubicTo({ 330, 1050 }, { 250, 1056 }, { -20, 1050 });
    // The same shape 14 lower, drawn first, so that just a strip of shadow shows under the eaves.
    s.fill(eaves.translated(0, 14), { 0x3A0A20, 0x3A0A20 }, .35);
    s.fill(eaves, { 0xFFDC70, 0xE89A28, 0xB05A1E });
    s.thing("🏮", 326, 1170, 130, hidden);
    s.glow(326, 1110, 180, 0xFFA04A, .8);

    QPainterPath dragon({ 820, 1270 }); // the dragon, which the others carry
    dragon.cubicTo({ 900, 1150 }, { 960, 1190 }, { 1000, 1230 });
    dragon.cubicTo({ 1040, 1270 }, { 1070, 1240 }, { 1120, 1190 });
    for (const double x : { 910., 1050. })
        s.bar({ x, 1290 }, { x, 1480 }, 12, 0xF0B030);
    // Covers the tops of the two poles; the carriers and the head come after it, and the head
    // hides the start of the path.
    s.scarf(dragon, 96, { 0xE8382E, 0xFFC23D, 0x2FA46A, 0xFFC23D });
    s.things({ { max, 860, 1500, 230, hidden }, { george, 1010, 1500, 220, hidden } });
    s.thing("🐲", 800, 1340, 210, hidden);

    constexpr double size = 380, foot = 1520;
    skyLantern(s, 500, 1050, 150, -4);
    s.glow(520, 1280, 330, 0xFFC070, .5);
    s.thing(william, 520, foot, size, hidden);
    // The tear is placed by shares of William's size, so it follows when he is resized: 520 + 38 =
    // 558 across, 1520 - 201.4 = 1318.6 down.
    s.thing("💧", 520 + size * .1, foot - size * .53, 30, hidden);
    // Begins at 1480, above the feet at 1500 and 1520, and so hides them.
    s.boards({ -20, 1480, 1120, 130 }, 1, 0xB8322E);
    s.bar({ -20, 1478 }, { 1100, 1478 }, 34, 0xF0B030);
    s.cobbles(1600, 2160, 0xC87A70);
    for (const double x : { 90., 990. }) {
        s.thing("🏮", x, 1640, 150, hidden);
        s.glow(x, 1565, 240, 0xFFA04A, .7);
    }
    s.things({ { "🍊", 70, 1880, 130 }, { "🍊", 170, 1900, 130 }, { "🍊", 122, 1810, 130, hidden },
        { "🧧", 940, 1850, 170, { .turn = -12 } }, { "🧧", 1020, 1900, 160, { .turn = 14 } } });
    for (int i = 0; i < 40; ++i) // paper scraps of the fireworks
        s.fill(rounded({ s.chance(0, 1080), s.chance(1640, 2140), s.chance(10, 22), 9 }, 3),
            i % 3 ? QList<Colour> { 0xFFD45C, 0xF0A030 } : QList<Colour> { 0xFF7A6A, 0xD83A3A });
    s.shade({ 0xFFFFFF, 0xFFF0EC, 0xB890C8 }, .5);
    s.glow(520, 1250, 700, 0xFF9A5A, .25);
}
