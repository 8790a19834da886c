// What runs, flies and rattles through the town.
#include "Postcards.h"
#include "Townsfolk.h"

static void tram(Scene& s) // it waits for everybody
{
    constexpr Colour air = 0xFFE0D0;
    s.fill(s.all, { 0x8FC4F8, 0xFFD8D0, air });
    s.roofs(660, 130, { air, .5 });
    s.cobbles(640, 1200, 0xE8C8B0);
    // The houses are 360 wide and centred near the borders, so the left one runs from -120 to 240
    // and is cut by the edge. Between them 600 units stay free for the rails. The test against 500
    // merely tells left from right.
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

static void metro(Scene& s) // next stop: Andrew's cellar
{
    s.bricks(0x7A8AD8);
    s.ball(540, 560, 520, 0xC8B8E8);
    s.thing("🚇", 540, 1030, 1000, hidden);
    // The platform starts at 1000 and the train's foot is at 1030, so painting it second hides the
    // lowest 30 units of the train.
    s.boards({ 0, 1000, 1080, 200 }, 2, 0x9A6A88);
    for (const double x : { 120., 960. }) {
        s.round(rounded({ x - 130, 760, 260, 300 }, 80), 0xFFF0D0);
        s.bar({ x - 50, 790 }, { x + 50, 790 }, 22, 0xE0524A);
        s.thing("🌾", x, 1010, 170, hidden);
    }
    for (int i = 0; i < 14; ++i)
        s.ball(s.chance(150, 930), s.chance(1000, 1130), s.chance(40, 90), 0xFFFFFF, .8);
}

static void taxi(Scene& s) // "Follow that car!"
{
    s.fill(s.all, { 0x1A1E60, 0x4A3A98, 0xB86AA8 });
    s.stars(50, 400);
    s.roofs(760, 250, { 0x5A3A90, .4, true }, 40);
    s.land({ 760, 760 }, 1200, { 0x5A4A88, 0x2E2A58 });
    // The road marks are 150 long with gaps of 100, from -60 on. The cars come later and cover
    // them.
    for (int i = 0; i < 5; ++i)
        s.fill(rounded({ -60. + 250 * i, 1110, 150, 26 }, 13), { 0xFFE9B0, 0xFFE9B0 });
    // The beam ends far outside the picture, at -300, so at the left edge its light is only half
    // faded.
    s.beam({ 300, 880 }, { -300, 960 }, 190, 0xFFF0B0);
    s.thing("🚗", 130, 880, 230);
    // Must come before the taxi, which then covers the lower part of the figure.
    s.thing(lily, 700, 640, 470, hidden);
    s.thing("🚕", 640, 1080, 860);
}

static void trolleybus(Scene& s) // twelve stops, one sleeve
{
    s.fill(s.all, { 0x7AB8E8, 0xF8E0E8, 0xFFE0B8 });
    s.land({ 620, 560, 600, 640, 700 }, 1200, { 0xF0C070, 0xE89A4A });
    int seed = 0;
    for (const double x : { 80., 330., 620., 930. })
        s.bush(x, 760, 330, 420, seed % 2 ? 0xE8703Au : 0xF0A83Au, ++seed);
    s.land({ 780, 780 }, 1200, { 0xA898A8, 0x786A88 });
    // The wire goes before the trolleybus, which is painted over it.
    s.bar({ -20, 190 }, { 1100, 150 }, 10, 0x5A4A68);
    s.thing("🚎", 440, 1060, 860);
    // The sleeve ends at 1120, beyond the right edge, so no end of it is seen. It is laid last and
    // lies over the trolleybus.
    QPainterPath sleeve({ 600, 660 });
    sleeve.cubicTo({ 860, 560 }, { 880, 900 }, { 1120, 700 });
    s.scarf(sleeve, 110, { 0x25B7A5, 0xFFF3DC, 0xF0524A, 0xFFF3DC });
}

static void monorail(Scene& s) // it needs one rail, and somebody to hold it
{
    s.fill(s.all, { 0x2A9AE8, 0x9AE0F8, 0xF0FCFF });
    s.things({ { "☁️", 200, 330, 380, hidden }, { "☁️", 900, 960, 300, away(.2, 0xE8F8FF) } });
    s.roofs(1230, 260, { 0xD8F0F8, .15 }, 250);
    // The order carries the joke: post, bearer, rail, train. The rail is 70 thick around 770 and
    // covers 735 to 805, which hides both the top of the post at 760 and the top of the figure at
    // 750, so both seem to bear it.
    s.bar({ 900, 1200 }, { 900, 760 }, 60, 0xF0B070);
    s.thing(alex, 250, 1230, 480, hidden);
    s.bar({ 40, 770 }, { 1120, 770 }, 70, 0xF0E0D0);
    s.thing("🚝", 660, 780, 900, hidden);
}

static void motorbike(Scene& s) // faster than the cow
{
    s.fill(s.all, { 0x5AC8E8, 0xE8F8D0 });
    s.land({ 560, 500, 540, 600, 560 }, 1200, { 0xFFE070, 0xE8B03A });
    s.land({ 800, 780, 800 }, 1200, { 0xD8A878, 0xA87850 });
    s.thing("🐄", 900, 830, 300);
    s.thing("💢", 790, 560, 130, hidden);
    // The dust grows as it trails off: from radius 50 at 820 to 98 at 1140. Only the height is
    // left to chance, by up to 90.
    for (int i = 0; i < 9; ++i)
        s.ball(820 + 40 * i, 1030 - s.chance(0, 90), 50 + 6 * i, 0xFFE8C8, .7);
    // The rider comes before the motorbike, which covers him from the waist or so down.
    s.thing(robert, 520, 800, 480, hidden);
    s.thing("🏍️", 470, 1080, 860);
}

static void plane(Scene& s) // seen from above, even George's fish is small
{
    s.fill(s.all, { 0x28B8D8, 0x1C7CC8 });
    s.thing("🛩️", 560, 1000, 900, hidden);
}

static void carriage(Scene& s) // the quiet one
{
    s.fill(s.all, { 0x27408F, 0x7A9AE0, 0xE0ECFF });
    s.stars(60, 500);
    // The pines end in a solid strip that reaches a little below 800; the snow painted next covers
    // it.
    s.pines(800, 420, 0x6A8AC8);
    s.land({ 800, 770, 790, 780, 800 }, 1200, { 0xFFFFFF, 0xB8CCF0 });
    s.thing("🚃", 560, 1060, 900);
    s.thing("🐓", 260, 470, 300, hidden);
}

static void bulletTrain(Scene& s) // the snail has changed his mind
{
    s.gold(200, 420);
    s.land({ 800, 700, 760, 700, 780 }, 1200, { 0xF7B84A, 0xD9803A });
    s.thing("🚅", 620, 1060, 960, hidden);
    s.thing("🐌", 880, 420, 260, hidden);
}

// Each entry names the function that paints the card, so a new ride needs its own function and a
// line here.
QList<Postcard> rideCards()
{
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
