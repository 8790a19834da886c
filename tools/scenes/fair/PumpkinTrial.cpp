// Pumpkin Night: Lily questions the lanterns, and one of them confesses: it is full of sweets.
#include "tools/scenes/drawing/Townsfolk.h"

// Draws the lanterns and the night around them. The mood decides a lantern's whole look: mouthOf
// and eyesOf return outlines for it, lantern joins and fills them, and Sorry also means that the
// lantern is open and shows its sweets. The face is built in units of the lantern's size, with the
// origin in its middle and y pointing down, so one drawing serves big and small. pumpkinTrial
// paints from back to front and darkens the background before the people in front are added.
enum class Mood { Grim, Merry, Sorry };

static QPainterPath mouthOf(Mood mood)
{
    // A crescent between two curves; in the middle it reaches from .08 to .3.
    QPainterPath mouth({ -.34, .02 }), teeth;
    mouth.quadTo({ 0, .14 }, { .34, .02 });
    mouth.quadTo({ 0, .58 }, { -.34, .02 });
    // The teeth start at 0, above the upper lip, and the lower ones at .32, beneath the lower lip.
    // They overlap the edge, so cutting them out leaves no sliver of light there.
    for (const double x : { -.2, -.04, .12 })
        teeth.addPath(polygon({ { x, 0 }, { x + .09, 0 }, { x + .08, .16 }, { x + .01, .16 } }));
    for (const double x : { -.12, .05 })
        teeth.addPath(polygon({ { x, .32 }, { x + .01, .2 }, { x + .07, .2 }, { x + .08, .32 } }));
    if (mood != Mood::Sorry)
        return mouth.subtracted(teeth);
    QPainterPath trembling({ -.17, .2 });
    // Six steps of .0567 lead from -.17 to .17, up and down by turns.
    for (int i = 1; i <= 6; ++i)
        trembling.lineTo(-.17 + i * .0567, i % 2 ? .13 : .19);
    // The face is filled as an area, so the trembling line has to become an outline .05 wide;
    // filled as it is, it would turn into small triangles.
    QPainterPathStroker wide;
    wide.setWidth(.05);
    wide.setJoinStyle(Qt::RoundJoin);
    wide.setCapStyle(Qt::RoundCap);
    return wide.createStroke(trembling);
}

static QPainterPath eyesOf(Mood mood)
{
    QPainterPath eyes;
    // side mirrors the eyes, except for the pupils, which are cut out .035 to the left and .03 up
    // in both, so that they look the same way, to where Lily stands.
    for (const int side : { -1, 1 }) {
        if (mood == Mood::Grim)
            eyes.addPath(polygon({ { side * .31, -.22 }, { side * .05, -.08 }, { side * .22, -.02 } }));
        else if (mood == Mood::Merry)
            eyes.addPath(polygon({ { side * .28, -.05 }, { side * .17, -.24 }, { side * .06, -.05 } }));
        else // the lanterns look up to Lily, who asks
            eyes.addPath(
                oval({ side * .15, -.06 }, .088, .105).subtracted(oval({ side * .15 - .035, -.09 }, .04, .05)));
    }
    return eyes;
}

static void lantern(Scene& s, double x, double foot, double size, Mood mood, Colour colour = 0xFF8A24)
{
    const bool isOpen = mood == Mood::Sorry;
    s.shadow(x, foot, size * 1.3, size * .26, .55);
    // The sweets come before the body, which then covers their lower ends, so they seem to stick
    // out of it.
    if (isOpen)
        s.things({ { "🍭", x - size * .17, foot - size * .6, size * .38, { .turn = -20, .ground = 0 } },
            { "🍭", x + size * .2, foot - size * .62, size * .34, { .turn = 24, .ground = 0 } },
            { "🍫", x + size * .03, foot - size * .64, size * .3, { .turn = 6, .ground = 0 } },
            { "🍬", x - size * .05, foot - size * .66, size * .2, { .turn = -30, .ground = 0 } } });
    s.painter.save();
    // Puts the origin in the middle of the body, .4 of the size above the ground: for the open
    // lantern 1530 - 140 = 1390.
    s.painter.translate(x, foot - size * .4);
    s.painter.scale(size, size);
    if (!isOpen) {
        QPainterPath stem({ 0, -.34 });
        stem.quadTo({ 0, -.46 }, { .09, -.5 });
        s.line(stem, .09, QColor(0x4E7A34));
        s.line(stem.translated(-.012, -.005), .04, QColor(0x8ABE5A));
    }
    // The outer ribs come first, and each pair nearer the middle overlaps them. The darker colour
    // grows outwards and more on the right: at .34 it is mixed in by .68 there, but by .41 on the
    // left.
    for (const double rib : { .34, .235, .12, 0. })
        for (const int side : { -1, 1 }) {
            s.painter.save();
            s.painter.translate(side * rib, rib * .06);
            s.painter.scale(.5, 1);
            s.ball(0, 0, .4 - rib * .14, mixed(colour, 0xC8481A, rib * (side > 0 ? 2 : 1.2)));
            s.painter.restore();
        }
    const QPainterPath face = eyesOf(mood).united(mouthOf(mood));
    // The same face in dark, a little up and to the left; what the bright one leaves uncovered
    // looks like the thickness of the rind.
    s.fill(face.translated(-.012, -.014), { 0x7A2408, 0x9A3A0C });
    s.fill(face, { 0xFFFFD0, 0xFFE04A, 0xFFC22A });
    if (isOpen)
        for (const int side : { -1, 1 })
            s.ball(side * .285, .075, .05, 0xFF5A5A, .55);
    s.painter.restore();
    // Needs the restored painter, as it takes scene coordinates, and comes last, so that the light
    // also falls on the lantern itself.
    s.glow(x, foot - size * .36, size * .75, 0xFF9A2E, .42);
}

