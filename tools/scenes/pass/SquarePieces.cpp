// What comes to stand on the town square. Its people aren't painted: they live in UI_DressUp.qml.
#include "tools/scenes/drawing/Townsfolk.h"
#include "tools/scenes/pass/TownSquare.h"
#include <cmath>
#include <numbers>

// Paints the twelve pieces of the square, each at its fixed place on a picture 1080 wide, and
// lists them in squarePieces at the end. An entry has one function for the piece itself, and two
// of them have a second for a part that is painted separately: the water of the fountain and the
// pennants on their lines. Such pairs rely on shared numbers or helpers, like this height at which
// the fountain's picture is divided, so that their halves meet. Within a piece the order of the
// calls is the order from back to front.
constexpr double fountainRim = 1146; // the water leaps above it

static void fountain(Scene& s)
{
    constexpr double x = 540, y = 1330;
    s.shadow(x + 10, y + 34, 620, 150, .5);
    // The pool and a copy 46 lower, joined, make the stone wall. The rim and then the smaller
    // water surface go on top, so only the front of the wall is left to see.
    const auto pool = oval({ x, y }, 236, 72);
    s.round(pool.united(pool.translated(0, 46)), 0xE9DCEB);
    s.fill(oval({ x, y - 2 }, 236, 72), { 0xFFFFFF, 0xEFE4F2 });
    s.fill(oval({ x, y + 4 }, 204, 55), { 0x3FA4EE, 0x7AD4FF });
    for (const double ripple : { .86, .62 })
        s.painter.strokePath(oval({ x, y + 6 }, 204 * ripple, 52 * ripple), QPen(QColor(255, 255, 255, 130), 5));
    s.shadow(x, y + 10, 380, 96, .2);
    // Only the part of the fountain below the rim is painted here; water() adds the part above.
    // Clipping has to be off again before the ducks, and whatever is painted next.
    s.painter.setClipRect(QRectF(0, fountainRim, 1080, 600));
    s.thing("⛲️", x, y + 22, 400, hidden);
    s.painter.setClipping(false);
    s.things({ { "🦆", x + 146, y + 26, 80, { .flip = true, .ground = .15 } },
        { "🦆", x - 152, y + 20, 60, { .ground = .15 } } });
}

void water(Scene& s)
{
    s.painter.setClipRect(QRectF(0, 0, 1080, fountainRim));
    // The same place and size as in fountain(), where y + 22 is 1330 + 22 = 1352. If they differ,
    // the jet no longer sits on its basin.
    s.thing("⛲️", 540, 1352, 400, hidden);
    s.painter.setClipping(false);
}

static void bench(Scene& s, double x)
{
    constexpr double foot = 1180;
    constexpr Colour wood = 0xD98A4A;
    s.shadow(x + 6, foot, 300, 56, .45);
    // From back to front: the rear posts, the two slats of the backrest, the seat, and last the
    // front legs, which start 28 above the seat and so serve as armrests.
    for (const int side : { -1, 1 })
        s.bar({ x + side * 104., foot - 118 }, { x + side * 108., foot - 4 }, 15, 0x4A4A68);
    for (const double up : { 128., 100. })
        s.bar({ x - 124, foot - up }, { x + 124, foot - up }, 23, wood);
    s.bar({ x - 132, foot - 58 }, { x + 132, foot - 58 }, 30, lighter(wood, 108));
    for (const int side : { -1, 1 })
        s.bar({ x + side * 130., foot - 86 }, { x + side * 134., foot - 4 }, 15, 0x5E5E80);
}

// The list at the end wants functions that take nothing but the scene, so each bench has its own,
// 290 to the left and right of the middle, 540.
static void firstBench(Scene& s) { bench(s, 250); }
static void secondBench(Scene& s) { bench(s, 830); }

