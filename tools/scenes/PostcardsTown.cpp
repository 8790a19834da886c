// Our neighbours, each at their trade.
#include "Postcards.h"
#include "Townsfolk.h"

static void show(Scene& s, const char* thing, bool golden = false)
{
    if (golden) {
        s.fill(s.all, { 0xFFB347, 0xFFF2B0 });
        s.rays(540, 560, 1100, 0xFFFFE0, .6);
    } else {
        s.fill(s.all, { 0x7CC4F2, 0xFFE3C0 });
        s.street(5, { .x = 60, .foot = 860, .haze = .3 }, { 0xFFD9A8, 0xF7B8A0, 0xFFF0D0 }, { 0xD9603F, 0x6E62A8 });
    }
    s.land({ 860, 830, 850, 840 }, 1200, { 0xF3CE9C, 0xD9A070 });
    s.glow(540, 560, 620, 0xFFF6D0, .6);
    s.thing(thing, 540, 1060, 820);
}

QList<Postcard> townCards()
{
    return {
        { "Season1_Town_1", [](Scene& s) { show(s, alex); } },
        { "Season1_Town_2", [](Scene& s) { show(s, andrew); } },
        { "Season1_Town_3", [](Scene& s) { show(s, benjamin); } },
        { "Season1_Town_4", [](Scene& s) { show(s, george); } },
        { "Season1_Town_5", [](Scene& s) { show(s, lena); } },
        { "Season1_Town_6", [](Scene& s) { show(s, lily); } },
        { "Season1_Town_7", [](Scene& s) { show(s, max); } },
        { "Season1_Town_8", [](Scene& s) { show(s, william); } },
        { "Season1_Town_9", [](Scene& s) { show(s, victoria, true); } },
    };
}
