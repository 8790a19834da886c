// The greenhouse at night, at the hour when the moonflowers open.
#include "tools/scenes/drawing/Townsfolk.h"

// Everything is measured from the middle of the flower, x and y, and scales with size. Leaves and
// a wide glow go down first, then two rings of petals, then the yellow heart, whose own small glow
// must come last to shine over the petals.
static void moonflower(Scene& s, double x, double y, double size)
{
    s.fronds(x, y + size * .2, size * 1.15, 0x2F9A72, 5);
    s.glow(x, y, size * 3, 0x7F9CFF, .9);
    // Layer 0 has its petals at 0, 60 and so on to 300 degrees, layer 1 at 30 to 330, so the upper
    // ring fills the gaps of the lower. With size 100 the lower tips reach 86 from the middle and
    // the upper ones 70, which leaves the lower ring showing.
    for (const int layer : { 0, 1 })
        for (int i = 0; i < 6; ++i) {
            // The petal is drawn upright with its base at 0, 0, and the painter is moved and
            // turned instead. Without save and restore the turns would add up from petal to petal.
            s.painter.save();
            s.painter.translate(x, y);
            s.painter.rotate(60 * i + 30 * layer);
            QPainterPath petal({ 0, 0 });
            petal.cubicTo({ -size * .42, -size * .3 }, { -size * .26, -size * .8 }, { 0, -size * (layer ? .7 : .86) });
            petal.cubicTo({ size * .26, -size * .8 }, { size * .42, -size * .3 }, { 0, 0 });
            s.fill(petal, layer ? QList<Colour> { 0xFFFFFF, 0xCFC8FF } : QList<Colour> { 0xBFD4FF, 0x8078E8 });
            s.painter.restore();
        }
    s.ball(x, y, size * .2, 0xFFE27A);
    s.glow(x, y, size * .7, 0xFFF0B0, .7);
}

static void dome(Scene& s)
{
    // The outermost ribs below repeat this outline: with out 510 they pass 948 and 1090.8 and end
    // at 1101, or at -21 on the left. Whoever changes the glass must change the ribs' factors .8,
    // 1.08 and 1.1 too.
    QPainterPath glass({ 540, 150 });
    glass.cubicTo({ 948, 190 }, { 1090, 500 }, { 1101, 1240 });
    glass.lineTo(-21, 1240);
    glass.cubicTo({ -10, 500 }, { 132, 190 }, { 540, 150 });
    s.fill(glass, { 0x9FE8FF, 0x7FFFD8, 0xFFE0A0 }, .17);
    // Clip and pen both belong to the painter's state, so one restore removes them before the ribs
    // are stroked.
    s.painter.save();
    s.painter.setClipPath(glass);
    s.painter.setPen(QPen(QColor(255, 255, 255, 16), 100));
    for (const double x : { 210., 330., 700. }) // light on the glass
        s.painter.drawLine(QPointF(x + 295, 140), QPointF(x - 125, 1240));
    s.painter.restore();
    for (const double out : { 0., 170., 340., 510. }) // ribs of the greenhouse
        for (const int side : { -1, 1 }) {
            QPainterPath rib({ 540, 150 });
            rib.cubicTo(
                { 540. + side * out * .8, 190 }, { 540. + side * out * 1.08, 500 }, { 540. + side * out * 1.1, 1240 });
            s.painter.strokePath(rib, QPen(QColor(0x2C5E78), 20));
            // The pale stroke is 8 wide and shifted 3 to the left, so it stays inside the dark one
            // of 20 and reads as light on its edge.
            s.painter.strokePath(rib.translated(-3, 0), QPen(QColor(0xA8DCE8), 8));
        }
    // The ends lie 50 below y and the control point 50 above it, so the middle of the curve passes
    // exactly through y, at 420 or 700.
    for (const double y : { 420., 700. }) {
        const double half = y < 500 ? 470 : 560;
        QPainterPath ring({ 540 - half, y + 50 });
        ring.quadTo({ 540, y - 50 }, { 540 + half, y + 50 });
        s.painter.strokePath(ring, QPen(QColor(0x2C5E78), 16));
        s.painter.strokePath(ring.translated(0, -3), QPen(QColor(0xA8DCE8), 6));
    }
}

