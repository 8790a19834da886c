// What runs, flies and rattles through the town.
#include "Postcards.h"
#include "Townsfolk.h"

static void show(Scene& s, const char* thing, bool golden = false)
{
    if (golden) {
        s.fill(s.all, { 0xFFB347, 0xFFF2B0 });
        s.rays(540, 560, 1100, 0xFFFFE0, .6);
    } else {
        s.fill(s.all, { 0x9FB4F2, 0xFFE0D0 });
        s.street(5, { .x = 60, .foot = 860, .haze = .3 }, { 0xFFD9A8, 0xF7B8A0, 0xFFF0D0 }, { 0xD9603F, 0x6E62A8 });
    }
    s.land({ 860, 830, 850, 840 }, 1200, { 0xC8B8C8, 0x8C7C9C });
    s.glow(540, 560, 620, 0xFFF6D0, .6);
    s.thing(thing, 540, 1060, 820);
}

QList<Postcard> rideCards()
{
    return {
        { "Season1_Ride_1", [](Scene& s) { show(s, "🚊"); } },
        { "Season1_Ride_2", [](Scene& s) { show(s, "🚇"); } },
        { "Season1_Ride_3", [](Scene& s) { show(s, "🚕"); } },
        { "Season1_Ride_4", [](Scene& s) { show(s, "🚎"); } },
        { "Season1_Ride_5", [](Scene& s) { show(s, "🚝"); } },
        { "Season1_Ride_6", [](Scene& s) { show(s, "🏍️"); } },
        { "Season1_Ride_7", [](Scene& s) { show(s, "🛩️"); } },
        { "Season1_Ride_8", [](Scene& s) { show(s, "🚃"); } },
        { "Season1_Ride_9", [](Scene& s) { show(s, "🚅", true); } },
    };
}
