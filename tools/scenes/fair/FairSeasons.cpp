// The five seasons: Seaside Letters, Cat Café, Tailor's Party, Back to School, Fit Together.
#include "tools/scenes/fair/FairPlaces.h"
#include <array>
#include <cmath>

static void seasideLetters(Scene& s) // a jetty in the morning
{
    s.fill(across(s.all.top(), 470), { 0x1F98E0, 0x2FA8E8, 0x7FD6F6, 0xFFF3D2 });
    s.rays(860, 330, 1000, 0xFFF8DC, .5, 16);
    s.glow(860, 360, 420, 0xFFF0B8, .9);
    s.things({ { "☁️", 420, 330, 200, hidden }, { "☁️", 700, 270, 130, hidden },
        { "☁️", -140, 300, 180, hidden }, { "☁️", 1200, 200, 210, hidden }, { "☁️", 880, 60, 240, hidden },
        { "☁️", 180, -60, 260, hidden } });
    s.land({ 430, 422, 436, 440, 440, 440, 440, 436, 424 }, 470, { 0x9AD8B8, 0x7CC79B });
    s.lighthouse(470, 442, 190);
    s.fill(across(436, 696), { 0x4AD4D8, 0x1FA9C0 });
    // The glints keep to y 450 to 520, between the sea's upper edge at 436 and the jetty's boards
    // at 540.
    for (int i = 0; i < 34; ++i) {
        const double x = s.chance(s.all.left(), s.all.right()), y = s.chance(450, 520);
        s.fill(rounded({ x, y, 60, 6 }, 3), { 0xFFFFFF }, .45);
    }
    s.thing("🏝️", 940, 478, 250, hidden);
    // Six posts, from x = -260 to 1340. The boards are painted afterwards and cover them from 540
    // down, so only the upper 40 and the cap stand out.
    for (int i = -1; i < 5; ++i) { // the jetty
        const double x = 60 + 320 * i;
        s.bar({ x, 500 }, { x, 640 }, 40, 0xA9784A);
        s.fill(oval({ x, 494 }, 20, 8), { 0xE9C08C });
    }
    s.boards(across(540, 670), 2, 0xD9A56C);
    tableEdge(s, 0xD39A5E);
    // The start must match the loop's first i: 30 - 2 * 255 = -480. Each curve gets only halfway
    // to its control point at 676, so the rope sags from 660 to 668.
    QPainterPath line({ 30. - 2 * 255, 660 });
    for (int i = -2; i < 7; ++i)
        line.quadTo(30 + 255 * i + 127, 676, 30 + 255 * (i + 1), 660);
    rope(s, line, 22, 0xFFF6E3, 0xE8504A);
}

// Paints the window first, then the view clipped to it, so that things may be placed across its
// borders. The restore ends the clip; without it, the rest of the scene would show only inside
// this window.
static void lookOut(Scene& s, const QRectF& window, const QList<Placed>& outside)
{
    s.window(window, false, 16);
    s.painter.save();
    s.painter.setClipRect(window);
    s.things(outside);
    s.painter.restore();
    // The window's bars, painted again over the view.
    s.fill(QRectF(window.center().x() - 6, window.y(), 12, window.height()), { 0xFFF1D6 });
    s.fill(QRectF(window.x(), window.y() + window.height() * .42, window.width(), 12), { 0xFFF1D6 });
}

// The bulb is painted before the shade. Its centre lies on the shade's lower rim at y + 4, so the
// upper half is hidden and the lower half looks out.
static void lampshade(Scene& s, double x, double y, Colour colour)
{
    s.bar({ x, s.all.top() }, { x, y - 40 }, 5, 0x5A4038);
    s.glow(x, y + 16, 170, 0xFFF0B8, .8);
    s.ball(x, y + 4, 20, 0xFFF8D0);
    QPainterPath shade({ x - 62, y + 4 });
    shade.cubicTo({ x - 56, y - 50 }, { x + 56, y - 50 }, { x + 62, y + 4 });
    s.round(shade, colour);
}

