// The five festivals: Pumpkin Night, Winter Fair, Sweethearts, Harvest Table, Lucky New Year. Each has its house, on the right:
// it shows how far the next gift is.
#include "tools/scenes/fair/FairPlaces.h"
#include <array>

// Later calls paint over earlier ones, so their order decides what hides what: the wolf comes
// before the hills and the house, the fence before the table's edge.
static void pumpkinNight(Scene& s) // the lane in front of the old house
{
    s.fill(across(s.all.top(), 700), { 0x160A44, 0x24125C, 0x6A2FA0, 0xD85C92, 0xFF9A5E });
    s.stars(170, 380);
    s.glow(890, 270, 440, 0xFFE9A0, .8);
    s.fill(oval({ 890, 270 }, 158, 158), { 0xFFF3BE, 0xFFE08A });
    s.things({ { "🦇", 1010, 214, 64, { .turn = -14, .ground = 0 } },
        { "🦇", 1046, 320, 54, { .turn = 16, .ground = 0 } } });
    s.thing("🐺", 776, 372, 150, hidden);
    s.land({ 440, 460, 470, 430, 480, 440, 470, 430, 450 }, 700, { 0x5A3098, 0x3A1E6E });
    s.house({ .x = 894,
        .foot = 546,
        .width = 264,
        .height = 214,
        .roofHeight = 140,
        .wall = 0x8A62CC,
        .roof = 0x3A1A70,
        .door = 0xFFB040,
        .floors = 2,
        .columns = 2,
        .lit = true });
    // Four strings hang end to end, from -580 to -20, then to 540, 1100 and 1660, and so reach
    // past both sides of fairArea, which runs from -270 to 1350.
    for (int i = -1; i < 3; ++i)
        s.lights({ -20. + 560 * i, 146 }, { 540. + 560 * i, 146 }, 34, 7, { 0xFF9A2E, 0xFFD45C, 0xC98AE0 });
    along( // a fence
        [&](double x, int) {
            // The tip's base at 588 reaches 2 into the post, so no seam shows. The post ends at
            // 656, and the table's edge, painted later, covers the part below 640.
            s.fill(polygon({ { x - 8, 588 }, { x, 566 }, { x + 8, 588 } }), { 0x2A1058 });
            s.fill(QRectF(x - 5, 586, 10, 70), { 0x2A1058 });
        },
        39.1);
    s.fill(across(606, 616), { 0x2A1058 });
    tableEdge(s, 0x6A45B0);
    along(
        [&](double x, int) {
            s.glow(x, 668, 60, 0xFF9A2E, .7);
            s.thing("🎃", x, 680, 34);
        },
        150);
}

static void winterFair(Scene& s) // a chalet on the mountain, with the moose behind its roof
{
    s.fill(across(s.all.top(), 560), { 0x101C5C, 0x3450B0, 0x9AA8EC, 0xFFD4CC });
    s.stars(150, 330);
    s.glow(620, 470, 620, 0xFFE4D8, .55);
    s.land({ 380, 300, 400, 330, 420, 340, 290, 380, 320 }, 620, { 0xDCE4FC, 0x8AA4E4 });
    s.pines(500, 130, 0x5A78C0);
    s.land({ 470, 500, 480, 460, 490, 470, 470, 500, 470 }, 700, { 0xFFFFFF, 0xC0D8F6 });
    s.thing("🫎", 774, 394, 170, { .flip = true, .ground = 0 });
    // Kept in a variable because house and snowOn must get the same measures, or the snow would
    // not fit the roof.
    const House chalet { .x = 894,
        .foot = 546,
        .width = 264,
        .height = 196,
        .roofHeight = 140,
        .wall = 0xC07A4C,
        .roof = 0x8A3A30,
        .door = 0xD8434A,
        .lit = true };
    s.house(chalet);
    s.snowOn(chalet);
    s.things({ { "🎄", 1090, 560, 210, {} }, { "⛄", 1216, 600, 180, {} }, { "🎄", -170, 570, 270, {} },
        { "🎄", -30, 540, 170, {} }, { "🎄", 362, 500, 130, {} } });
    for (int i = -1; i < 3; ++i)
        s.lights({ -20. + 560 * i, 146 }, { 540. + 560 * i, 146 }, 34, 7, { 0xFF6A5E, 0xFFE07A, 0x8AE0A0 });
    for (int i = 0; i < 150; ++i) {
        const double x = s.chance(s.all.left(), s.all.right()), y = s.chance(s.all.top(), 630);
        s.ball(x, y, s.chance(2, 7), 0xFFFFFF, s.chance(.5, .95));
    }
    tableEdge(s, 0xD8434A);
    for (double x = s.all.left(); x < s.all.right(); x += 54)
        s.fill(QRectF(x, 645, 3, 40), { 0x8A1E2A }, .5);
    // The outline runs along the top, down to 654 and back to the left in bumps; filling closes
    // the last side. It begins 10 above tableAt, so it hides the seam between scene and table.
    QPainterPath snow({ s.all.left() - 20, 630 }); // snow on the planks
    snow.lineTo(s.all.right() + 20, 630);
    snow.lineTo(s.all.right() + 20, 654);
    // The header has no step, since each bump moves x by its own random width. The last bump ends
    // at or beyond the left end, so no gap is left there.
    for (double x = s.all.right() + 20; x > s.all.left() - 20;) {
        const double wide = s.chance(50, 100), deep = s.chance(8, 26);
        // With both inner points at the same depth, the curve reaches three quarters of it: a deep
        // of 26 hangs down 19.5, to 673.5. Even the shadow, 6 lower, stays above the area's foot
        // at 684.
        snow.cubicTo({ x - wide * .2, 654 + deep }, { x - wide * .8, 654 + deep }, { x - wide, 654 });
        x -= wide;
    }
    s.fill(snow.translated(0, 6), { 0x5A1030 }, .3);
    s.fill(snow, { 0xFFFFFF, 0xD4E6FA });
}