static void streetLamp(Scene& s, double x)
{
    constexpr double foot = 1086;
    s.shadow(x + 6, foot, 110, 30, .45);
    s.bar({ x, foot - 8 }, { x, foot - 300 }, 15, 0x2F7A72);
    s.fill(rounded({ x - 26, foot - 26, 52, 26 }, 10), { 0x4FA89C, 0x256058 });
    s.bar({ x - 44, foot - 262 }, { x + 44, foot - 262 }, 9, 0x2F7A72);
    for (const int side : { -1, 1 }) { // a basket on each arm
        s.thing("🌺", x + side * 44., foot - 196, 58, hidden);
        s.thing("🌸", x + side * 44. + 12, foot - 184, 42, hidden);
    }
    // The glow comes after the pole and the baskets, which it lights up, but before the lantern,
    // whose edges would otherwise blur.
    s.glow(x, foot - 330, 130, 0xFFD06A, .75);
    QPainterPath glass({ x - 24, foot - 300 });
    for (const QPointF corner : { QPointF(x - 34, foot - 362), { x + 34, foot - 362 }, { x + 24, foot - 300 } })
        glass.lineTo(corner);
    s.fill(glass, { 0xFFFBD8, 0xFFC85A });
    s.line(glass, 5, QColor(0x2F7A72));
    // The cap starts 2 below the upper edge of the glass and is 10 wider on each side, so no gap
    // shows between them.
    QPainterPath cap({ x - 44, foot - 360 });
    cap.quadTo({ x - 14, foot - 384 }, { x, foot - 404 });
    cap.quadTo({ x + 14, foot - 384 }, { x + 44, foot - 360 });
    s.fill(cap, { 0x5FBCAE, 0x256058 });
}

static void streetLamps(Scene& s)
{
    streetLamp(s, 322);
    streetLamp(s, 758);
}

static void flowerBeds(Scene& s)
{
    // The beds mirror each other: this one runs from -70 to 180, the other from 900 to 1150. Both
    // reach 70 beyond the picture, so their outer ends can't be seen.
    s.bed(-70, 1238, 250, { "🌷", "🌻", "🌷" }, 128);
    s.bed(900, 1238, 250, { "🌷", "🌻", "🌷" }, 128);
}

static void cherryTree(Scene& s, double x, int seed)
{
    constexpr double foot = 1000, size = 370;
    s.shadow(x, foot, size * .9, size * .2, .4);
    s.bar({ x, foot - 10 }, { x, foot - size * .55 }, size * .1, 0xA8684A);
    s.bar({ x, foot - size * .36 }, { x + size * .16, foot - size * .56 }, size * .055, 0xA8684A);
    s.bush(x, foot - size * .3, size, size * .78, 0xFF9CC4, seed);
    for (int i = 0; i < 15; ++i) {
        // The further out a blossom is, the lower it has to stay, which keeps the crown round: in
        // the middle it may reach .92 of the size, at .36 to the side only .92 - .18 = .74. That
        // is why out is drawn first.
        const double out = s.chance(-.36, .36);
        s.thing("🌸", x + size * out, foot - size * s.chance(.36, .92 - std::abs(out) * .5), size * s.chance(.1, .15),
            { .turn = s.chance(0, 90), .ground = 0 });
    }
}

static void cherryTrees(Scene& s)
{
    // Different seeds, so that the two crowns aren't the same.
    cherryTree(s, 196, 3);
    cherryTree(s, 884, 5);
}

void bandstandRail(Scene& s) // the rail around the front of the bandstand's floor
{
    constexpr double x = 540, foot = 1010;
    // A point on the front half of an oval: share runs from -1 on the left to 1 on the right, and
    // up is the height above the foot. With up = 128 the ends lie at 882 and the middle, 26 lower,
    // at 908. The max() keeps a share beyond the ends from asking for the root of a negative
    // number.
    const auto rail = [](double share, double up) {
        return QPointF(x + 196 * share, foot - up + 26 * std::sqrt(std::max(0., 1 - share * share)));
    };
    // Fifteen posts, 28 apart, from share -1 to 1. The dot in 7. matters: whole-number division
    // would pile them up at three places.
    for (int i = 0; i <= 14; ++i)
        s.bar(rail(i / 7. - 1, 124), rail(i / 7. - 1, 62), 9, 0xFFF8EC);
    QPainterPath handrail(rail(-1, 128)), sill(rail(-1, 60));
    for (int i = 1; i <= 40; ++i) {
        handrail.lineTo(rail(i / 20. - 1, 128));
        sill.lineTo(rail(i / 20. - 1, 60));
    }
    s.line(sill, 12, QColor(0xE9D6C0));
    s.line(handrail.translated(0, 4), 19, QColor(0xC24A48));
    s.line(handrail, 13, QColor(0xFF8F7A));
}

