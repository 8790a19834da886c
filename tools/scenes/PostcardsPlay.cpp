// The day of the games.
#include "Postcards.h"
#include "Townsfolk.h"

// Static matters here, as the band and the wild cards have a show with the same signature, which
// would clash when linked.
static void show(Scene& s, const char* thing, bool golden = false)
{
    if (golden) {
        s.fill(s.all, { 0xFFB347, 0xFFF2B0 });
        s.rays(540, 560, 1100, 0xFFFFE0, .6);
    } else {
        s.fill(s.all, { 0x58C0E0, 0xFFF2C0 });
        s.street(5, { .x = 60, .foot = 860, .haze = .3 }, { 0xFFD9A8, 0xF7B8A0, 0xFFF0D0 }, { 0xD9603F, 0x6E62A8 });
    }
    // The land begins at 830 to 860 and so covers the feet of the houses, which stand at 860.
    s.land({ 860, 830, 850, 840 }, 1200, { 0x86CC52, 0x3F9A48 });
    s.glow(540, 560, 620, 0xFFF6D0, .6);
    // With its foot at 1060 and a size of 820 the thing reaches from 240 to 1060.
    s.thing(thing, 540, 1060, 820);
}

QList<Postcard> playCards()
{
    return {
        { "Season1_Play_1", [](Scene& s) { show(s, "🎲"); } },
        { "Season1_Play_2", [](Scene& s) { show(s, "🪁"); } },
        { "Season1_Play_3", [](Scene& s) { show(s, "🎳"); } },
        { "Season1_Play_4", [](Scene& s) { show(s, "⚾"); } },
        { "Season1_Play_5", [](Scene& s) { show(s, "⛳"); } },
        { "Season1_Play_6", [](Scene& s) { show(s, "🥌"); } },
        { "Season1_Play_7", [](Scene& s) { show(s, "🎱"); } },
        { "Season1_Play_8", [](Scene& s) { show(s, "🕹️"); } },
        { "Season1_Play_9", [](Scene& s) { show(s, "🤺", true); } },
    };
}