// All measures are shares of radius, so the ball scales as a whole. Each thread's control point
// lies well above both ends, which makes it arch upwards as if wound around the ball.
static void wool(Scene& s, double x, double y, double radius, Colour colour)
{
    s.ball(x, y, radius, colour);
    for (const double bend : { -.5, .1, .7 }) {
        QPainterPath thread({ x - radius * .8, y + radius * (bend - .1) });
        thread.quadTo(x, y + radius * (bend - .8), x + radius * .8, y + radius * (bend - .2));
        s.line(thread, radius * .12, clear(0xFFFFFF, .45));
    }
}

static void catCafe(Scene& s) // a café in which the cats are the guests
{
    s.fill(s.all, { 0x8ACBB4, 0xC6E8D6, 0xF4F8E4 });
    // Stripes 45 wide at steps of 90 lighten every other strip of the wall.
    for (double x = s.all.left(); x < s.all.right(); x += 90)
        s.fill(QRectF(x, s.all.top(), 45, 1000), { 0xFFFFFF }, .16);
    // The trees are placed at 460 and 470, lower than the window's foot at 446, and rely on the
    // clip in lookOut.
    lookOut(s, { 30, 196, 270, 250 },
        { { "🌳", 96, 460, 190, away(.15, 0xC9F0FF) }, { "🌳", 260, 470, 130, away(.2, 0xC9F0FF) } });
    // These two span -210 to -30 and 1120 to 1300, outside the 0 to 1080 that every phone shows.
    for (const double x : { -120., 1210. })
        s.window({ x - 90, 190, 180, 230 }, false, 14);
    s.shelf(380, 300, 660,
        { { "🫖", 430, 300, 110 }, { "🍰", 530, 300, 92 }, { "🐈‍⬛", 690, 306, 150 }, { "🧁", 846, 300, 86 },
            { "🪴", 976, 302, 124 } },
        0x9A6A50);
    s.shelf(430, 440, 560,
        { { "☕", 480, 440, 84 }, { "☕", 570, 440, 84 }, { "🥐", 668, 440, 88 }, { "🍩", 900, 440, 80 } }, 0x9A6A50);
    lampshade(s, 340, 206, 0xF08A6A);
    lampshade(s, 1070, 206, 0xF2C24A);
    lampshade(s, -230, 206, 0xF2C24A);
    s.boards(across(466, 640), 3, 0xA9745A); // the counter
    // Overlaps the boards, which start at 466, and is painted after them, so it hides their upper
    // edge.
    s.fill(across(458, 480), { 0xF8E0C0, 0xD8A888 });
    s.things(
        { { "🐈", -150, 466, 190, { .flip = true } }, { "🧋", 1130, 468, 120, {} }, { "🐈", 1250, 468, 170, {} } });
    tableEdge(s, 0x8A5A44);
    QPainterPath thread({ s.all.left() - 20, 668 });
    // The step must equal the width of one curve, 90, for the pieces to join. The last one starts
    // before the right edge and ends at or past it.
    for (double x = s.all.left() - 20; x < s.all.right(); x += 90)
        thread.cubicTo({ x + 30, 650 }, { x + 60, 690 }, { x + 90, 668 });
    s.line(thread, 5, QColor(0xF6D8C0));
    along([&](double x, int i) { wool(s, x, 662, 14, std::array { 0xF0708Au, 0x5FC8B4u, 0xF6C450u }[i % 3]); }, 135);
}

// A quadratic curve gets halfway to its control point, so twice the sag is given: from 130 with a
// sag of 40, the control point lies at 210 and the line hangs to 170. The flags hang straight down
// whatever the line's slope. The list of colours must not be empty, since its size is a divisor.
static void pennants(Scene& s, QPointF from, QPointF to, double sag, int count, const QList<Colour>& colours)
{
    QPainterPath line(from);
    line.quadTo((from + to) / 2 + QPointF(0, 2 * sag), to);
    s.line(line, 4, QColor(0xFFF6E3));
    for (int i = 0; i < count; ++i) {
        const QPointF at = line.pointAtPercent((i + .5) / count);
        s.fill(polygon({ at + QPointF(-24, 0), at + QPointF(24, 0), at + QPointF(0, 52) }),
            { lighter(colours[i % colours.size()], 112), darker(colours[i % colours.size()], 108) });
    }
}

