// The Harvest Table: Farmer Robert stands up and makes his speech. It has one word.
#include "tools/scenes/drawing/Townsfolk.h"
#include "tools/scenes/fair/FairPlaces.h"

// Fills the width of the picture with a table seen from the front: a top 74 pixels deep, and below
// it the cloth down to foot.
static void longTable(Scene& s, double top, double foot)
{
    const double edge = top + 74;
    s.shadow(540, foot, 1500, 120, .45);
    s.fill(QRectF(0, edge, 1080, foot - edge), { 0xF08A4A, 0xC8582E });
    // Light stripes 40 wide repeat after 80, and a thin shade over each one's right edge makes the
    // fold. Fourteen reach 1120, past the right side.
    for (int i = 0; i < 14; ++i) { // the tablecloth, checked and in folds
        s.fill(QRectF(80 * i, edge, 40, foot - edge), { 0xFFF3DC, 0xF0C8A0 }, .5);
        s.fill(QRectF(80 * i + 34, edge, 12, foot - edge), { 0x8A2A10, 0x8A2A10 }, .14);
    }
    // Pale bands across the stripes turn them into checks. With the speech's table, from 1400 to
    // 1640, they start at 1500 and 1560.
    for (double y = edge + 26; y < foot - 20; y += 60)
        s.fill(QRectF(0, y, 1080, 30), { 0xFFF3DC, 0xFFF3DC }, .3);
    s.fill(QRectF(0, top, 1080, 74), { 0xFFE8C8, 0xFFF8EA });
    s.fill(QRectF(0, edge - 6, 1080, 10), { 0xFFFFFF, 0xFFE0B8 });
}

// Paints from far to near: sky, hills, field, barn, the people, then the table in front of them.
// Most places are fixed numbers that depend on each other, so the table can't move without the
// guests and the food.
void cheeseSpeech(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1000), { 0x3A94DC, 0x86C8EE, 0xFFE9B8, 0xFFD67A });
    s.rays(560, 830, 1500, 0xFFF8D0, .55);
    s.sun(560, 830, 120, 0xFFF4C0);
    s.things({ { "☁️", 240, 400, 270, hidden }, { "☁️", 850, 330, 300, hidden },
        { "☁️", 560, 520, 170, hidden } });
    s.land({ 870, 820, 850, 880, 830, 800, 830 }, 1200, { 0xF0CC64, 0xD8A03C });
    s.windmill(850, 850, 330, 0xFFE8C8);
    s.roofs(940, 110, { 0xFFE0A0, .3 }, 480);
    s.land({ 940, 930, 950, 930, 940 }, 1300, { 0xFFE07A, 0xE8AC3C });
    // Every second row is shifted by 30, so that the stalks don't line up. The rows get lower and
    // larger towards the viewer, and the meadow painted next covers the front row's feet.
    for (int row = 0; row < 3; ++row)
        for (int i = 0; i < 16; ++i)
            s.thing("🌾", 20 + 72 * i + 30 * (row % 2), 1010 + 50 * row, 120 + 14 * row, hidden);
    s.land({ 1110, 1090, 1080, 1090, 1110 }, 2160, { 0xD4E878, 0x9CC44C, 0x6E9C3C });
    barn(s, 235, 1180, 480);
    s.lights({ 330, 700 }, { 1100, 760 }, 80, 10, { 0xFFD45C, 0xFF9A4A });

    s.glow(560, 1130, 420, 0xFFF6C0, .8);
    // His foot is at the table's upper edge, so he shows in full height. The guests' feet are 50
    // lower, behind the table, which makes them look seated.
    s.thing(robert, 560, 1400, 390, hidden);
    s.things({ { rosalie, 130, 1450, 250, hidden }, { andrew, 325, 1450, 240, hidden },
        { lily, 840, 1450, 230, hidden }, { victoria, 1005, 1450, 240, hidden } });
    longTable(s, 1400, 1640);
    // The feet are at 1450 to 1476, around the front of the table top, which ends at 1474. Painted
    // before longTable(), the food would disappear.
    s.things({ { "🥧", 130, 1462, 130 }, { "🥛", 236, 1450, 84 }, { "🌽", 330, 1466, 110 },
        { "🧀", 545, 1476, 230 }, { "🍎", 806, 1464, 80 }, { "🍞", 894, 1466, 120 }, { "🍇", 990, 1466, 110 } });
    for (const auto& [x, y, size] : { std::tuple(430., 1300., 26.), { 668., 1290., 32. }, { 640., 1390., 20. } })
        s.sparkle(x, y, size);
    s.things({ { "🎃", 110, 1850, 230 }, { "🌻", 210, 1960, 170 }, { "🧺", 960, 1860, 230 }, { "🌻", 870, 1960, 150 },
        { "🍁", 420, 1970, 80, { .turn = 30 } }, { "🍂", 660, 1960, 80, { .turn = -20 } } });
    // A faint glow over everything ties the colours together, and therefore comes last.
    s.glow(560, 700, 1100, 0xFFE08A, .16);
}
