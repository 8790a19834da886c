// The weather over the town, as seen from Lookout Hill and the harbour wall.
#include "tools/scenes/album/Postcards.h"
#include "tools/scenes/drawing/Townsfolk.h"

// Paints nine picture cards of the sky, one function to a card, and hands them out as a list that
// pairs a name with the function that paints it. Each function fills the Scene it is given from
// back to front: the sky first, then what is far, then what is near. A later call covers an
// earlier one, so the order of the lines is part of the picture. Places are plain numbers fitted
// to one another, and a figure that is moved must take with it whatever was painted to fit it.
static void bunCloud(Scene& s) // a cloud like a bun, fresh from the oven, with butter
{
    s.fill(s.all, { 0x5A7AE0, 0xC08AD8, 0xFFB0B0, 0xFFE0A8 });
    s.glow(540, 1050, 900, 0xFFE0A0, .8);
    s.roofs(1130, 190, { 0xFFB8B0, .25 }, -30);
    s.thing("☁️", 552, 985, 900, away(.62, 0xE88A28)); // the bun's crust
    // The pale cloud is as large as the crust but 12 further left and 45 lower, so a rim of the
    // orange one stays in sight along the upper right.
    s.thing("☁️", 540, 1030, 900, away(.2, 0xFFD8A0));
    s.thing("🧈", 500, 500, 300, { .turn = -4, .ground = 0 });
    // Each wisp starts at a height that depends on x (315 for 300, 288 for 840), swings 70 to the
    // left, then 70 to the right, and ends straight above its start.
    for (const double x : { 300., 720., 840. }) {
        QPainterPath steam({ x, 330 - x / 20 });
        steam.cubicTo({ x - 70, 250 }, { x + 70, 190 }, { x, 90 });
        s.line(steam, 26, QColor(255, 255, 255, 120));
    }
    s.thing(andrew, 200, 1215, 350, hidden);
}

static void rain(Scene& s)
{
    s.fill(s.all, { 0x2E4480, 0x6A90B8, 0xB8DCC8 });
    s.land({ 850, 800, 840, 790 }, 1200, { 0x6AA88A, 0x3E8070 });
    s.thing("☁️", 850, 500, 620, away(.5, 0x3A4E90));
    s.thing("☁️", 460, 740, 980, away(.38, 0x4A5EB0));
    for (int i = 0; i < 90; ++i) {
        // Both numbers are kept because each drop needs them twice: it ends 18 to the left of its
        // start and 60 lower. The lowest drop ends at 1080, where the near hill, painted
        // afterwards, covers it.
        const double x = s.chance(30, 1080), y = s.chance(590, 1020);
        s.bar({ x, y }, { x - 18, y + 60 }, 13, 0xA8E0FF);
    }
    s.land({ 1060, 1030, 1050, 1060 }, 1200, { 0x8A5A48, 0x5A3A38 });
    // Odd tulips stand 40 lower and are 30 larger (1140 and 360 against 1100 and 330), which makes
    // two rows, one nearer than the other.
    for (int i = 0; i < 5; ++i)
        s.thing("🌷", 110 + 215 * i, 1100 + 40 * (i % 2), 330 + 30 * (i % 2));
    s.thing("☂️", 775, 885, 360, { .turn = 8, .ground = 0 }); // an umbrella, carried off by the wind
}

static void snow(Scene& s) // somebody has eaten the snowman's nose
{
    s.fill(s.all, { 0x3A5ABA, 0x7AA0E8, 0xD8E8FF });
    s.pines(800, 330, 0x8AACE0);
    s.pines(810, 220, 0x6A90CC);
    s.house({ .x = 190,
        .foot = 840,
        .width = 210,
        .height = 130,
        .wall = 0xB87A5A,
        .roof = 0xF4F8FF,
        .floors = 1,
        .lit = true });
    s.land({ 820, 780, 810, 770 }, 1200, { 0xFFFFFF, 0xC8DCF8, 0xA0BCE8 });
    // The flakes come before the deer and the snowman, and so fall behind them.
    for (int i = 0; i < 60; ++i)
        s.ball(s.chance(0, 1080), s.chance(0, 800), s.chance(6, 17), 0xFFFFFF, .9);
    s.thing("🦌", 850, 850, 380);
    s.thing("⛄", 520, 1080, 840);
    // Works on the finished snowman, one column of pixels at a time: 150 columns, each filled from
    // row 508 down with the colours found at rows 507 and 581, just outside the patch. The pixels
    // are read from the image itself, so the snowman must already be painted, and the painter's
    // coordinates must be those of the image. The numbers fit only this snowman at this size.
    for (int x = 490; x < 640; ++x) // covers the snowman's nose with the colours around it
        s.fill(QRectF(x, 508, 1, 72), { s.image.pixel(x, 507), s.image.pixel(x, 581) });
    // Must follow the patch, which would otherwise paint over this hollow.
    s.shadow(530, 545, 64, 56, .6);
    s.thing("🐇", 890, 1110, 320, { .flip = true });
    s.thing("🐿️", 150, 1090, 290);
}

