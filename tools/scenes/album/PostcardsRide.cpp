// What runs, flies and rattles through the town.
#include "tools/scenes/album/Postcards.h"
#include "tools/scenes/drawing/Townsfolk.h"

// The scene is built from far to near: sky, roofs, street, houses, rails, tram, ducks. Things
// further down are nearer, so the ducks, with their feet at about 1090, are in front of the tram
// at 960.
static void tram(Scene& s) // the tram waits for a family of ducks
{
    // Shared by the lowest colour of the sky and the haze of the roofs, so that the far roofs fade
    // into the sky behind them.
    constexpr Colour air = 0xFFE0D0;
    s.fill(s.all, { 0x8FC4F8, 0xFFD8D0, air });
    s.roofs(660, 130, { air, .5 });
    s.cobbles(640, 1200, 0xE8C8B0);
    // The two houses stand 480 to the left and right of the middle, and `x < 500` is true for the
    // left one only. The named fields must keep the order in which the structure declares them.
    for (const double x : { 60., 1020. })
        s.house({ .x = x,
            .foot = 900,
            .width = 360,
            .height = 560,
            .roofHeight = 190,
            .wall = x < 500 ? 0xF7B8A0u : 0xBFE3D8u,
            .roof = x < 500 ? 0x6E82C8u : 0xD9603Fu,
            .floors = 3 });
    s.rails({ 540, 600 }, 1330, 760);
    s.thing("🚊", 540, 960, 860, hidden);
    s.things({ { "🦆", 300, 1090, 230, { .flip = true } }, { "🐥", 500, 1090, 130 }, { "🐥", 640, 1085, 130 },
        { "🐥", 780, 1090, 130 } });
}

static void metro(Scene& s) // the metro stops in Andrew's cellar, among flour
{
    s.bricks(0x7A8AD8);
    // The mouth of the tunnel reaches down to 1080; the floor, painted later from 1000 on, cuts it
    // off flat.
    s.ball(540, 560, 520, 0xC8B8E8);
    s.thing("🚇", 540, 1030, 1000, hidden);
    s.boards({ 0, 1000, 1080, 200 }, 2, 0x9A6A88);
    for (const double x : { 120., 960. }) {
        s.round(rounded({ x - 130, 760, 260, 300 }, 80), 0xFFF0D0);
        s.bar({ x - 50, 790 }, { x + 50, 790 }, 22, 0xE0524A);
        s.thing("🌾", x, 1010, 170, hidden);
    }
    // Last, so that the flour lies over the train's lower part and the floor.
    for (int i = 0; i < 14; ++i)
        s.ball(s.chance(150, 930), s.chance(1000, 1130), s.chance(40, 90), 0xFFFFFF, .8);
}

static void taxi(Scene& s) // Lily's taxi follows a car
{
    s.fill(s.all, { 0x1A1E60, 0x4A3A98, 0xB86AA8 });
    s.stars(50, 400);
    s.roofs(760, 250, { 0x5A3A90, .4, true }, 40);
    s.land({ 760, 760 }, 1200, { 0x5A4A88, 0x2E2A58 });
    // Dashes of 150 with gaps of 100. The first starts at -60 and the last ends at 1090, so the
    // line runs out of the picture on both sides.
    for (int i = 0; i < 5; ++i)
        s.fill(rounded({ -60. + 250 * i, 1110, 150, 26 }, 13), { 0xFFE9B0, 0xFFE9B0 });
    // The light goes to the left from the front of the taxi, and both cars are painted over it.
    s.beam({ 300, 880 }, { -300, 960 }, 190, 0xFFF0B0);
    s.thing("🚗", 130, 880, 230);
    s.thing(lily, 700, 640, 470, hidden);
    s.thing("🚕", 640, 1080, 860);
}

static void trolleybus(Scene& s) // Victoria knits on the way: twelve stops, one sleeve
{
    s.fill(s.all, { 0x8AA8F0, 0xF8D8E8, 0xFFE8C0 });
    s.land({ 600, 520, 560, 600, 660 }, 1200, { 0xF0C070, 0xE89A4A });
    // The trees grow from 474 to 574 in height from left to right. The outer two are red, the
    // inner two yellow: 300 itself is not below 300.
    for (const double x : { 40., 300., 620., 940. })
        s.bush(x, 780, 360, 470 + x / 9, x < 300 || x > 900 ? 0xE8602Eu : 0xF0A02Eu, int(x));
    s.land({ 760, 760 }, 1200, { 0xA898B8, 0x6A5A88 });
    s.bar({ -20, 300 }, { 1100, 260 }, 12, 0x4A3A68);
    s.thing("🚎", 450, 1060, 930);
    // The sleeve begins over the bus, so it comes after it, and ends at 1120, outside the picture.
    QPainterPath sleeve({ 745, 580 });
    sleeve.cubicTo({ 900, 560 }, { 900, 800 }, { 1120, 660 });
    s.scarf(sleeve, 120, { 0xF0524A, 0xFFF3DC, 0x25B7A5, 0xFFF3DC });
}

static void monorail(Scene& s) // Alex holds up the monorail's only rail
{
    s.fill(s.all, { 0x2A9AE8, 0x9AE0F8, 0xF0FCFF });
    s.thing("☁️", 190, 330, 380, hidden);
    s.roofs(1230, 260, { 0xD8F0F8, .15 }, 250);
    s.bar({ 900, 1200 }, { 900, 760 }, 60, 0xF0B070);
    // Alex must come before the rail: his top is at about 730 and the rail covers 718 to 782, so
    // his hands seem to be under it. The train comes after both, with its foot at 776, within the
    // rail.
    s.thing(alex, 250, 1250, 520, hidden);
    s.bar({ 60, 750 }, { 1120, 750 }, 64, 0xF0E0D0);
    s.thing("🚝", 705, 776, 920, hidden);
    s.thing("🐦", 120, 740, 190, hidden);
}

