// The five festivals: Pumpkin Night, Winter Fair, Sweethearts, Harvest Table, Lucky New Year. Each has its house, on the right:
// it shows how far the next gift is.
#include "FairPlaces.h"

static void pumpkinNight(Scene& s) // the lane in front of the old house
{
    s.fill(across(s.all.top(), 700), { 0x160A44, 0x24125C, 0x6A2FA0, 0xD85C92, 0xFF9A5E });
    s.stars(170, 380);
    // Shares its centre with the moon and comes before it, so the light lies around the disc and
    // not over it.
    s.glow(890, 270, 440, 0xFFE9A0, .8);
    s.fill(oval({ 890, 270 }, 158, 158), { 0xFFF3BE, 0xFFE08A });
    s.things({ { "🦇", 1010, 214, 64, { .turn = -14, .ground = 0 } },
        { "🦇", 1046, 320, 54, { .turn = 16, .ground = 0 } } });
    s.thing("🐺", 776, 372, 150, hidden);
    s.land({ 440, 460, 470, 430, 480, 440, 470, 430, 450 }, 700, { 0x5A3098, 0x3A1E6E });
    // Its x of 894 and foot of 546 are also where the other four festivals put their building;
    // move one and it no longer stands where the others do.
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
    // Four strings of lights, each beginning where the last one ended: -580, -20, 540 and 1100, up
    // to 1660.
    for (int i = -1; i < 3; ++i)
        s.lights({ -20. + 560 * i, 146 }, { 540. + 560 * i, 146 }, 34, 7, { 0xFF9A2E, 0xFFD45C, 0xC98AE0 });
    along( // a fence
        [&](double x, int) {
            // A picket's tip reaches down to 588 and its post begins at 586, so the two join
            // without a gap. The rail at 606 has the same colour and merges with them.
            s.fill(polygon({ { x - 8, 588 }, { x, 566 }, { x + 8, 588 } }), { 0x2A1058 });
            s.fill(QRectF(x - 5, 586, 10, 70), { 0x2A1058 });
        },
        39.1);
    s.fill(across(606, 616), { 0x2A1058 });
    tableEdge(s, 0x6A45B0);
    along(
        [&](double x, int) {
            // The glow comes before its pumpkin, so it shines from behind, and its centre is 16
            // higher than the pumpkin's 684.
            s.glow(x, 668, 60, 0xFF9A2E, .7);
            s.thing("🎃", x, 684, 38);
        },
        150);
}

// From here on the festivals share their rays, hills and the building's place, and differ in
// colours and in what stands on the left.
static void winterFair(Scene& s) // the chalet
{
    s.fill(across(s.all.top(), 700), { 0x24408F, 0x7CA8E8, 0xFFD8CC });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xF2FBFF, 0xA6D2F2 });
    s.things({ { "🎄", 520, 500, 240 }, { "🏠", 894, 546, 330 } });
    tableEdge(s, 0xD8434A);
}

static void sweethearts(Scene& s) // the balcony
{
    s.fill(across(s.all.top(), 700), { 0x8A5AC0, 0xF08DB1, 0xFFE0D6 });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xB6DEBC, 0x7CB888 });
    s.things({ { "🌹", 520, 500, 180 }, { "🏠", 894, 546, 330 } });
    tableEdge(s, 0xF08DB1);
}

static void harvestTable(Scene& s) // the barn
{
    s.fill(across(s.all.top(), 700), { 0x5FA8E0, 0xFFD890, 0xFFF0C8 });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xF8D068, 0xC98A2E });
    s.things({ { "🌾", 520, 500, 180 }, { "🏠", 894, 546, 330 } });
    tableEdge(s, 0xB04A32);
}

static void luckyNewYear(Scene& s) // the red tower
{
    s.fill(across(s.all.top(), 700), { 0x3A1050, 0xB0304A, 0xFFB060 });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xC85040, 0x8A2430 });
    // The lantern's 400 is above the hills' highest point, 440, so it hangs in the sky, while the
    // things on the left in the three scenes before stand at 500.
    s.things({ { "🏮", 520, 400, 150 }, { "🏯", 894, 546, 330 } });
    tableEdge(s, 0xF0B030);
}

QList<FairPlace> festivalPlaces()
{
    // Some keys differ from what the painter is called, such as "lover" for sweethearts and
    // "thanksgiving" for harvestTable, so a key can't be derived from the function's name.
    return {
        { "halloween", pumpkinNight },
        { "christmas", winterFair },
        { "lover", sweethearts },
        { "thanksgiving", harvestTable },
        { "newYear", luckyNewYear },
    };
}
