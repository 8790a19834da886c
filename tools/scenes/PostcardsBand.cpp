// The town band and its instruments.
#include "Postcards.h"
#include "Townsfolk.h"

// Golden changes the backdrop alone, rays instead of a street; ground, glow and the place of the
// thing are the same on all cards.
static void show(Scene& s, const char* thing, bool golden = false)
{
    if (golden) {
        s.fill(s.all, { 0xFFB347, 0xFFF2B0 });
        s.rays(540, 560, 1100, 0xFFFFE0, .6);
    } else {
        s.fill(s.all, { 0x6A3A9A, 0xF59A9C });
        s.street(5, { .x = 60, .foot = 860, .haze = .3 }, { 0xFFD9A8, 0xF7B8A0, 0xFFF0D0 }, { 0xD9603F, 0x6E62A8 });
    }
    s.land({ 860, 830, 850, 840 }, 1200, { 0xC8743F, 0x7C4020 });
    // Comes before the thing, so it brightens what is behind and not the thing itself.
    s.glow(540, 560, 620, 0xFFF6D0, .6);
    s.thing(thing, 540, 1060, 820);
}

// The last card is the golden one; the others leave the flag at its default.
QList<Postcard> bandCards()
{
    return {
        { "Season1_Band_1", [](Scene& s) { show(s, "🎸"); } },
        { "Season1_Band_2", [](Scene& s) { show(s, "🪕"); } },
        { "Season1_Band_3", [](Scene& s) { show(s, "🎷"); } },
        { "Season1_Band_4", [](Scene& s) { show(s, "🪗"); } },
        { "Season1_Band_5", [](Scene& s) { show(s, "🪘"); } },
        { "Season1_Band_6", [](Scene& s) { show(s, "🎤"); } },
        { "Season1_Band_7", [](Scene& s) { show(s, "🎧"); } },
        { "Season1_Band_8", [](Scene& s) { show(s, "🎼"); } },
        { "Season1_Band_9", [](Scene& s) { show(s, "💃", true); } },
    };
}
