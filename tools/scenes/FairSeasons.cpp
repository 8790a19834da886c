// The five seasons: Seaside Letters, Cat Café, Tailor's Party, Back to School, Fit Together.
#include "FairPlaces.h"

static void seasideLetters(Scene& s) // a jetty in the morning
{
    // The sky ends at 470, where the land and then the sea are laid over it, so each later layer
    // hides the lower edge of the one before.
    s.fill(across(s.all.top(), 470), { 0x1F98E0, 0x2FA8E8, 0x7FD6F6, 0xFFF3D2 });
    s.rays(860, 330, 1000, 0xFFF8DC, .5, 16);
    s.glow(860, 360, 420, 0xFFF0B8, .9);
    s.things({ { "☁️", 420, 330, 200, hidden }, { "☁️", 700, 270, 130, hidden },
        { "☁️", -140, 300, 180, hidden }, { "☁️", 1200, 200, 210, hidden }, { "☁️", 880, 60, 240, hidden },
        { "☁️", 180, -60, 260, hidden } });
    s.land({ 430, 422, 436, 440, 440, 440, 440, 436, 424 }, 470, { 0x9AD8B8, 0x7CC79B });
    s.lighthouse(470, 442, 190);
    s.fill(across(436, 696), { 0x4AD4D8, 0x1FA9C0 });
    // Each glint takes two draws from chance, x before y. The boards below draw from chance as
    // well, so another number of glints also changes their tints.
    for (int i = 0; i < 34; ++i) {
        const double x = s.chance(s.all.left(), s.all.right()), y = s.chance(450, 520);
        s.fill(rounded({ x, y, 60, 6 }, 3), { 0xFFFFFF }, .45);
    }
    s.thing("🏝️", 940, 478, 250, hidden);
    // Posts stand at -260, 60, 380 and so on to 1340, so the row runs on past the picture. The
    // boards are laid afterwards from 540 down and hide the feet of the posts, whose round ends
    // reach 660.
    for (int i = -1; i < 5; ++i) { // the jetty
        const double x = 60 + 320 * i;
        s.bar({ x, 500 }, { x, 640 }, 40, 0xA9784A);
        s.fill(oval({ x, 494 }, 20, 8), { 0xE9C08C });
    }
    s.boards(across(540, 670), 2, 0xD9A56C);
    tableEdge(s, 0xD39A5E);
    // The rope has to begin where the loop's first arc does: 30 - 2 * 255 = -480. Each arc spans
    // 255, and with its control point 16 lower it sags by 8 in the middle, from 660 to 668.
    QPainterPath line({ 30. - 2 * 255, 660 });
    for (int i = -2; i < 7; ++i)
        line.quadTo(30 + 255 * i + 127, 676, 30 + 255 * (i + 1), 660);
    rope(s, line, 22, 0xFFF6E3, 0xE8504A);
}

static void catCafe(Scene& s) // the counter
{
    s.fill(across(s.all.top(), 700), { 0xA8D8C4, 0xD8F0E0, 0xFFF4DC });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    // Seven heights make six equal steps. The rays are painted before the land, which covers their
    // lower part.
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xB88060, 0x8A5A44 });
    s.things({ { "🐈", 520, 470, 190 }, { "☕", 900, 470, 140 } });
    tableEdge(s, 0x8A5A44);
}

static void tailorsParty(Scene& s) // lilac cloth
{
    s.fill(across(s.all.top(), 700), { 0xC89AE0, 0xEED8F6, 0xFFF0F4 });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xE0B8EC, 0xB07AC4 });
    s.things({ { "👗", 520, 470, 220 }, { "🧵", 900, 470, 150 } });
    tableEdge(s, 0xF2C24A);
}

static void backToSchool(Scene& s) // the classroom
{
    s.fill(across(s.all.top(), 700), { 0x8AC8F0, 0xBCE0F8, 0xFFF6DC });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xE0B07A, 0xB8804A });
    // The later entry has its foot ten units lower, which sets it a little nearer.
    s.things({ { "🏫", 620, 470, 260 }, { "🚌", 920, 480, 180 } });
    tableEdge(s, 0x2F6B57);
}

static void fitTogether(Scene& s) // the gym
{
    s.fill(across(s.all.top(), 700), { 0x7AD0B8, 0xC0F0DC, 0xFFF6DC });
    s.rays(620, 330, 1000, 0xFFF8DC, .35, 16);
    s.land({ 470, 450, 462, 440, 470, 448, 470 }, 700, { 0xF8D09A, 0xE0A868 });
    s.things({ { "🏀", 520, 470, 150 }, { "🤸", 900, 480, 200 } });
    tableEdge(s, 0xF09A4A);
}

// Pairs each name with the function that paints it; nothing is painted here. The names are plain
// strings, so a misspelt one still compiles.
QList<FairPlace> seasonPlaces()
{
    return {
        { "branch_SpurLine4", seasideLetters },
        { "branch_SpurLine5", catCafe },
        { "branch_SpurLine6", tailorsParty },
        { "branch_SpurLine7", backToSchool },
        { "branch_SpurLine8", fitTogether },
    };
}