void greenhouse(Scene& s)
{
    s.fill(s.all, { 0x0C1240, 0x20286E, 0x4A4A9C, 0x2A3A6A });
    s.stars(170, 950);
    s.glow(790, 380, 430, 0xCFE0FF, .8);
    s.thing("🌕", 790, 480, 200, away(.35, 0xF4F6FF));
    s.land({ 900, 820, 860, 800, 850, 820 }, 1300, { 0x2C3C78, 0x24305E });
    s.street(6,
        { .x = 130,
            .foot = 930,
            .width = 150,
            .height = 90,
            .roofHeight = 70,
            .door = 0,
            .floors = 1,
            .lit = true,
            .haze = .2,
            .air = 0x2C3C78 },
        { 0x6A6AA8 }, { 0x3E4688 });
    // The dome is filled at only .17, so the night painted before it stays visible through the
    // glass. What grows inside is drawn afterwards.
    dome(s);
    s.lights({ 20, 560 }, { 1060, 560 }, 130, 12, { 0xFFD45C, 0xFFE9A0 });

    s.cobbles(1230, 2160, 0x6E86B0);
    s.bar({ -20, 1232 }, { 1100, 1232 }, 44, 0xA8DCE8);
    // The first entry names std::tuple and so fixes the element type for the braced ones after it.
    // Its decimal points and the u are needed for that: they make it three doubles and an
    // unsigned.
    for (const auto& [x, foot, length, colour] :
        { std::tuple(60., 1280., 520., 0x2E8A6Au), { 1020., 1290., 560., 0x2A7E72u }, { 330., 1290., 380., 0x38A070u },
            { 760., 1290., 400., 0x349470u }, { 545., 1300., 330., 0x46B07Au } })
        s.fronds(x, foot, length, colour);
    for (const auto& [x, y, size] : { std::tuple(110., 900., 92.), { 300., 1010., 84. }, { 980., 860., 100. },
             { 790., 1000., 88. }, { 545., 1040., 112. } })
        moonflower(s, x, y, size);
    s.thing(rosalie, 290, 1440, 310, hidden);
    s.thing(william, 790, 1440, 310, hidden);
    s.thing(george, 545, 1420, 280, hidden);
    // The boards cover y 1390 to 1560 and come after the three people, whose feet are at 1420 and
    // 1440, so these seem to stand behind the counter.
    s.boards({ -20, 1390, 1120, 170 }, 2, 0x8A6A8A);
    s.bar({ -20, 1385 }, { 1100, 1385 }, 30, 0xB08AA0);
    for (const double x : { 40., 420., 920. })
        s.thing("🪻", x, 1392, 150, { .ground = .2 });
    for (const double x : { 150., 670., 1040. })
        s.thing("🪴", x, 1392, 150, { .ground = .2 });
    for (const double x : { 150., 545., 930. }) {
        s.thing("🏮", x, 1545, 130, hidden);
        // 1480 is 65 above the lantern's foot, half its size of 130, so the light sits in its
        // middle.
        s.glow(x, 1480, 260, 0xFFA04A, .75);
    }
    s.fill(QRectF(0, 1560, 1080, 60), { 0x0C1240, 0x6E86B0 }, .3);
    moonflower(s, 110, 1690, 130);
    moonflower(s, 970, 1700, 140);
    s.things({ { "🧚", 560, 790, 190, hidden }, { "🦚", 560, 1790, 280 }, { "🦔", 330, 1850, 140 } });
    s.glow(560, 700, 260, 0xFFE9A0, .5);
    for (int i = 0; i < 40; ++i)
        s.glow(s.chance(0, 1080), s.chance(500, 1800), s.chance(10, 26), 0xE8FFB0, .9);
}