static void mist(Scene& s) // Benjamin has painted what he sees: a white sheet
{
    s.fill(s.all, { 0x8AA4D0, 0xD0D0EC, 0xFFF0E4 });
    // The haze draws the tower towards its air colour, which is the middle colour of the sky, so
    // the tower sinks into the mist.
    s.house({ .x = 770,
        .foot = 900,
        .width = 190,
        .height = 560,
        .roofHeight = 260,
        .wall = 0xC8B8D8,
        .roof = 0x7A6AA8,
        .door = 0,
        .floors = 3,
        .columns = 1,
        .haze = .45,
        .air = 0xD0D0EC });
    s.roofs(800, 210, { 0xD8D8F0, .6 }, -30);
    // The nine banks stand 140 apart, from -20 to 1100, past both sides of the picture. Their feet
    // go 930, 1000, 1070 and round again, so the mist has no straight edge.
    for (int bank = 0; bank < 9; ++bank)
        s.thing("☁️", 140 * bank - 20, 930 + 70 * (bank % 3), 520, away(.55, 0xF0ECF4));
    s.fill(QRectF(0, 900, 1080, 300), { 0xF0ECF4, 0xDCD8EC }, .8);
    // The two legs part from one point, at 330, and reach the ground at 140 and 520. The sheet is
    // painted over the place where they meet.
    for (const double side : { -1., 1. })
        s.bar({ 330, 330 }, { 330 + 190 * side, 1190 }, 32, 0xB8733C);
    s.fill(rounded({ 60, 270, 560, 560 }, 14), { 0xFFFFFF, 0xFFFFFF });
    s.line(rounded({ 60, 270, 560, 560 }, 14), 16, 0xD99A58);
    s.bar({ 80, 850 }, { 600, 850 }, 36, 0xD99A58);
    s.thing(benjamin, 750, 1210, 660, hidden);
}

static void wave(Scene& s)
{
    s.fill(s.all, { 0x2FA0E8, 0xA0E4F4, 0xFFF4D0 });
    s.sun(900, 190, 80);
    s.fill(QRectF(0, 730, 1080, 470), { 0x5AD0E8, 0x2A80E0 });
    s.boat(890, 790, 190, 0xF0625A);
    // The wave is painted after the boat so that it can rise in front of it, and the foam below
    // then covers the wave's foot.
    s.thing("🌊", 540, 1170, 1240, hidden);
    s.thing("🦆", 250, 330, 260, { .turn = -24, .ground = 0 });
    s.land({ 1080, 1010, 1090, 1120 }, 1200, { 0xBFF0F8, 0x6AC8F0 });
    s.thing(george, 300, 1200, 480, hidden);
    s.thing("👋🏼", 560, 960, 250, { .ground = 0 });
}

static void sunrise(Scene& s) // Andrew keeps a slice of the sunrise
{
    s.fill(s.all, { 0xF0607A, 0xFF9A5A, 0xFFD870 });
    s.rays(520, 560, 1200, 0xFFF0A0, .45);
    s.glow(520, 560, 700, 0xFFF0A0, .8);
    // Angles are in degrees, against the clock from three o'clock. The path starts in the middle,
    // arcTo adds the straight line out to the arc, and closing it gives the second straight edge,
    // so the outline goes all the way round.
    const auto sun = [&](QPointF middle, double radius, double from, double angle) {
        QPainterPath pie(middle);
        pie.arcTo(QRectF(middle - QPointF(radius, radius), QSizeF(2, 2) * radius), from, angle);
        pie.closeSubpath();
        s.fill(pie, { 0xFFFBC0, 0xFFD040, 0xFF9A20 });
        s.line(pie, 20, 0xFFF6D8);
    };
    // Starts at 70 degrees and goes round 315, which leaves a gap of 45 between 25 and 70. The
    // slice on the plate is 45 degrees wide to match. The sea comes next because it must hide the
    // sun below 760.
    sun({ 520, 540 }, 350, 70, 315);
    s.water(760, 1010, 0xE0607A, .6);
    s.boat(190, 880, 240, 0xA04A78);
    s.boards({ 0, 990, 1080, 210 }, 1, 0xE8A868);
    s.thing("🍽️", 730, 1160, 560);
    sun({ 620, 950 }, 250, -28, 45);
}

