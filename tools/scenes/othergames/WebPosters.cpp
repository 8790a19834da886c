// Posters of our other games for the web: upright, 1080 x 1400. This game downloads them from there.
#include "tools/scenes/drawing/Scene.h"

// Paints the three games once more, upright, with the animals and vehicles that the posters in
// OtherGames.cpp leave out. Each function goes from the sky down to the foreground, and later
// things cover earlier ones. All the coordinates are written for 1080 x 1400 and are not worked
// out from the other pictures, so nothing here changes along with them.
void tramsForWeb(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1400), { 0x2F9DF0, 0xA8E2F8, 0xFFF0CC, 0xFFF0CC });
    s.sun(850, 230, 90);
    s.rays(850, 230, 800, 0xFFF6D0, .25);
    s.things({ { "☁️", 210, 300, 300, away(.1, 0xE8F8FF) }, { "☁️", 600, 180, 190, away(.25, 0xE8F8FF) } });
    s.land({ 640, 560, 620, 540, 640 }, 1400, { 0xB8E57A, 0x6FBF45 });
    s.street(4, { .x = 40, .foot = 860, .width = 240, .height = 230, .roofHeight = 130 },
        { 0xFFD9A8, 0xF6B7C8, 0xBFE3F0 }, { 0xD9603F, 0x4E8FB0 });
    // The ground begins at 860, at the feet of the houses, and covers the lower part of the hills.
    // The cobbles, the rails and the animals need it beneath them.
    s.fill(QRectF(0, 860, 1080, 540), { 0xE9C98D, 0xD5AE6C });
    s.cobbles(880, 1400, 0xDDB87A);
    for (const double rail : { 1050., 1105., 1330. })
        s.bar({ 0, rail }, { 1080, rail }, 12, 0x8A7A6A);
    s.lights({ 0, 560 }, { 1080, 520 }, 90, 14, { 0xFFD45C, 0xFF9C83, 0x7FDBFF });
    // The hat comes after the otter because the two pictures overlap. Whoever moves or resizes the
    // otter has to move the hat too.
    s.things({ { "🚋", 250, 1090, 470 }, { "🚋", 690, 1090, 470 }, { "🦦", 560, 1370, 520 }, { "🔔", 860, 1350, 150 },
        { "🎩", 398, 1052, 170, { .turn = -8, .ground = 0 } } });
}

void owlPostForWeb(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1400), { 0x141C54, 0x3A3488, 0x8A5AA8, 0xE08A9A });
    s.stars(160, 800);
    s.thing("🌕", 540, 720, 640, hidden);
    // Centred on the moon, 720 - 640 / 2 = 400, and painted after it, so the light lies over the
    // moon's face as well.
    s.glow(540, 400, 620, 0xFFF0B0, .5);
    s.land({ 1060, 980, 1040, 960, 1060 }, 1400, { 0x4A4A98, 0x2A2A68 });
    s.street(5,
        { .x = -10,
            .foot = 1400,
            .width = 220,
            .height = 240,
            .roofHeight = 130,
            .lit = true,
            .glass = { 0x4A5AA0, 0x2A3468 },
            .haze = .12,
            .air = 0x4A3A8E },
        { 0xB88AA8, 0x8A9AC8 }, { 0x5A3A78, 0x3A4A88 });
    s.things({ { "🦉", 540, 900, 600, hidden }, { "✉️", 540, 1010, 200, { .turn = -6, .ground = 0 } },
        { "✉️", 190, 560, 130, { .turn = 16, .ground = 0 } },
        { "✉️", 900, 690, 150, { .turn = -18, .ground = 0 } },
        { "✉️", 870, 250, 90, { .turn = 12, .ground = 0 } },
        { "✉️", 210, 220, 70, { .turn = -10, .ground = 0 } } });
}

void cloudHarbourForWeb(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1400), { 0x5A5AC8, 0xB87AD0, 0xF59AB0, 0xFFD9A0 });
    s.sun(540, 640, 150, 0xFFF0C0);
    s.rays(540, 640, 1100, 0xFFF0C0, .35);
    s.rainbow(540, 960, 470, .5);
    // From far to near: the pale clouds first, the big ship after the whale, and the clouds of the
    // foreground last. The lowest two, at 1510 and 1520, are cut off by the edge at 1400.
    s.things({ { "☁️", 170, 420, 360, away(.15, 0xF5C0D0) }, { "☁️", 920, 330, 300, away(.25, 0xF5C0D0) },
        { "🎈", 870, 420, 190, hidden }, { "⛵️", 200, 700, 210, hidden }, { "☁️", 130, 880, 460, hidden },
        { "☁️", 960, 880, 460, hidden }, { "🐳", 850, 990, 330, hidden }, { "⛵️", 470, 1030, 640, hidden },
        { "☁️", 180, 1310, 560, hidden }, { "☁️", 620, 1370, 600, hidden },
        { "☁️", 1000, 1300, 520, hidden }, { "☁️", 330, 1510, 600, hidden },
        { "☁️", 830, 1520, 600, hidden } });
}