static void bandstand(Scene& s)
{
    constexpr double x = 540, foot = 1010;
    s.shadow(x + 8, foot - 4, 560, 110, .5);
    for (const auto& [up, half] : { std::pair(0., 230.), { 24., 208. } }) {
        const auto step = oval({ x, foot - 30 - up }, half, half * .17);
        s.round(step.united(step.translated(0, 26)), 0xF3DFC6);
        s.fill(step, { 0xFFFBF0, 0xF6E6CE });
    }
    // Angles from 18 to 162 degrees, so the two outermost points stay free. The minus before the
    // cosine makes the row run from left to right, and the fifth flower, at 90 degrees, is in the
    // middle and lowest.
    for (int i = 0; i < 9; ++i) { // a garland around the foot
        const double angle = (i + 1.) / 10 * std::numbers::pi;
        s.thing(i % 2 ? "🌼" : "🌷", x - 238 * std::cos(angle), foot - 6 + 34 * std::sin(angle), 54, { .ground = .15 });
    }
    s.fill(rounded({ x - 178, foot - 330, 356, 260 }, 30), { 0x7A3E5E, 0xB8607A }, .55); // the shade inside
    // The rear columns, the light and the instruments come before the front columns and the rail,
    // so the band's things stand inside.
    for (const double column : { -116., 116. })
        s.bar({ x + column, foot - 330 }, { x + column, foot - 76 }, 14, 0xF3E9DC);
    s.glow(x, foot - 300, 240, 0xFFD07A, .75);
    s.things(
        { { "🎻", x - 116, foot - 78, 108, { .turn = -8, .ground = 0 } }, { "🥁", x + 112, foot - 66, 104, hidden } });
    for (const double column : { -186., 186. })
        s.bar({ x + column, foot - 336 }, { x + column, foot - 52 }, 22, 0xFFF8EC);
    bandstandRail(s);
    // The roof: a tent of stripes.
    const QPointF top(x, foot - 498);
    const auto hem = [x](double share) { // the front of an oval
        const double angle = share * std::numbers::pi;
        return QPointF(x - 246 * std::cos(angle), foot - 350 + 50 * std::sin(angle));
    };
    // Neighbouring stripes use the same point of the hem and the same curve up to the top, so they
    // meet without a gap. Each lower edge sags about 25 between its ends, three quarters of the 34
    // its control points hang down.
    for (int i = 0; i < 10; ++i) {
        const Colour own = i % 2 ? 0xFFF6E3 : 0xF26A5E;
        const QPointF from = hem(i / 10.), to = hem((i + 1) / 10.);
        QPainterPath stripe(top);
        stripe.quadTo(top + (from - top) * .5 + QPointF(0, 26), from);
        stripe.cubicTo(from + QPointF(0, 34), to + QPointF(0, 34), to);
        stripe.quadTo(top + (to - top) * .5 + QPointF(0, 26), top);
        // The light falls from 1.12 at the left stripe to .715 at the right. The first factor for
        // lighter() thus goes from 118 down to 75, and the roof looks round.
        const double light = 1.12 - .045 * i;
        s.fill(
            stripe, { lighter(own, int(106 * light)), lighter(own, int(100 * light)), darker(own, int(112 / light)) });
    }
    // Covers the point where all ten stripes meet.
    s.ball(top.x(), top.y() + 4, 17, 0xFFCF4A);
    s.things({ { "🎵", x + 172, foot - 190, 62, { .turn = 12, .ground = 0 } },
        { "🎶", x - 164, foot - 210, 60, { .turn = -10, .ground = 0 } } });
}

