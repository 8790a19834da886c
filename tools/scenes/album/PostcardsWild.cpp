// Guests from far away, who have taken to the town.
#include "tools/scenes/album/Postcards.h"
#include "tools/scenes/drawing/Townsfolk.h"
#include <cmath>

// Paints nine cards of animals, one function to a card, and wildCards() pairs each function with
// its name for the caller. Each card goes from back to front, and what an animal wears or holds is
// painted after it, at numbers that fit that one figure. The hat and the piano are drawn around a
// zero point of their own, between a save and a restore of the painter, so they can be set down
// anywhere at any angle. The sleep mask and the racetrack have fixed places, and each serves a
// single card.
static void partyHat(Scene& s, double x, double foot, double size, double turn, Colour colour)
{
    // The elephant's card calls this twice. Without the save and restore, the second hat would be
    // placed from the first one's position and angle.
    s.painter.save();
    // Moving comes before turning, so the hat turns about the middle of its brim. The other way
    // round it would swing about the picture's corner.
    s.painter.translate(x, foot);
    s.painter.rotate(turn);
    s.round(polygon({ { -size * .36, 0 }, { 0, -size }, { size * .36, 0 } }), colour);
    // The upper band is shorter, as the hat narrows: with a size of 250 they reach 62 and 40 to
    // either side. The right end lies a tenth of the size higher, which gives the slant.
    for (const double up : { .18, .5 })
        s.bar({ -size * .27 * (1.1 - up), -size * up }, { size * .27 * (1.1 - up), -size * (up + .1) }, size * .08,
            0xFFF6E3);
    s.ball(0, -size, size * .14, 0xFFD45C);
    s.painter.restore();
}

static void snail(Scene& s) // the snail on Monday, when he set out
{
    s.fill(s.all, { 0x6AB0F0, 0xFFD8C0, 0xFFE9B0 });
    s.sun(200, 560, 90);
    s.land({ 640, 560, 600, 520, 600 }, 1200, { 0xB8E08A, 0x8CC868 });
    s.roofs(600, 90, { 0xFFE0C0, .3 }, 700);
    s.land({ 700, 680, 700, 690, 700 }, 1200, { 0x9CD662, 0x5CAA48 });
    s.painter.setBrush(QColor(0xDCF8DC));
    // Some 330 ellipses, so close together that they run into one band. As near goes from 0 to 1,
    // the trail comes down from 690 to 1020, the swing widens from 40 to 130 and the blots grow
    // sixfold. Squaring near crowds the far part towards the horizon.
    for (double near = 0; near < 1; near += .003) // the snail's trail
        s.painter.drawEllipse(
            { 900 + std::sin(near * 11) * (40 + 90 * near), 690 + 330 * near * near }, 8 + 40 * near, 4 + 22 * near);
    s.thing("🐌", 440, 1060, 820);
    s.thing("🧳", 530, 400, 290, { .turn = 8, .ground = 0 });
}

static void sleepMask(Scene& s)
{
    QPainterPath mask, lids;
    mask.addRect(282, 560, 516, 50);
    // The two pads overlap each other by 10 and both overlap the strap. Each lid begins with a
    // moveTo, so no line joins the two.
    for (const double x : { 420., 660. }) {
        mask.addRoundedRect(QRectF(x - 125, 515, 250, 160), 76, 76);
        lids.moveTo(x - 60, 585);
        lids.quadTo({ x, 650 }, { x + 60, 585 });
    }
    // Must be set before the shapes are merged. Under the default rule, places covered twice would
    // count as holes, but with this one the strap and pads become a single outline.
    mask.setFillRule(Qt::WindingFill);
    s.round(mask.simplified(), 0x8A5AE0);
    s.painter.strokePath(lids, QPen(QColor(0xFFF6E3), 16, Qt::SolidLine, Qt::RoundCap));
}

static void koala(Scene& s) // the koala sleeps through breakfast and lunch
{
    s.boards(s.all, 12, 0xC8B8F0, true);
    s.fill(rounded({ 110, 240, 860, 700 }, 130), { 0xC88850, 0x9A5C32 });
    s.fill(rounded({ 160, 400, 760, 480 }, 170), { 0xFFFFFF, 0xDCE0F8 });
    s.thing("🐨", 540, 910, 720, hidden);
    // The mask's pads lie evenly about 540, where the koala is. If he moves, the mask must move
    // too.
    sleepMask(s);
    s.thing("💤", 860, 420, 300, hidden);
    // The blanket covers the koala's lower part, so it comes after him and before the breakfast
    // that stands on it.
    s.land({ 850, 830, 840, 830, 850 }, 1200, { 0x5ACBC0, 0x2A9A98 });
    s.things({ { "🥞", 250, 1060, 280 }, { "🍲", 810, 1060, 280 } });
}