static void motorbike(Scene& s) // the motorbike is faster than the cow
{
    s.fill(s.all, { 0x3AB0E0, 0xC8F4F0, 0xF8FBD0 });
    s.land({ 480, 400, 440, 520, 460 }, 1200, { 0xFFE070, 0xE8B03A });
    s.land({ 760, 740, 760 }, 1200, { 0xD8A878, 0xA87850 });
    s.thing("🐄", 930, 790, 310);
    s.thing("💢", 830, 500, 150, hidden);
    // The further from the motorbike, the larger the puff: from 50 at x = 850 to 98 at 1170. Each
    // is raised by up to 90, so the trail isn't a straight row.
    for (int i = 0; i < 9; ++i)
        s.ball(850 + 40 * i, 1030 - s.chance(0, 90), 50 + 6 * i, 0xFFE8C8, .7);
    s.thing(robert, 510, 745, 560, hidden);
    s.thing("🏍️", 450, 1080, 960);
}

static void island(Scene& s, double x, double y, double size)
{
    // Water, sand and grass, each made of two ovals that are shifted against each other for an
    // uneven shore. The layers must be the outer loop: otherwise the water of the second oval
    // would cover the sand and grass of the first. For a size of 210 the ovals are 63 to each side
    // of the middle and 25 up or down.
    for (const auto& [part, colour] : { std::pair(1.25, 0x6ADCE8u), { 1., 0xFFE9B0u }, { .8, 0x8CD25Au } })
        for (const double side : { -.3, .3 }) {
            QPainterPath shore;
            shore.addEllipse(QPointF(x + side * size, y + side * size * .4), size * .55 * part, size * .45 * part);
            s.fill(shore, { colour, darker(colour, 108) });
        }
}

static void plane(Scene& s) // from the plane even George's fish is small
{
    s.fill(s.all, { 0x2CC0DC, 0x1C88D0, 0x1C6CC0 });
    island(s, 880, 900, 210);
    island(s, 130, 240, 170);
    s.things({ { "🏠", 820, 900, 110 }, { "🌴", 950, 960, 130 }, { "🌴", 110, 260, 120 }, { "🐋", 930, 600, 190, hidden },
        { "⛵", 170, 1010, 140, hidden } });
    // The first plane is only the shadow on the sea: smaller, dark and lower to the right. The
    // opacity must go back to 1 before the real plane, or it and the clouds would be as faint.
    s.painter.setOpacity(.22);
    s.thing("🛩️", 640, 1120, 760, { .ground = 0, .haze = 1, .air = 0x0A2A68 });
    s.painter.setOpacity(1);
    s.thing("🛩️", 520, 990, 920, hidden);
    s.things({ { "☁️", 1010, 200, 380, hidden }, { "☁️", 40, 790, 330, hidden } });
}

static void carriage(Scene& s) // the quiet carriage: Lena has marked who wasn't quiet
{
    s.fill(s.all, { 0x1E3488, 0x6A8AE0, 0xE0ECFF });
    s.stars(60, 500);
    s.pines(800, 420, 0x5A7AC0);
    s.land({ 800, 770, 790, 780, 800 }, 1200, { 0xFFFFFF, 0xB8CCF0 });
    s.thing("🚃", 560, 1070, 960);
    s.thing("🐓", 270, 440, 320, hidden);
    s.thing("🎶", 90, 210, 150, away(.9, 0xFFE08A));
    QPainterPath mark;
    // The ring goes from 65 to 465 across and from 100 to 470 down, and so encloses the cock,
    // which is 320 in size with its foot at 440. It is drawn after the cock, as a pen would.
    mark.addEllipse(QPointF(265, 285), 200, 185);
    s.painter.strokePath(mark, QPen(QColor(0xFF4A4A), 22));
}

static void bulletTrain(Scene& s) // the snail takes the train now
{
    s.gold(160, 420);
    s.land({ 760, 640, 720, 640, 720 }, 1200, { 0xFFD070, 0xE8903A });
    for (int i = 0; i < 16; ++i) { // streaks: two valleys that have flown past
        // A streak may start up to 200 left of the picture, so that some are cut by the edge. The
        // radius of 7 is half the height and makes the ends round.
        const double y = s.chance(480, 1180), length = s.chance(200, 620);
        s.fill(rounded({ s.chance(-200, 900), y, length, 14 }, 7), { 0xFFF8D8, 0xFFF8D8 }, .5);
    }
    s.thing("🚅", 660, 1050, 1000, hidden);
    s.thing("🐌", 870, 365, 300, hidden);
    s.thing("🧳", 905, 130, 110, { .turn = 12, .ground = 0 });
}

QList<Postcard> rideCards()
{
    // A card's number is part of its name and isn't taken from its place in the list, so moving a
    // line doesn't renumber the cards. `island` is only a part of `plane` and has no card.
    return {
        { "Season1_Ride_1", tram },
        { "Season1_Ride_2", metro },
        { "Season1_Ride_3", taxi },
        { "Season1_Ride_4", trolleybus },
        { "Season1_Ride_5", monorail },
        { "Season1_Ride_6", motorbike },
        { "Season1_Ride_7", plane },
        { "Season1_Ride_8", carriage },
        { "Season1_Ride_9", bulletTrain },
    };
}