// Puts each rose in the middle of an equal share of the way, so none sits on an end: three roses
// from x - 40 to x + 40 stand at x - 26.7, x and x + 26.7. The random shift is only vertical. A
// count of 0 paints nothing.
void roses(Scene& s, QPointF from, QPointF to, int count, double size)
{
    for (int i = 0; i < count; ++i) {
        const QPointF at = from + (to - from) * (i + .5) / count + QPointF(0, s.chance(-6, 6));
        // The leaves come first, so that the flower covers their inner parts.
        s.ball(at.x() - size * .3, at.y() + size * .2, size * .36, 0x5AA85A);
        s.ball(at.x() + size * .34, at.y() + size * .16, size * .34, 0x6CBC64);
        s.ball(at.x(), at.y(), size * .42, i % 3 ? 0xF0587E : 0xFF9AB4);
        s.line(oval(at, size * .18, size * .16), size * .07, clear(0x9A1E48, .45));
    }
}

static void sweethearts(Scene& s) // the place below the balcony
{
    s.fill(across(s.all.top(), 560), { 0x6A3AA8, 0xC86AB4, 0xFFA8A8, 0xFFE8CC });
    s.rays(600, 440, 1000, 0xFFF4D8, .3, 18);
    s.glow(600, 440, 460, 0xFFF0C8, .8);
    s.things({ { "☁️", 160, 150, 220, away(.4, 0xF0A0C0) }, { "☁️", 640, 100, 180, away(.4, 0xF0A0C0) },
        { "☁️", 1230, 190, 240, away(.4, 0xF0A0C0) }, { "☁️", -150, 60, 230, away(.45, 0xD080C0) } });
    s.roofs(470, 130, { 0xF8A0B0, .55 }, s.all.left() + 40);
    s.roofs(470, 130, { 0xF8A0B0, .55 }, 1010);
    s.land({ 480, 464, 470, 456, 474, 460, 470, 460, 480 }, 700, { 0xC4E8B4, 0x86C490 });
    // The range test picks out the tree at 372, which gets 230 instead of 380.
    for (const double x : { -150., 372., 1210. })
        s.tree(x, 540, x > 300 && x < 400 ? 230 : 380, 0xF77FA4, "💗", 18);
    s.house({ .x = 894,
        .foot = 546,
        .width = 264,
        .height = 230,
        .roofHeight = 124,
        .wall = 0xFFE0D0,
        .roof = 0xD8587E,
        .door = 0xB0486A,
        .lit = true });
    // The balcony, centred on the house at 894. The ten balusters stand from 770 to 1018.4 on a
    // slab from 756 to 1032; the handrail comes after them and covers their tops.
    s.shadow(894, 452, 300, 40, .4);
    s.fill(rounded({ 756, 424, 276, 20 }, 8), { 0xFFFFFF, 0xE8B8B8 });
    for (int i = 0; i < 10; ++i)
        s.bar({ 770. + 27.6 * i, 378 }, { 770. + 27.6 * i, 422 }, 9, 0xFFF4EC);
    s.bar({ 762, 374 }, { 1026, 374 }, 13, 0xFFF4EC);
    roses(s, { 760, 430 }, { 1030, 430 }, 11, 38);
    roses(s, { 756, 310 }, { 746, 540 }, 8, 34);
    s.thing("🕊️", 800, 376, 112, hidden);
    tableEdge(s, 0xF08DB1);
    // Each pass paints both strokes of one cross. The crosses are 40 wide but only 36 apart, so
    // neighbours overlap by 4 and form a lattice.
    for (double x = s.all.left() - 20; x < s.all.right() + 20; x += 36)
        for (const int side : { 0, 40 })
            s.line(polygon({ { x + side, 648 }, { x + 40 - side, 684 } }), 5, clear(0xFFF4EC, .8));
    along([&](double x, int) { roses(s, { x - 40, 662 }, { x + 40, 662 }, 3, 30); }, 150);
}

