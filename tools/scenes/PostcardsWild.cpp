// Guests from far away, who have taken to the town.
#include "Postcards.h"
#include "Townsfolk.h"

// Paints one guest, from back to front: sky, street or rays, land, glow, guest. The golden card
// has no street.
static void show(Scene& s, const char* thing, bool golden = false)
{
    if (golden) {
        s.fill(s.all, { 0xFFB347, 0xFFF2B0 });
        s.rays(540, 560, 1100, 0xFFFFE0, .6);
    } else {
        s.fill(s.all, { 0x8FD8E8, 0xF4F6C8 });
        s.street(5, { .x = 60, .foot = 860, .haze = .3 }, { 0xFFD9A8, 0xF7B8A0, 0xFFF0D0 }, { 0xD9603F, 0x6E62A8 });
    }
    // Four heights across the picture make three gentle slopes; the ground fills everything from
    // there down to 1200.
    s.land({ 860, 830, 850, 840 }, 1200, { 0x9CD05A, 0x4C9A48 });
    // The glow is centred at 560, a little above the middle of the guest, which is at 1060 - 410 =
    // 650.
    s.glow(540, 560, 620, 0xFFF6D0, .6);
    s.thing(thing, 540, 1060, 820);
}

// The small lambdas fix the picture for each card, so that all entries take nothing but the scene.
QList<Postcard> wildCards()
{
    return {
        { "Season1_Wild_1", [](Scene& s) { show(s, "🐌"); } },
        { "Season1_Wild_2", [](Scene& s) { show(s, "🐨"); } },
        { "Season1_Wild_3", [](Scene& s) { show(s, "🦡"); } },
        { "Season1_Wild_4", [](Scene& s) { show(s, "🦙"); } },
        { "Season1_Wild_5", [](Scene& s) { show(s, "🦥"); } },
        { "Season1_Wild_6", [](Scene& s) { show(s, "🦘"); } },
        { "Season1_Wild_7", [](Scene& s) { show(s, "🦍"); } },
        { "Season1_Wild_8", [](Scene& s) { show(s, "🐘"); } },
        { "Season1_Wild_9", [](Scene& s) { show(s, "🐅", true); } },
    };
}