static void tailorsParty(Scene& s) // Victoria's workshop, and everybody is invited
{
    s.fill(s.all, { 0xB98AD8, 0xDDBEF0, 0xFFF0F6 });
    for (double x = s.all.left(); x < s.all.right(); x += 108)
        s.fill(QRectF(x, s.all.top(), 54, 1000), { 0xFFFFFF }, .2);
    s.glow(700, 330, 520, 0xFFF4E0, .6);
    // The mirror's frame is a stroke 26 wide around a radius of 128, so it covers 115 to 141. The
    // glass, with radius 118, is painted later and overlaps it by 3, which leaves no gap.
    s.line(oval({ 170, 330 }, 128, 160), 26, QColor(0xD89A3A)); // Victoria's mirror
    s.line(oval({ 170, 330 }, 128, 160), 10, QColor(0xFFE08A));
    s.fill(oval({ 170, 330 }, 118, 150), { 0xE8F6FF, 0xC4DCF8 });
    s.fill(polygon({ { 90, 300 }, { 180, 190 }, { 214, 190 }, { 90, 350 } }), { 0xFFFFFF }, .5);
    s.bar({ 370, 214 }, { 1040, 214 }, 14, 0xD8A04A); // the rail for clothes that are ready
    for (const double x : { 380., 1030. })
        s.bar({ x, 214 }, { x, 520 }, 12, 0xD8A04A);
    // Five pieces at steps of 133 hang from 440 to 972, between the posts at 380 and 1030. A sixth
    // would land at 1105, beyond the rail.
    double x = 440;
    for (const char* one : { "👗", "🧥", "👘", "👚", "🥻" }) {
        s.bar({ x, 214 }, { x, 240 }, 5, 0x8A6AA0);
        s.thing(one, x, 436, 200, { .ground = 0 });
        x += 133;
    }
    // Each string ends where the next begins, 374 further on; together they run from -394 to 1476.
    for (int i = -1; i < 4; ++i)
        pennants(
            s, { -20. + 374 * i, 130 }, { 354. + 374 * i, 130 }, 40, 7, { 0xF2C24A, 0xF08DB1, 0x7AC8E8, 0xA0D870 });
    s.fill(across(470, 640), { 0xE6C0F0, 0xC898DC });
    s.fill(across(462, 474), { 0xFFF6FF, 0xD8B0E6 });
    s.things({ { "🎈", -130, 330, 150, hidden }, { "🧵", -190, 480, 130, {} }, { "🪡", -60, 470, 110, {} },
        { "👒", 1160, 486, 140, {} }, { "🎈", 1250, 340, 160, hidden }, { "🪑", 1270, 520, 200, {} } });
    tableEdge(s, 0xF2C24A);
    // Every fifth mark is the long one, beginning with the first. They start at 646, just below
    // the dark rim that tableEdge leaves, and end at 668 at the latest, above the buttons at 674.
    for (int i = 0; i < 110; ++i) // a tape measure
        s.fill(QRectF(s.all.left() + 15 * i, 646, 4, i % 5 ? 12 : 22), { 0x8A5A20 });
    along([&](double at, int i) { s.ball(at, 674, 4, i % 2 ? 0xE0486A : 0x8A5AB0); }, 75);
}

static void chalk(Scene& s, const QPainterPath& path, Colour colour = 0xF4FFF4) { s.line(path, 6, clear(colour, .85)); }