// All parts are placed in fractions of size from the middle of the foot, so the barn moves and
// scales as a whole. The lambda at turns such a pair into a point, counting up against the y axis:
// with x 894, foot 552 and size 268, at(-.5, 0) is (760, 552).
void barn(Scene& s, double x, double foot, double size)
{
    const auto at = [&](double aside, double up) { return QPointF(x + aside * size, foot - up * size); };
    s.shadow(x + 10, foot, size * 1.3, 50, .35);
    const QPainterPath front
        = polygon({ at(-.5, 0), at(-.5, .66), at(-.34, 1), at(0, 1.2), at(.34, 1), at(.5, .66), at(.5, 0) });
    s.round(front, 0xC24A36);
    // The grooves start at 1.3, above the ridge at 1.2, and the clip trims them to the slanted
    // gable. Without the restore, the roof line and all that follows would be clipped too.
    s.painter.save();
    s.painter.setClipPath(front);
    for (int i = 1; i < 12; ++i)
        s.fill(QRectF(at(-.5 + i / 12., 1.3), QSizeF(3, size * 1.3)), { 0x6A1E1A }, .3);
    s.painter.restore();
    // The same line twice: the narrower light stroke leaves a dark rim of .02 of size on each
    // side, about 5 at a size of 268.
    for (const auto& [width, colour] : { std::pair(.1, 0x6A3A38u), { .06, 0xF4EAE0u } }) {
        QPainterPath roof(at(-.56, .6));
        for (const QPointF corner : { at(-.37, 1.02), at(0, 1.24), at(.37, 1.02), at(.56, .6) })
            roof.lineTo(corner);
        s.line(roof, size * width, QColor(colour));
    }
    s.window({ at(-.12, 1), QSizeF(size * .24, size * .22) }, true, 7);
    const QRectF door(at(-.25, .58), QSizeF(size * .5, size * .58));
    s.fill(door, { 0x4A1A1A, 0xB8742E });
    s.glow(x, foot - size * .2, size * .4, 0xFFD070, .6);
    // Painted before the open doors, so they cover whatever reaches past the opening.
    s.thing("🐄", x, foot + size * .03, size * .56, hidden);
    for (const double side : { -1., 1. }) { // the barn's doors stand open
        // The opening spans -.25 to .25. The wings lie beside it, out to .47, and so stay inside
        // the wall, which ends at .5.
        const QRectF wing(side < 0 ? at(-.47, .58) : at(.25, .58), QSizeF(size * .22, size * .58));
        s.fill(wing, { 0xD85A42, 0xA83A2A });
        s.line(polygon({ wing.topLeft(), wing.bottomRight() }), 7, QColor(0xF4EAE0));
        s.line(polygon({ wing.topRight(), wing.bottomLeft() }), 7, QColor(0xF4EAE0));
        QPainterPath frame;
        frame.addRect(wing);
        s.line(frame, 8, QColor(0xF4EAE0));
    }
}