static void badger(Scene& s) // the badger's cellar, and the tea that he was invited to
{
    s.fill(s.all, { 0x8AD8F8, 0x8AD8F8 });
    // The teapot is painted before the grass, which hides its foot.
    s.thing("🫖", 760, 200, 190, hidden);
    s.land({ 190, 170, 190, 180, 190 }, 400, { 0x9CE05A, 0x5CA040 });
    s.land({ 270, 290, 260, 290, 270 }, 1200, { 0xA8683C, 0x7A4434, 0x4A2A3A });
    // The stones are strewn over all the earth, and the cellar, painted next, covers those that
    // fall inside it.
    for (int i = 0; i < 16; ++i)
        s.ball(s.chance(0, 1080), s.chance(330, 1180), s.chance(14, 40), 0xB88A70);
    s.fill(rounded({ 70, 390, 940, 680 }, 240), { 0x8A4A34, 0xE89A50, 0xFFC878 });
    s.glow(300, 620, 560, 0xFFD070, .9);
    for (const double x : { 400., 590., 780. })
        s.thing("🥕", x + 60, 440, 260, { .turn = -45, .ground = 0 });
    s.thing("🦡", 560, 1070, 900);
    s.thing("⛑️", 300, 660, 230, { .turn = -6, .ground = 0 });
}

static void llama(Scene& s) // the llama gives everybody a look
{
    s.fill(s.all, { 0x28A8C8, 0xA8F0E8, 0xF4FFFF });
    s.things({ { "🏔️", 820, 960, 900, away(.15, 0xD0F4F8) }, { "🏔️", 190, 1000, 640, away(.3, 0xD0F4F8) } });
    s.land({ 840, 870, 880, 860, 880 }, 1200, { 0xFFFFFF, 0xC8DCF4 });
    // The foot lies at 1440, well below the picture, so only the upper part of the llama is seen.
    s.thing("🦙", 800, 1440, 1300, hidden);
    // This slanting stroke makes the look, and it fits the llama only at this place and size.
    s.bar({ 370, 392 }, { 450, 422 }, 18, 0x5A3A40);
    QPainterPath line({ 420, 640 });
    line.quadTo({ 560, 730 }, { 690, 640 });
    s.scarf(line, 150, { 0x9858EA, 0xFFD45C, 0xF0524A, 0xFFD45C });
    s.thing("🧶", 190, 1080, 330);
}

static void startingLine(Scene& s)
{
    s.fill(polygon({ { 360, 690 }, { 720, 690 }, { 1350, 1200 }, { -270, 1200 } }), { 0xE8705A, 0xC84A48 });
    // Five lines part six lanes, 60 wide at the far end and 270 at the near end. Lines for -3 and
    // 3 would fall exactly on the track's edges, at 360 and 720 above, so they are left out.
    for (int lane = -2; lane < 3; ++lane)
        s.fill(polygon({ { 538. + 60 * lane, 690 }, { 542. + 60 * lane, 690 }, { 552. + 270 * lane, 1200 },
                   { 528. + 270 * lane, 1200 } }),
            { 0xFFF3DC, 0xFFF3DC });
    for (const double x : { 140., 940. })
        s.bar({ x, 1000 }, { x, 60 }, 44, 0xFFF3DC);
    // Twelve columns of two squares: i / 2 is the column and i % 2 the row. Adding the column to i
    // turns the colours round in each new column: squares 0 and 3 are white, 1 and 2 dark. Without
    // it there would be stripes.
    for (int i = 0; i < 24; ++i)
        s.fill(QRectF(120 + 70 * (i / 2), 70 + 70 * (i % 2), 70, 70), { (i / 2 + i) % 2 ? 0x3A2A50u : 0xFFFFFFu });
}

static void sloth(Scene& s) // the sloth warms up: the race is tomorrow
{
    s.fill(s.all, { 0xFF8A5A, 0xFFC87A, 0xFFE9B0 });
    s.pines(700, 250, 0xE89A6A);
    s.land({ 690, 680, 690, 680, 690 }, 1200, { 0x8CC85A, 0x5CA048 });
    startingLine(s);
    for (const double x : { 250., 840. })
        s.bar({ x, 210 }, { x, 390 }, 12, 0xFFF3DC);
    s.thing("🦥", 540, 1010, 800, hidden);
    s.bar({ 250, 545 }, { 480, 545 }, 46, 0x2F9DF0);
    s.thing("🐢", 900, 1080, 270);
}