static QPainterPath pennantLine(int side)
{
    // Runs from near the middle outwards, to the left for side -1 and to the right for 1, and ends
    // outside the picture, at -40 or 1120. The dots are needed: inside braces the compiler won't
    // turn an int computed at run time into a double.
    QPainterPath line({ 540 + side * 16., 508 });
    line.quadTo({ 540 + side * 300., 660 }, { 540 + side * 580., 500 });
    return line;
}

static void pennantLines(Scene& s)
{
    for (const int side : { -1, 1 })
        s.painter.strokePath(pennantLine(side), QPen(QColor(0x8A5A3A), 5));
}

// Numbers go from 0 to pennantCount - 1, the first half on the left, each half counted from the
// middle outwards. pennantCount has to be even, or the last number would start again at the first
// place. The added .5 puts each pennant in the middle of its share of the line.
void pennant(Scene& s, int number)
{
    constexpr Colour colours[] { 0xF26A5E, 0xFFC23D, 0x46C3E8, 0x8ED04A, 0xB07AEA };
    constexpr int perSide = pennantCount / 2;
    const int side = number < perSide ? -1 : 1, place = number % perSide;
    const auto line = pennantLine(side);
    const double at = (place + .5) / perSide;
    QPainterPath cloth({ -21, 0 });
    cloth.lineTo(21, 0);
    cloth.lineTo(0, 50);
    cloth.closeSubpath();
    s.painter.save();
    s.painter.translate(line.pointAtPercent(at));
    // Qt measures a path's angle anticlockwise, but rotate() turns clockwise, hence the minus. The
    // left line runs leftwards, at about 180 degrees, so its pennants would point upwards without
    // the extra half turn.
    s.painter.rotate(-line.angleAtPercent(at) + (side < 0 ? 180 : 0));
    // The right side is one colour ahead, so the two pennants next to the middle differ.
    const Colour own = colours[(place + (side > 0)) % 5];
    s.fill(cloth, { lighter(own, 112), darker(own, 112) });
    s.painter.restore();
}

static void pennants(Scene& s)
{
    for (int i = 0; i < pennantCount; ++i)
        pennant(s, i);
}

static void tub(Scene& s)
{
    constexpr double x = 92, foot = 1916, size = 200;
    s.shadow(x + 8, foot, size * 1.25, size * .3, .5);
    QPainterPath wood({ x - size * .5, foot - size * .5 });
    wood.lineTo(x - size * .4, foot);
    wood.quadTo({ x, foot + size * .08 }, { x + size * .4, foot });
    wood.lineTo(x + size * .5, foot - size * .5);
    // The bush comes before the wood, which hides its lower part, so it seems to grow out of the
    // tub.
    s.bush(x, foot - size * .3, size * .94, size * .5, 0x63B54A, 2);
    s.round(wood, 0xC98445);
    // The tub widens upwards and so do its hoops. Each is a little wider than the wood at its
    // height: at .14 it reaches 88 to either side, the wood about 86.
    for (const double up : { .14, .38 })
        s.bar({ x - size * (.42 + up * .16), foot - size * up }, { x + size * (.42 + up * .16), foot - size * up },
            size * .06, 0x6E6A88);
    s.things({ { "🌷", x - 80, foot - 84, 112, { .turn = -15, .ground = 0 } }, { "🌼", x, foot - 116, 112, hidden },
        { "🌷", x + 80, foot - 84, 112, { .turn = 15, .ground = 0 } } });
}