static void harvestTable(Scene& s) // the table stands in front of the barn
{
    s.fill(across(s.all.top(), 560), { 0x3A94DC, 0x8ACCEC, 0xFFEBB8, 0xFFE090 });
    s.rays(560, 330, 1000, 0xFFF8D0, .45, 18);
    s.sun(560, 300, 56, 0xFFF4C0);
    s.things({ { "☁️", 250, 140, 190, hidden }, { "☁️", 1180, 160, 220, hidden },
        { "☁️", -160, 240, 190, hidden } });
    s.land({ 430, 400, 420, 440, 410, 430, 400, 380, 410 }, 620, { 0xE8C860, 0xC89A3A });
    s.windmill(420, 440, 150, 0xFFE8C8);
    s.land({ 470, 480, 450, 470, 480, 460, 470, 480, 460 }, 700, { 0xFCDC78, 0xE0A83C });
    // Sixty steps of 27 make 1620, the width of fairArea. The y cycles through 520, 528 and 536,
    // so the row is not straight.
    for (int i = 0; i < 60; ++i) { // corn that still stands
        const double x = s.all.left() + 27 * i;
        s.thing("🌾", x, 520 + 8 * (i % 3), 84, hidden);
    }
    s.land({ 540, 550, 536, 540, 550, 540, 536, 548, 540 }, 700, { 0xC8E070, 0x8CB848 });
    barn(s, 894, 552, 268);
    s.things({ { "🌻", 1070, 580, 140, {} }, { "🎃", 1140, 610, 110, {} }, { "🐓", 1240, 600, 130, {} },
        { "🚜", -140, 600, 240, {} }, { "🌻", 364, 566, 110, {} }, { "🌻", 10, 600, 130, {} } });
    tableEdge(s, 0xB04A32);
    for (double x = s.all.left(); x < s.all.right(); x += 45)
        s.fill(QRectF(x, 645, 3, 40), { 0x5A1E18 }, .5);
    along(
        [&](double x, int i) {
            // The index i counts from 0, so i % 4 is valid. Leaves fall on even places and turn by
            // -20, vegetables on odd ones and turn by 20.
            s.thing(
                std::array { "🍁", "🌽", "🍂", "🥕" }[i % 4], x, 679, 33, { .turn = i % 2 ? 20. : -20., .ground = .3 });
        },
        108);
}

// Builds from the ground up: base and wide belong to the current storey and are carried on to the
// next. Heights and roofs are taken from width, which stays fixed, while wide shrinks to .76 each
// time: a width of 262 gives storeys about 225, 171 and 130 wide.
void tower(Scene& s, double x, double foot, double width) // three storeys, each with a roof of its own
{
    s.glow(x, foot - width * .7, width * 1.3, 0xFFC060, .5);
    // The wider step comes first; the narrower one lies (1.24 - 1.12) * 110 = 13.2 higher and is
    // painted over it. The wall starts at foot - 12, so it overlaps that step by 1.2.
    for (const double step : { 1.24, 1.12 })
        s.fill(
            rounded({ x - width * step / 2, foot - (1.24 - step) * 110, width * step, 22 }, 5), { 0xFFE0B0, 0xC88A58 });
    double base = foot - 12, wide = width * .86;
    for (int storey = 0; storey < 3; ++storey, wide *= .76) {
        const double high = width * (.36 - .05 * storey), top = base - high;
        s.round(rounded({ x - wide / 2, top, wide, high }, 4), 0xD8362E);
        for (const double side : { -.46, -.17, .17, .46 })
            s.bar({ x + side * wide, top }, { x + side * wide, base }, width * .035, 0xF0B030);
        // .315 is halfway between the posts at .17 and .46, so each window sits in the middle of
        // its bay.
        for (const double side : { -.315, .315 })
            s.window({ x + side * wide - wide * .08, top + high * .34, wide * .16, high * .36 }, true, 4);
        if (storey)
            s.window({ x - wide * .09, top + high * .34, wide * .18, high * .36 }, true, 4);
        else {
            // The door takes the lower .74 of the storey, down to base. Its fill covers the inner
            // half of the stroke, which leaves a frame 4.5 wide.
            const auto door = rounded({ x - wide * .11, top + high * .26, wide * .22, high * .74 }, 6);
            s.line(door, 9, QColor(0xF0B030));
            s.fill(door, { 0xFFC860, 0x9A3A20 });
        }
        // The outline goes from the left tip over the flat top to the right tip and back along the
        // underside. The tips lie .68 of wide from the middle and the wall ends at .5; the
        // underside dips below top and hides the wall's upper edge.
        const double over = wide * .68, rise = width * .17; // the eaves turn up
        QPainterPath roof({ x - over, top - rise * .3 });
        roof.quadTo({ x - wide * .42, top - rise * .2 }, { x - wide * .3, top - rise });
        roof.lineTo(x + wide * .3, top - rise);
        roof.quadTo({ x + wide * .42, top - rise * .2 }, { x + over, top - rise * .3 });
        roof.quadTo({ x + wide * .6, top + rise * .22 }, { x + wide * .4, top + rise * .18 });
        roof.lineTo(x - wide * .4, top + rise * .18);
        roof.quadTo({ x - wide * .6, top + rise * .22 }, { x - over, top - rise * .3 });
        s.fill(roof.translated(0, 8), { 0x3A0A20 }, .35);
        s.fill(roof, { 0xFFDC70, 0xE89A28, 0xB05A1E });
        // Using .86 of the rise puts the next storey's foot slightly below this roof's flat top,
        // so no gap opens between them.
        base = top - rise * .86;
    }
    // After the loop, base is where a fourth storey would stand; the spire is measured from there.
    s.bar({ x, base - 8 }, { x, base - width * .16 }, width * .03, 0xF0B030);
    s.ball(x, base - width * .16, width * .05, 0xFFE07A);
}