static void kangaroo(Scene& s) // somebody took the keys, and the kangaroo has a pocket
{
    s.fill(s.all, { 0xBCD8F0, 0x98B8E0 });
    // Even lines are short and thick, odd ones long and thin. The last lies at 930, just above the
    // boards.
    for (int line = 0; line < 8; ++line)
        s.bar({ -20, 90. + 120 * line }, { line % 2 ? 1100. : 200., 90. + 120 * line }, line % 2 ? 14 : 26, 0x5A78B8);
    s.glow(560, 560, 700, 0xFFFFFF, .8);
    s.boards({ 0, 960, 1080, 240 }, 2, 0x7A6AA8);
    s.thing("🦘", 560, 1060, 950);
    // The magnifying glass is built in layers: a warm disc, the key on it, then the rim with a
    // thin white veil over the key. The disc and the rim share their middle and radius.
    s.ball(470, 640, 170, 0xFFC880);
    s.thing("🔑", 470, 750, 230, hidden);
    s.painter.setPen(QPen(QColor(0x3A3A78), 34));
    s.painter.setBrush(QColor(255, 255, 255, 50));
    s.painter.drawEllipse(QPointF(470, 640), 170, 170);
    // Takes the wide pen off again, so that it does not stay on the painter for whatever is drawn
    // next.
    s.painter.setPen(Qt::NoPen);
    // The handle starts about 177 from the middle of the glass, within the rim, which reaches from
    // 153 to 187.
    s.bar({ 350, 770 }, { 180, 960 }, 60, 0x8A5AB8);
}

static void piano(Scene& s, double x, double y, double turn)
{
    s.painter.save();
    s.painter.translate(x, y);
    s.painter.rotate(turn);
    s.round(rounded({ -250, -230, 500, 400 }, 24), 0x9A5630);
    s.fill(rounded({ -270, -250, 540, 44 }, 20), { 0xD98A48, 0xB8693A });
    s.fill(rounded({ -270, -40, 540, 120 }, 14), { 0xFFFFFF, 0xE8DCF0 });
    // Nine dark keys, 54 apart, are 70 high on a keyboard of 120, so the white shows between and
    // below them.
    for (int key = 0; key < 9; ++key)
        s.fill(rounded({ -232. + 54 * key, -40, 30, 70 }, 6), { 0x4A3A60, 0x2A1E40 });
    s.painter.restore();
}

static void gorilla(Scene& s) // the gorilla carries a piano upstairs
{
    s.fill(s.all, { 0x2A1E68, 0x6A3A98, 0xC8689A });
    s.glow(560, 420, 620, 0xFFB0C8, .6);
    // The stairs go down to the right, 190 across and 80 down for each step. Blocks are 191 wide,
    // so that neighbours overlap by one and no seam shows, and 600 high, so that they reach below
    // the picture.
    for (int step = 0; step < 7; ++step) {
        s.fill(QRectF(-60 + 190. * step, 740 + 80 * step, 191, 600), { 0xC8404A, 0x7A2A48 });
        s.bar({ -60 + 190. * step, 745 + 80. * step }, { 140 + 190. * step, 745 + 80. * step }, 26, 0xFFC878);
    }
    s.thing("🦍", 480, 1080, 780, { .turn = 20, .ground = 0 });
    piano(s, 700, 420, 28);
    s.things({ { "🎵", 250, 320, 200, away(.9, 0xFFD45C) }, { "🎶", 930, 260, 240, away(.9, 0xFFD45C) } });
}

static void elephant(Scene& s) // the elephant remembers the cow's birthday
{
    s.fill(s.all, { 0x4AC0F0, 0xC8F4F0, 0xFFFBD0 });
    s.land({ 760, 720, 740, 730, 760 }, 1200, { 0xB8E86A, 0x68B848 });
    s.lights({ -20, 120 }, { 1100, 90 }, 130, 10, { 0xFF8A70, 0xFFD45C, 0x7FDBFF, 0xD6A2FF });
    s.thing("🐘", 730, 1030, 820);
    // Both hats are placed by hand on heads already painted, and lean opposite ways.
    partyHat(s, 500, 460, 250, -14, 0x9858EA);
    s.thing("🐄", 210, 1070, 420, { .flip = true });
    partyHat(s, 282, 742, 150, 10, 0xF0524A);
    s.thing("🎂", 470, 1090, 250);
    s.thing("🎈", 140, 590, 300, hidden);
}

static void tiger(Scene& s) // the tiger asked for milk, and Andrew was quick
{
    s.gold(600, 500);
    // Andrew comes before the counter, which hides him from 500 down.
    s.thing(andrew, 200, 750, 480, hidden);
    s.boards({ -20, 500, 400, 510 }, 5, 0xB8693A);
    s.bar({ -20, 500 }, { 390, 500 }, 44, 0xE8A860);
    s.awning({ -20, 50, 420, 110 }, 0xF0524A, 5);
    s.land({ 980, 960, 980, 960, 980 }, 1200, { 0xFFD070, 0xE8983A });
    s.thing("🐅", 620, 1070, 900);
    s.thing("🥛", 170, 1080, 220);
}

// The card names count in the order of the list, and the helpers that paint only a part are not in
// it.
QList<Postcard> wildCards()
{
    return {
        { "Season1_Wild_1", snail },
        { "Season1_Wild_2", koala },
        { "Season1_Wild_3", badger },
        { "Season1_Wild_4", llama },
        { "Season1_Wild_5", sloth },
        { "Season1_Wild_6", kangaroo },
        { "Season1_Wild_7", gorilla },
        { "Season1_Wild_8", elephant },
        { "Season1_Wild_9", tiger },
    };
}