static void statue(Scene& s) // a statue of the baker's cat
{
    constexpr double x = 790, foot = 1524;
    s.shadow(x + 10, foot, 330, 80, .5);
    s.fill(rounded({ x - 128, foot - 40, 256, 44 }, 12), { 0xFFF9F0, 0xCDBBD0 });
    s.round(rounded({ x - 104, foot - 176, 208, 140 }, 10), 0xEBDDEA);
    s.fill(rounded({ x - 122, foot - 196, 244, 32 }, 12), { 0xFFFFFF, 0xDCCBDD });
    s.fill(rounded({ x - 62, foot - 138, 124, 70 }, 14), { 0xFFE27A, 0xD98E1E });
    s.thing("🥐", x, foot - 70, 64, hidden);

    // ARGB32 keeps colour and alpha apart, which the loop needs: it reads a grey from the colour
    // and writes the alpha back unchanged, so the soft outline of the cat survives.
    QImage cat = s.pictureOf("🐈‍⬛")
                     .scaled(270, 270, Qt::KeepAspectRatio, Qt::SmoothTransformation)
                     .convertToFormat(QImage::Format_ARGB32);
    for (int row = 0; row < cat.height(); ++row)
        for (int column = 0; column < cat.width(); ++column) {
            const QRgb was = cat.pixel(column, row);
            // Greys from 44 to 128 are stretched to 0 to 1, and anything outside is held at the
            // ends. Grey 65 gives .25, halfway from brown to gold; grey 86 gives .5, plain gold,
            // where both halves of the scale meet without a step.
            const double light = std::clamp((qGray(was) - 44) / 84., 0., 1.);
            const Colour gold
                = light < .5 ? mixed(0x9A4E08, 0xF5A11E, light * 2) : mixed(0xF5A11E, 0xFFF2A0, light * 2 - 1);
            cat.setPixel(column, row, qRgba(qRed(gold), qGreen(gold), qBlue(gold), qAlpha(was)));
        }
    s.shadow(x, foot - 186, 190, 26, .4);
    s.painter.drawImage(QPointF(x - 135, foot - 188 - 262), cat);
}

static void iceCreamCart(Scene& s)
{
    constexpr double x = 166, foot = 1524;
    // Painted first, as the box hides the pole's lower end and the awning its upper one.
    s.bar({ x, foot - 120 }, { x, foot - 250 }, 13, 0xE8D8C8);
    for (int i = 0; i < 6; ++i) {
        const Colour own = i % 2 ? 0xFFF6E3 : 0x46C3C8;
        const auto hem = [x](double share) { return QPointF(x - 150 + 300 * share, foot - 222); };
        QPainterPath stripe({ x, foot - 312 });
        stripe.quadTo({ x - 110 + 220 * i / 6., foot - 294 }, hem(i / 6.));
        stripe.cubicTo(hem(i / 6.) + QPointF(0, 26), hem((i + 1) / 6.) + QPointF(0, 26), hem((i + 1) / 6.));
        stripe.quadTo({ x - 110 + 220 * (i + 1) / 6., foot - 294 }, { x, foot - 312 });
        s.fill(stripe, { lighter(own, 110), darker(own, 108) });
    }
    s.round(rounded({ x - 130, foot - 176, 260, 120 }, 24), 0xF9B9CB);
    s.fill(rounded({ x - 142, foot - 194, 284, 34 }, 16), { 0xFFFFFF, 0xE8D4DC });
    s.thing("🍦", x, foot - 70, 96, hidden);
    // The rim's outer edge is 38 + 12 / 2 = 44 from the hub, so the wheel just touches the foot
    // line. The spokes reach 34, far enough to end inside the rim.
    for (const double wheel : { -76., 76. }) {
        s.painter.strokePath(oval({ x + wheel, foot - 44 }, 38, 38), QPen(QColor(0x5E5E80), 12));
        s.bar({ x + wheel - 34, foot - 44 }, { x + wheel + 34, foot - 44 }, 5, 0x8A8AA8);
        s.bar({ x + wheel, foot - 78 }, { x + wheel, foot - 10 }, 5, 0x8A8AA8);
    }
}

static void horse(Scene& s) { s.thing("🎠", 968, 1930, 236, hidden); }

// An entry with a single function leaves the rest of its SquarePiece at the default.
const SquarePiece squarePieces[] { { fountain, water }, { firstBench }, { streetLamps }, { flowerBeds },
    { cherryTrees }, { bandstand }, { secondBench }, { pennantLines, pennants }, { tub }, { statue }, { iceCreamCart },
    { horse } };