void pumpkinTrial(Scene& s)
{
    constexpr Colour air = 0x7A3A9A;
    s.fill(QRectF(0, 0, 1080, 1100), { 0x160A44, 0x2E1668, 0x7A2F9A, 0xE0648A, 0xFFA85E });
    s.stars(150, 620);
    s.glow(540, 560, 620, 0xFFE9A0, .75);
    s.fill(oval({ 540, 560 }, 204, 204), { 0xFFF6C8, 0xFFDF86 });
    for (const auto& [x, y, size] : { std::tuple(470., 500., 26.), { 610., 620., 34. }, { 590., 450., 17. } })
        s.fill(oval({ x, y }, size, size * .9), { 0xF2CC78, 0xF8DC92 }, .6);
    s.things({ { "☁️", 250, 700, 300, away(.7, 0x8A3AA0) }, { "☁️", 850, 640, 330, away(.7, 0x7A34A0) } });
    s.roofs(960, 150, { air, .5, true }, 20);
    s.land({ 960, 930, 850, 830, 850, 930, 960 }, 1300, { 0x6A3AA8, 0x43227E });
    s.pines(960, 130, 0x4A2488);
    s.house({ .x = 540,
        .foot = 880,
        .width = 230,
        .height = 200,
        .roofHeight = 150,
        .wall = 0x8A62CC,
        .roof = 0x3A1A70,
        .door = 0xFFB040,
        .lit = true });
    s.things({ { "🦇", 330, 520, 110, { .turn = -14, .ground = 0 } },
        { "🦇", 742, 470, 90, { .turn = 16, .ground = 0 } } });

    for (const int side : { -1, 1 })
        s.house({ .x = 540. + side * 500,
            .foot = 1270,
            .width = 380,
            .height = 430,
            .roofHeight = 210,
            .wall = side < 0 ? 0x5E7AC8u : 0xB0609Cu,
            .roof = side < 0 ? 0x5A2A86u : 0x43227Eu,
            .door = 0xE8823A,
            .lit = true });
    s.lights({ 190, 880 }, { 890, 880 }, 74, 9, { 0xFF9A2E, 0xFFD45C, 0xC98AE0 });
    s.cobbles(1200, 2160, 0x8E6CC0);

    s.things({ { andrew, 330, 1200, 230, hidden }, { victoria, 540, 1186, 220, hidden },
        { william, 750, 1200, 230, hidden } });
    for (int i = 0; i < 15; ++i) { // the fence on which the townsfolk lean
        // Each picket is 42 wide and leaves a gap of 7. The last one ends at 904, within the rail,
        // which runs from 170 to 910.
        const double x = 176 + 49 * i;
        s.fill(polygon({ { x, 1160 }, { x + 21, 1130 }, { x + 42, 1160 }, { x + 42, 1290 }, { x, 1290 } }),
            { 0x9A68D8, 0x5A30A0 });
    }
    s.bar({ 170, 1186 }, { 910, 1186 }, 20, 0xA878E0);
    // Half way between the neighbours at 330, 540 and 750, so that the lanterns hide nobody's
    // face.
    for (const double x : { 435., 645. })
        lantern(s, x, 1182, 84, Mood::Merry);

    // Shades just what is painted so far; Lily, Max and the lanterns below come later and keep
    // their full colours.
    s.shade({ 0xFFFFFF, 0xFFFFFF, 0xD8C0F8, 0xA890E0 }, .55);
    s.glow(590, 1380, 640, 0xFFA850, .5);

    s.thing(lily, 262, 1490, 370, hidden);
    s.thing(max, 880, 1490, 290, hidden);
    lantern(s, 600, 1530, 350, Mood::Sorry);
    // Placed by hand beside the open lantern, so it has to be moved whenever that lantern is moved
    // or resized.
    s.thing("💧", 752, 1346, 62, { .turn = -18, .ground = 0 });
    lantern(s, 110, 1540, 220, Mood::Grim);
    lantern(s, 336, 1566, 190, Mood::Merry, 0xFFA030);
    lantern(s, 840, 1560, 170, Mood::Grim, 0xF8761E);
    lantern(s, 1000, 1540, 200, Mood::Merry);

    lantern(s, 90, 1800, 270, Mood::Merry, 0xFFA030);
    lantern(s, 1000, 1820, 290, Mood::Grim);
    s.things({ { "🍬", 240, 1940, 96, { .turn = 20 } }, { "🍭", 850, 1960, 110, { .turn = -50 } },
        { "🍬", 560, 1960, 84, { .turn = -16 } }, { "🍫", 400, 2080, 110, { .turn = 30 } },
        { "🍬", 740, 2090, 100, { .turn = 10 } } });
}