static void backToSchool(Scene& s) // Miss Lena's classroom, in which Lily teaches today
{
    s.fill(s.all, { 0x9AD0F0, 0xD6EEFA, 0xFFF4D8 });
    lookOut(
        s, { 20, 196, 290, 250 }, { { "☁️", 230, 290, 110, hidden }, { "🌳", 80, 460, 200, away(.12, 0xC9F0FF) } });
    const QRectF slate(360, 186, 680, 262);
    // Shadow, wooden frame and slate are stacked in this order. The frame stands out 16 around the
    // slate and 18 below it.
    s.shadow(slate.center().x() + 8, slate.bottom() + 8, 800, 70, .4);
    s.fill(rounded(slate.adjusted(-16, -16, 16, 18), 18), { 0xE0A868, 0xA86C38 });
    s.fill(rounded(slate, 8), { 0x2A5F4E, 0x3A7E68 });
    s.glow(620, 250, 330, 0x8AE0C0, .22);
    QPainterPath house({ 420, 410 }); // the house that children draw in one line
    // Eight strokes, and no side is drawn twice. This works only from a lower corner, where three
    // lines meet, and it ends at the other one.
    for (const QPointF corner : { QPointF(420, 320), { 520, 410 }, { 420, 410 }, { 520, 320 }, { 420, 320 },
             { 470, 260 }, { 520, 320 }, { 520, 410 } })
        house.lineTo(corner);
    chalk(s, house);
    chalk(s, oval({ 630, 270 }, 30, 30), 0xFFE27A);
    // Steps of .785, about an eighth of a turn, spread the eight rays around the sun. They run
    // from 42 to 58, clear of its circle at 30.
    for (int i = 0; i < 8; ++i) {
        const QPointF way(std::cos(i * .785), std::sin(i * .785));
        chalk(s, polygon({ QPointF(630, 270) + way * 42, QPointF(630, 270) + way * 58 }), 0xFFE27A);
    }
    for (int i = 0; i < 3; ++i) // a sum: two apples and one
        chalk(s, oval({ 590. + 66 * i + 50 * (i > 1), 386 }, 22, 20), 0xFF9AA8);
    chalk(s, polygon({ { 699, 386 }, { 731, 386 } }));
    chalk(s, polygon({ { 715, 370 }, { 715, 402 } }));
    QPainterPath ears({ 880, 300 }); // somebody has drawn the cat
    for (const QPointF corner : { QPointF(880, 250), { 908, 276 }, { 952, 276 }, { 980, 250 }, { 980, 300 } })
        ears.lineTo(corner);
    // The chin closes the head at the starting point. The curve reaches three quarters of the way
    // to its inner points, so it ends at 360.
    ears.cubicTo({ 980, 380 }, { 880, 380 }, { 880, 300 });
    chalk(s, ears, 0xBFE4FF);
    for (const double eye : { 910., 950. })
        s.ball(eye, 310, 6, 0xBFE4FF);
    chalk(s, polygon({ { 924, 330 }, { 936, 330 } }), 0xFF9AA8);
    s.shelf(1110, 330, 190, { { "📚", 1160, 328, 110 }, { "🌍", 1250, 328, 100 } });
    s.shelf(-240, 330, 190, { { "🎒", -190, 330, 120 }, { "🔬", -90, 330, 110 } });
    s.boards(across(476, 640), 3, 0xE0B07A);
    s.fill(across(468, 480), { 0xFFF4DC, 0xD8A870 });
    s.things({ { "🪑", -170, 560, 190, {} }, { "🪑", 1210, 560, 190, {} } });
    tableEdge(s, 0x2F6B57);
    QPainterPath waves({ s.all.left() - 20, 664 });
    // Each wave arrives at its end in the direction (14, -18) and the next one leaves in the same
    // direction, so the line has no kinks.
    for (double x = s.all.left() - 20; x < s.all.right(); x += 54)
        waves.cubicTo({ x + 14, 646 }, { x + 40, 682 }, { x + 54, 664 });
    s.line(waves, 4, clear(0xF4FFF4, .6));
    along(
        [&](double x, int i) { s.thing(i % 2 ? "✏️" : "🖍️", x, 679, 33, { .turn = 45, .ground = 0 }); }, 135);
}