static void dusk(Scene& s)
{
    s.fill(s.all, { 0x2A2A80, 0x7A4AA8, 0xE87A98 });
    s.stars(50, 500);
    const House home { .x = 110,
        .foot = 1080,
        .width = 400,
        .height = 420,
        .roofHeight = 230,
        .wall = 0xB87AB0,
        .roof = 0x5A4AA0,
        .lit = true };
    // A copy, so the foot, width, roof height and lit windows stay the same for both houses, and
    // only what differs is set.
    House other = home;
    other.x = 990;
    other.height = 300;
    other.wall = 0x8A7AC8;
    other.roof = 0xA84A78;
    s.house(home);
    s.house(other);
    s.cobbles(1060, 1200, 0x8A6AA8);
    s.bar({ 540, 1130 }, { 540, 760 }, 46, 0x3A2A58);
    s.glow(540, 520, 620, 0xFFC860, .95);
    QPainterPath glass({ 360, 330 });
    // The last corner is the first one again. Filling would close the shape by itself, but the
    // drawn outline would lack its left side.
    for (const QPointF corner : { QPointF(720, 330), { 640, 740 }, { 440, 740 }, { 360, 330 } })
        glass.lineTo(corner);
    s.fill(glass, { 0xFFF8C8, 0xFFD050, 0xFFA030 });
    s.line(glass, 24, 0x3A2A58);
    QPainterPath cap({ 310, 330 });
    cap.cubicTo({ 400, 210 }, { 680, 210 }, { 770, 330 });
    s.round(cap, 0x4A3A70);
    s.ball(540, 224, 34, 0xFFD45C);
    s.bar({ 430, 760 }, { 650, 760 }, 40, 0x4A3A70);
    // The first entry is spelt out as a tuple of doubles and gives its type to the ones in braces.
    for (const auto& [x, y, size, turn] :
        { std::tuple(190., 520., 240., 20.), { 890., 430., 270., -25. }, { 830., 800., 190., -10. } })
        s.thing("🦋", x, y, size, { .turn = turn, .ground = 0, .haze = .55, .air = 0xFFF0C8 });
    s.thing("💐", 250, 700, 210, { .turn = 10, .ground = 0 });
}

static void cyclone(Scene& s) // the cyclone took George's hat
{
    s.fill(s.all, { 0x3A9AC8, 0x9AE0D0, 0xFFF8C0 });
    s.fill(QRectF(0, 900, 1080, 300), { 0x4AC8C8, 0x1A78A8 });
    s.thing("🌪️", 520, 1130, 1080, away(.5, 0x3A78B8));
    // These clouds come after the cyclone, so they close over its top.
    for (const auto& [x, foot, size] : { std::tuple(120., 330., 560.), { 950., 310., 600. }, { 540., 300., 700. } })
        s.thing("☁️", x, foot, size, away(.6, 0x3A6AA8));
    s.thing("🎩", 830, 520, 350, { .turn = 24, .ground = 0 });
    s.things({ { "✉️", 190, 650, 240, { .turn = -18, .ground = 0 } },
        { "💌", 830, 860, 240, { .turn = 14, .ground = 0 } } });
    s.boat(210, 1090, 300, 0xF0625A);
}

static void ringedPlanet(Scene& s)
{
    s.fill(s.all, { 0x9A4A10, 0xF09A20, 0xFFE488 });
    s.rays(540, 480, 1300, 0xFFFBD0, .5, 20);
    s.glow(540, 480, 640, 0xFFFBD0, .8);
    // The stars are painted before the planet, or they would dot its face.
    s.stars(70, 900);
    s.thing("🪐", 540, 900, 860, hidden);
    s.land({ 1010, 1000, 1060, 1120 }, 1200, { 0xB8681A, 0x7A3E10 });
    s.thing("🔭", 330, 1130, 400, { .flip = true });
    s.thing("🧽", 800, 1150, 150);
}

// The painters above are static, so this list is the way to reach them from outside: a new card is
// not seen until it has a line here. Nothing is painted yet, as only the functions are handed
// over.
QList<Postcard> skyCards()
{
    return {
        { "Season1_Sky_1", bunCloud },
        { "Season1_Sky_2", rain },
        { "Season1_Sky_3", snow },
        { "Season1_Sky_4", mist },
        { "Season1_Sky_5", wave },
        { "Season1_Sky_6", sunrise },
        { "Season1_Sky_7", dusk },
        { "Season1_Sky_8", cyclone },
        { "Season1_Sky_9", ringedPlanet },
    };
}
