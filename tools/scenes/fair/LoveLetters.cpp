// Sweethearts: everybody gets a letter, in the same handwriting, and Max has ink on his nose.
#include "tools/scenes/drawing/Townsfolk.h"
#include "tools/scenes/fair/FairPlaces.h"

// Paints the scene from back to front, with the sky and trees behind an arch of roses, and the
// readers in two rows before it. heart builds the closed outline along which loveLetters sets the
// roses. The sequence of calls decides what hides what: bushes follow the row they stand before,
// and the table follows Max.
static QPainterPath heart(QPointF middle, double size)
{
    // Starts at the lower tip and goes round by the left side, the notch and the right side; the
    // right half mirrors the numbers of the left. For the arch, of size 640 around y = 880, the
    // tip lies at 1212.8 and the notch at 739.2.
    QPainterPath path(middle + QPointF(0, size * .52));
    path.cubicTo(middle + QPointF(-size * .2, size * .3), middle + QPointF(-size * .56, size * .1),
        middle + QPointF(-size * .54, -size * .2));
    path.cubicTo(middle + QPointF(-size * .5, -size * .54), middle + QPointF(-size * .08, -size * .54),
        middle + QPointF(0, -size * .22));
    path.cubicTo(middle + QPointF(size * .08, -size * .54), middle + QPointF(size * .5, -size * .54),
        middle + QPointF(size * .54, -size * .2));
    path.cubicTo(middle + QPointF(size * .56, size * .1), middle + QPointF(size * .2, size * .3),
        middle + QPointF(0, size * .52));
    return path;
}

void loveLetters(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1100), { 0x6A3AA8, 0xC060B4, 0xFF9AA8, 0xFFD0B8, 0xFFF0D0 });
    s.stars(30, 260);
    s.rays(540, 780, 1400, 0xFFF4D8, .42);
    s.sun(540, 780, 90, 0xFFF4D0);
    s.things({ { "☁️", 230, 420, 260, away(.4, 0xF0A0C0) }, { "☁️", 880, 350, 300, away(.4, 0xE090C0) },
        { "☁️", 560, 290, 170, away(.4, 0xD888C4) } });
    s.land({ 860, 820, 860, 830, 850, 820, 860 }, 1100, { 0xF8B8C0, 0xE8A0B8 });
    s.roofs(960, 140, { 0xF8A8B0, .4, true }, 10);
    s.land({ 950, 940, 955, 940, 950 }, 2160, { 0xD0EEA8, 0x8ED07A, 0x5EAE5C });
    s.tree(70, 1130, 470, 0xF77FA4, "💗", 18);
    s.tree(1010, 1130, 470, 0xF77FA4, "💗", 18);
    const auto arch = heart({ 540, 880 }, 640);
    s.line(arch, 30, QColor(0xFFF4EC));
    // Thirty short stretches follow the curve, and the last ends at 1, back at the tip, so the
    // ring closes. The point in 30. matters: whole numbers would divide to 0 for nearly every
    // stretch.
    for (int i = 0; i < 30; ++i)
        roses(s, arch.pointAtPercent(i / 30.), arch.pointAtPercent((i + 1) / 30.), 2, 56);
    for (const auto& [x, y, size, turn] : { std::tuple(400., 1010., 84., -20.), { 350., 850., 76., 12. },
             { 480., 740., 66., -8. }, { 640., 690., 60., 16. }, { 800., 590., 70., -14. } }) // letters on their way
        s.thing("💌", x, y, size, { .turn = turn, .ground = 0 });
    s.thing("🕊️", 250, 600, 130, { .flip = true, .ground = 0 });

    const auto reader = [&](const char* who, double x, double foot, double size) {
        s.thing(who, x, foot, size, hidden);
        // Drawn after its reader, so the letter lies in front. It scales with the person: at size
        // 230 it is 87.4 big and stands 18.4 higher. The tilt mirrors between the two halves of
        // the picture.
        s.thing("💌", x, foot - size * .08, size * .38, { .turn = x < 540 ? -8. : 8., .ground = 0 });
    };
    reader(lena, 300, 1330, 230);
    reader(william, 780, 1330, 240);
    for (const double x : { 250., 830. })
        s.bush(x, 1380, 420, 110, 0x5EAE5C, int(x));
    reader(victoria, 130, 1500, 270);
    reader(george, 950, 1500, 270);
    for (const double x : { 90., 990. }) {
        s.bush(x, 1560, 440, 130, 0x66B85C, int(x));
        roses(s, { x - 190, 1490 }, { x + 190, 1490 }, 7, 56);
    }

    constexpr double size = 330, foot = 1470;
    s.thing(max, 540, foot, size, hidden);
    // The ink is placed by shares of Max's size, at about (575, 1280), so it stays on his face if
    // size or foot changes.
    s.fill(oval({ 540 + size * .105, foot - size * .575 }, 13, 11), { 0x4A5AE0, 0x1E2A98 });
    s.table(540, 1450, 480, 0xFFF0E8);
    for (const auto& [x, y, radius] : { std::tuple(470., 1560., 15.), { 500., 1590., 8. }, { 660., 1530., 11. } })
        s.fill(oval({ x, y }, radius, radius * 1.2), { 0x4A5AE0, 0x2A36B0 });
    for (int i = 0; i < 26; ++i) // petals
        s.ball(s.chance(0, 1080), s.chance(1620, 2140), s.chance(5, 11), i % 2 ? 0xFF8AA8 : 0xFFC0D0);
    // Mirrors the flowers about the middle: 470 aside gives 70 and 1010. The points in 540. and
    // 16. are needed, as braces accept no int variable where a double is expected.
    for (const int side : { -1, 1 })
        s.things({ { "🌹", 540. + side * 470, 1800, 190 }, { "🌷", 540. + side * 360, 1850, 150 },
            { "🌷", 540. + side * 480, 1940, 190 }, { "💌", 540. + side * 200, 1960, 110, { .turn = side * 16. } } });
    s.things({ { "💌", 380, 1470, 110, { .turn = -14 } }, { "💌", 450, 1490, 120, { .turn = 8 } },
        { "✒️", 606, 1500, 100, hidden }, { "💌", 710, 1480, 110, { .turn = 12 } } });
}