static void fitTogether(Scene& s) // the gym in the morning
{
    s.fill(s.all, { 0x62C4A8, 0xA4E4CC, 0xE8F8E0 });
    for (int i = -1; i < 6; ++i)
        s.window({ -20. + 226 * i, 186, 190, 84 }, false, 10);
    s.rays(900, 200, 700, 0xFFFBE0, .3, 14);
    s.boards({ s.all.left(), 306, s.all.width(), 190 }, 18, 0xF0C48A, true);
    s.fill(across(298, 310), { 0xFFF0D0, 0xD09A58 });
    // Each set is 270 wide with seven rungs from 206 to 458. The uprights come after the rungs and
    // cover their ends; the floor, painted later from 494, hides their feet.
    for (const double from : { 26., -244., 1110. }) { // wall bars
        for (int i = 0; i < 7; ++i)
            s.bar({ from, 206. + 42 * i }, { from + 270, 206. + 42 * i }, 15, 0xD88A48);
        for (const double x : { from, from + 135, from + 270 })
            s.bar({ x, 186 }, { x, 500 }, 20, 0xB86A34);
    }
    s.fill(rounded({ 640, 186, 240, 166 }, 14), { 0xE0503A });
    s.fill(rounded({ 650, 196, 220, 146 }, 8), { 0xFFFFFF, 0xE4EEF4 });
    s.line(rounded({ 716, 250, 88, 66 }, 4), 7, QColor(0xE0503A));
    // Six knots from 712 to 808 hang inside the hoop, which spans 706 to 814. Towards the foot the
    // spread shrinks to .6, and each knot sends one cord 10 to either side, so neighbouring cords
    // cross. The hoop follows and covers the knots.
    for (int i = 0; i < 6; ++i) { // the net
        const double x = 712 + 19.2 * i;
        for (const int side : { -1, 1 })
            s.line(polygon({ { x, 342 }, { 760 + (x - 760) * .6 + side * 10, 424 } }), 4, clear(0xFFFFFF, .85));
    }
    s.line(oval({ 760, 342 }, 54, 11), 9, QColor(0xF0703A));
    for (const double x : { 420., 540. }) { // rings
        s.bar({ x, s.all.top() }, { x, 330 }, 7, 0xF6E4C0);
        s.line(oval({ x, 360 }, 30, 30), 12, QColor(0xC87A3C));
        s.line(oval({ x - 1, 358 }, 30, 30), 4, QColor(0xF0B070));
    }
    s.boards(across(494, 640), 4, 0xF2BC7C);
    // The court's line is what remains of the white oval once the smaller one in the floor's
    // colour lies on it: 14 wide at the sides, but only 6 in front and behind, as if seen at a
    // slant.
    s.fill(oval({ 760, 560 }, 330, 60), { 0xFFFFFF }, .25);
    s.fill(oval({ 760, 560 }, 316, 54), { 0xF2BC7C, 0xE8AC68 });
    s.things({ { "🏀", 960, 420, 100, { .turn = 20, .ground = 0 } }, { "🏋️", -130, 560, 190, {} },
        { "⚽", 1180, 580, 120, {} }, { "🏐", 1270, 560, 100, {} } });
    tableEdge(s, 0xF09A4A);
    QPainterPath skipping({ s.all.left() - 20, 660 });
    for (double x = s.all.left() - 20; x < s.all.right(); x += 270)
        skipping.cubicTo({ x + 90, 684 }, { x + 180, 644 }, { x + 270, 662 });
    rope(s, skipping, 16, 0xFFFFFF, 0x3FA488);
    // A step of 540 puts the pairs at -540, 0, 540, 1080 and 1620. They are painted after the rope
    // and so lie over it.
    along(
        [&](double x, int) {
            s.bar({ x - 44, 663 }, { x - 12, 663 }, 22, 0x3FA488);
            s.bar({ x + 12, 663 }, { x + 44, 663 }, 22, 0xE0503A);
        },
        540);
}

QList<FairPlace> seasonPlaces()
{
    return {
        { "branch_SpurLine4", seasideLetters },
        { "branch_SpurLine5", catCafe },
        { "branch_SpurLine6", tailorsParty },
        { "branch_SpurLine7", backToSchool },
        { "branch_SpurLine8", fitTogether },
    };
}
