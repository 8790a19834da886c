// The five expeditions: Old Quarry, Heart Lagoon, Songbird Orchard, Tinker's Cellar, Music Hall.
#include "FairPlaces.h"

// Goes from back to front: layers of rock, the finds in them, the lamplit ledge, then roof, props
// and table edge, with the rails last.
static void oldQuarry(Scene& s) // by lamplight
{
    s.fill(s.all, { 0x5A3F4A, 0x8A6058 });
    const Colour layers[] { 0xA8745A, 0xCF9860, 0xEBBD76, 0xF7D694 };
    for (int i = 0; i < 4; ++i) {
        // The layers begin around 176, 284, 392 and 500 and all reach down to 700, so each leaves
        // only a band of the one before it.
        const double y = 176 + 108 * i;
        s.land({ y + 10, y + 30, y + 2, y - 14, y + 34, y + 4, y + 30, y - 10, y + 16 }, 700,
            { layers[i], darker(layers[i], 116) });
    }
    s.things({ { "🦴", 100, 356, 84, { .turn = 20, .ground = 0, .haze = .45, .air = 0x8E5A3E } },
        { "🐚", 262, 262, 70, { .turn = -20, .ground = 0, .haze = .45, .air = 0x8E5A3E } } });
    s.glow(150, 380, 300, 0xFFE0A0, .75);
    // Starts at the left edge of s.all, as the scene goes on beyond 0. The path isn't closed along
    // that edge, so the light line drawn on it later has no stroke to follow there.
    QPainterPath ledge({ s.all.left(), 540 });
    ledge.cubicTo({ 0, 510 }, { 250, 520 }, { 318, 566 });
    ledge.cubicTo({ 340, 590 }, { 350, 640 }, { 360, 700 });
    ledge.lineTo(s.all.left(), 700);
    s.shadow(170, 560, 420, 90, .4);
    s.fill(ledge, { 0xC98F58, 0x9A6448 });
    s.line(ledge, 5, clear(0xFFE3B0, .35));
    s.boards(across(s.all.top(), 146), 7, 0xA66C3C); // the roof and its props
    // Overlaps the boards, which end at 146, and the props, which begin at 150, so that no gap
    // shows.
    s.fill(across(142, 151), { 0x5A3216 });
    s.shadow(540, 158, 2400, 50, .5);
    for (const double x : { -30., 1078. })
        s.boards({ x, 150, 32, 500 }, 1, 0xA66C3C, true);
    s.lights({ -260, 150 }, { 1340, 150 }, 10, 10);
    tableEdge(s, 0xA66C3C);
    s.boards(across(652, 676), 40, 0x8A5430, true); // rails
    for (const double y : { 653., 671. })
        s.bar({ s.all.left(), y }, { s.all.right(), y }, 7, 0xB9B4C6);
}

// This scene and the three after it share one recipe: sky, rays, a line of hills, two things,
// table edge. Only colours and things differ, so a change to the shared numbers belongs in all
// four.
static void heartLagoon(Scene& s) // lilac water
{
    s.fill(across(s.all.top(), 700), { 0x9A6AD0, 0xE8A0D0, 0xFFDCE0 });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xD3B8F4, 0xA98AE0 });
    s.things({ { "💗", 420, 400, 120 }, { "🐚", 900, 500, 120 } });
    tableEdge(s, 0xF08DB1);
}

static void songbirdOrchard(Scene& s) // nests in the trees
{
    s.fill(across(s.all.top(), 700), { 0x4FB4F0, 0xB4E8E0, 0xF4FCD0 });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xB8E868, 0x78A83E });
    s.things({ { "🌳", 430, 500, 300 }, { "🌳", 900, 510, 340 } });
    tableEdge(s, 0x9A6B3E);
}

static void tinkersCellar(Scene& s) // pipes along the wall
{
    s.fill(across(s.all.top(), 700), { 0x6A3A30, 0xB8683E, 0xE0A070 });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0x9A5A3A, 0x6A3A2A });
    // The gear's 400 is above the hills' highest point, 440; the toolbox's 520 is below their
    // lowest, 470.
    s.things({ { "🧰", 880, 520, 170 }, { "⚙️", 460, 400, 150 } });
    tableEdge(s, 0xB8683E);
}

static void musicHall(Scene& s) // its stage
{
    s.fill(across(s.all.top(), 700), { 0x5A1030, 0x9A2A48, 0xD86A70 });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xC88A50, 0x8A5030 });
    s.things({ { "🎹", 560, 520, 200 }, { "🎻", 900, 520, 180 } });
    tableEdge(s, 0xE0A93A);
}

QList<FairPlace> expeditionPlaces()
{
    // The rows name the functions without calling them, so nothing is painted here. The keys don't
    // tell which scene they mean: keep each with its painter.
    return {
        { "dungeon1", oldQuarry },
        { "dungeon2", heartLagoon },
        { "dungeon3", songbirdOrchard },
        { "dungeon4", tinkersCellar },
        { "dungeon5", musicHall },
    };
}
