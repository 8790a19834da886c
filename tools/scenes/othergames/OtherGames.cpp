// Our other games, as they look from this one: three wide pictures, 1080 x 480. And a poster of each, 1080 x 760, on which
// the animals are missing: they move, in the templates GameCard_….
#include "tools/scenes/drawing/Scene.h"

// Paints six still pictures from fixed coordinates, working from the back to the front: sky,
// lights in the sky, hills and houses, then what stands before them. Later paint covers earlier
// paint, so the order of the calls decides what is hidden. The functions keep nothing between
// them, and each needs only a scene to paint on. The posters are laid out afresh for a height of
// 760 instead of 480, so a change to a wide picture has to be made in its poster by hand.
void trams(Scene& s) // otters drive the trams, and nobody is ever late
{
    s.fill(QRectF(0, 0, 1080, 480), { 0x3FA9EE, 0xBFE9F5, 0xFFF0CC });
    s.sun(930, 90, 46);
    s.things({ { "☁️", 190, 140, 170, away(.2, 0xE8F8FF) }, { "☁️", 640, 110, 130, away(.3, 0xE8F8FF) } });
    s.land({ 300, 250, 290, 240, 300 }, 480, { 0xB8E57A, 0x6FBF45 });
    s.street(5, { .x = 60, .foot = 370, .width = 150, .height = 120, .roofHeight = 70 },
        { 0xFFD9A8, 0xF6B7C8, 0xBFE3F0 }, { 0xD9603F, 0x4E8FB0 });
    // The ground starts at 370, exactly where the houses have their feet. As it is painted after
    // them, a smaller number here would cut off their doorsteps.
    s.fill(QRectF(0, 370, 1080, 110), { 0xE9C98D, 0xD5AE6C });
    s.bar({ 0, 424 }, { 1080, 424 }, 8, 0x8A7A6A);
    s.bar({ 0, 452 }, { 1080, 452 }, 8, 0x8A7A6A);
    s.things({ { "🦦", 150, 440, 230 }, { "🚋", 420, 450, 290 }, { "🚋", 700, 450, 290 } });
}

void owlPost(Scene& s) // letters by night, before anybody wakes
{
    s.fill(QRectF(0, 0, 1080, 480), { 0x1B2466, 0x4A3A8E, 0x8A5AA8 });
    s.stars(70, 300);
    // The glow has to follow the moon: its centre is half the moon's size above the moon's y, here
    // 190 - 140 / 2 = 120. Move or resize one and the other needs new numbers.
    s.thing("🌕", 170, 190, 140, hidden);
    s.glow(170, 120, 220, 0xFFF0B0, .6);
    s.street(6,
        { .x = 20,
            .foot = 480,
            .width = 170,
            .height = 130,
            .roofHeight = 80,
            .lit = true,
            .glass = { 0x4A5AA0, 0x2A3468 },
            .haze = .2,
            .air = 0x4A3A8E },
        { 0xB88AA8, 0x8A9AC8 }, { 0x5A3A78, 0x3A4A88 });
    s.things({ { "🦉", 560, 330, 260, hidden }, { "✉️", 735, 250, 110, { .turn = 14, .ground = 0 } },
        { "✉️", 850, 170, 80, { .turn = -12, .ground = 0 } },
        { "✉️", 940, 110, 60, { .turn = 8, .ground = 0 } } });
}

void cloudHarbour(Scene& s) // where ships go when they dream
{
    s.fill(QRectF(0, 0, 1080, 480), { 0x7A6AD8, 0xF59AB0, 0xFFD9A0 });
    s.sun(540, 330, 80, 0xFFF0C0);
    s.rays(540, 330, 700, 0xFFF0C0, .3);
    // The last four clouds have a y below the lower edge, 480, so that edge cuts them off and they
    // close the picture like a bank of mist. They come after the ships, whose hulls they may
    // cover.
    s.things({ { "☁️", 140, 300, 300, hidden }, { "☁️", 900, 280, 320, hidden },
        { "⛵️", 300, 300, 170, hidden }, { "🐳", 760, 330, 220, hidden }, { "⛵️", 540, 380, 250, hidden },
        { "🎈", 960, 170, 110, hidden }, { "☁️", 330, 590, 400, hidden }, { "☁️", 700, 620, 420, hidden },
        { "☁️", 1010, 490, 300, hidden }, { "☁️", 40, 500, 300, hidden } });
}

// ---- Posters

void tramsPoster(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 760), { 0x3FA9EE, 0xA9E1F8, 0xFFF0CC });
    s.sun(900, 130, 70);
    s.rays(900, 130, 620, 0xFFF6D0, .3);
    s.things({ { "☁️", 170, 190, 230, away(.2, 0xE8F8FF) }, { "☁️", 610, 130, 170, away(.3, 0xE8F8FF) } });
    s.land({ 400, 330, 390, 320, 380 }, 760, { 0xB8E57A, 0x6FBF45 });
    s.street(5, { .x = 20, .foot = 570, .width = 190, .height = 190, .roofHeight = 100 },
        { 0xFFD9A8, 0xF6B7C8, 0xBFE3F0, 0xFFE7A0 }, { 0xD9603F, 0x4E8FB0 });
    // Both ends of the string lie outside the picture, at -20 and 1100, so that nobody sees where
    // it is tied.
    s.lights({ -20, 250 }, { 1100, 220 }, 90, 14, { 0xFF8A70, 0xFFD45C, 0x7FDBFF });
    s.cobbles(570, 760, 0xE2BD84);
    for (const double y : { 668., 716. })
        s.bar({ 0, y }, { 1080, y }, 10, 0x8A7A6A);
}

void owlPostPoster(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 760), { 0x141C58, 0x3E3488, 0x9A62B0 });
    s.stars(120, 420);
    // The same sum as in the wide picture: 300 - 220 / 2 = 190. Here the glow comes before the
    // moon, so it shines around it and not over it.
    s.glow(210, 190, 340, 0xFFF0B0, .6);
    s.thing("🌕", 210, 300, 220, hidden);
    s.land({ 560, 500, 540, 490, 550 }, 760, { 0x4A3A80, 0x2E2860 });
    s.street(5,
        { .x = 0,
            .foot = 760,
            .width = 210,
            .height = 170,
            .roofHeight = 110,
            .lit = true,
            .glass = { 0x4A5AA0, 0x2A3468 },
            .haze = .12,
            .air = 0x4A3A8E },
        { 0xB88AA8, 0x8A9AC8 }, { 0x5A3A78, 0x3A4A88 });
}

void cloudHarbourPoster(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 760), { 0x6A5AD0, 0xF08AB0, 0xFFD9A0 });
    s.sun(540, 480, 110, 0xFFF0C0);
    s.rays(540, 480, 1000, 0xFFF0C0, .35);
    s.rainbow(540, 640, 470, .5);
    s.things({ { "☁️", 130, 380, 330, hidden }, { "☁️", 950, 330, 360, hidden },
        { "☁️", 330, 800, 420, hidden }, { "☁️", 720, 830, 460, hidden }, { "☁️", 1020, 790, 380, hidden },
        { "☁️", 40, 780, 360, hidden } });
}