static void luckyNewYear(Scene& s) // the red tower, and behind it the dragon
{
    s.fill(across(s.all.top(), 600), { 0x1E0A3C, 0x6A1450, 0xD8404C, 0xFFB468 });
    s.stars(110, 260);
    // The first tuple is written out because the list's type is deduced from it; bare braces alone
    // would not do.
    for (const auto& [x, y, radius, colour] :
        { std::tuple(200., 210., 120., 0xFFD45Cu), { 580., 190., 100., 0x8AE0F8u }, { 1170., 200., 150., 0xFF9AC0u },
            { -140., 140., 150., 0x9AF0B0u }, { 420., -110., 150., 0xFF9AC0u }, { 900., -160., 160., 0xFFD45Cu } })
        s.firework(x, y, radius, colour);
    s.land({ 450, 420, 460, 440, 470, 440, 450, 430, 460 }, 700, { 0x9A2448, 0x6A1438 });
    s.roofs(512, 120, { 0x9A2448, .45, true }, s.all.left() + 30);
    s.roofs(512, 120, { 0x9A2448, .45, true }, 1030);
    s.land({ 520, 530, 516, 524, 530, 520, 520, 530, 520 }, 700, { 0xF0A850, 0xC0603C });
    s.thing("🐲", 772, 424, 150, hidden);
    tower(s, 894, 562, 262);
    for (const double x : { -190., -60., 1120., 1250. }) {
        s.bar({ x, 150 }, { x, 310 }, 4, 0xF0B030);
        s.thing("🏮", x, 420, 130, hidden);
    }
    for (int i = -1; i < 3; ++i)
        s.lights({ -20. + 560 * i, 146 }, { 540. + 560 * i, 146 }, 34, 7, { 0xFF5A48, 0xFFD45C });
    tableEdge(s, 0xF0B030);
    // Tiles 48 wide at steps of 54 leave gaps of 6.
    for (double x = s.all.left() + 6; x < s.all.right(); x += 54) { // red lacquer along the table's edge
        s.fill(rounded({ x, 649, 48, 26 }, 7), { 0xE0483E, 0xA8242A });
        QPainterPath key({ x + 8, 668 });
        // The corners wind inwards. Only x is relative to the tile; y is absolute. The pattern
        // spans 8 to 40 of the 48, with 8 free on either side.
        for (const QPointF corner :
            { QPointF(8, 655), { 40, 655 }, { 40, 668 }, { 18, 668 }, { 18, 661 }, { 31, 661 } })
            key.lineTo(x + corner.x(), corner.y());
        s.line(key, 3, QColor(0xFFD870));
    }
}

// Since paint is a plain function pointer, a painter cannot be a lambda with captures. The static
// painters are reached from outside through this list.
QList<FairPlace> festivalPlaces()
{
    return {
        { "halloween", pumpkinNight },
        { "christmas", winterFair },
        { "lover", sweethearts },
        { "thanksgiving", harvestTable },
        { "newYear", luckyNewYear },
    };
}
