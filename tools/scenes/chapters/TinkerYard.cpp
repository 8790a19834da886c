// Tinker Yard, late in the afternoon: half a rocket is finished, which is more than anybody expected.
#include "tools/scenes/drawing/Townsfolk.h"
#include <cmath>

// x is the middle line and foot the ground; heights are counted upwards from it and subtracted
// from y. The open lower half is built from inside to outside, glow and parts before ribs, and the
// finished upper hull follows and covers the tops of the ribs.
static void rocket(Scene& s, double x, double foot)
{
    // Gives the closed outline of the slice between two heights: up the left side, then back down
    // the right, so the points go round once.
    const auto hull = [&](double from, double to) { // heights above the foot
        // Half the width at a height. Up to 260 it stays 150, then it narrows along a quarter of
        // an ellipse: at 560 it is 150 * sqrt(1 - .6 * .6) = 120, at 760 it is 0. The outer max
        // keeps the root from getting a negative number above that.
        const auto half
            = [](double up) { return 150 * std::sqrt(std::max(0., 1 - std::pow(std::max(0., up - 260) / 500, 2))); };
        QPolygonF shape;
        for (double up = from; up <= to; up += 5)
            shape << QPointF(x - half(up), foot - up);
        for (double up = to; up >= from; up -= 5)
            shape << QPointF(x + half(up), foot - up);
        QPainterPath path;
        path.addPolygon(shape);
        path.closeSubpath();
        return path;
    };
    s.shadow(x, foot + 10, 560, 110, .5);
    s.round(hull(60, 330), 0x5B4A78); // the inside of the rocket, behind its ribs
    s.glow(x, foot - 190, 200, 0xFFB04A, .7);
    s.things({ { "⚙️", x - 50, foot - 95, 130, hidden }, { "🔩", x + 62, foot - 110, 100, hidden },
        { "🔋", x + 30, foot - 205, 96, hidden } });
    for (const double across : { -140., -72., 0., 72., 140. })
        s.bar({ x + across, foot - 55 }, { x + across, foot - 330 }, 16, 0xD99A58);
    for (const double up : { 60., 150., 240. })
        s.bar({ x - 146, foot - up }, { x + 146, foot - up }, 18, 0xD99A58);
    // White and red meet at 560, where both take the same width from hull, so the outline has no
    // step. The blue band lies over the white and must come later.
    s.round(hull(320, 560), 0xFFF6E8);
    s.round(hull(560, 760), 0xF0524A);
    s.round(hull(320, 366), 0x2F9DF0);
    // Nine rivets from 132 left to 132 right of the middle, at 343, halfway up the blue band.
    for (int i = 0; i < 9; ++i)
        s.ball(x - 132 + i * 33, foot - 343, 7, 0xFFE08A);
    s.ball(x, foot - 470, 74, 0xFFCF4A);
    s.ball(x, foot - 470, 56, 0x7FD0F5);
    // The cat's foot is at 424 and its size 92, so its middle falls on 470, the middle of the
    // porthole.
    s.thing("🐱", x, foot - 424, 92, hidden);
    for (const int side : { -1, 1 }) {
        QPainterPath fin({ x + side * 146., foot - 360 });
        fin.cubicTo({ x + side * 240., foot - 310 }, { x + side * 282., foot - 190 }, { x + side * 272., foot - 10 });
        fin.cubicTo({ x + side * 240., foot - 40 }, { x + side * 190., foot - 62 }, { x + side * 146., foot - 66 });
        // The filled fin could do without this, but a stroke draws only the lines that are there,
        // and the unfinished fin needs its edge along the hull.
        fin.closeSubpath();
        if (side < 0)
            s.fill(fin, { 0xFF8A7A, 0xC8383A });
        else
            s.painter.strokePath(
                fin, QPen(QColor(0xD99A58), 14, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin)); // a fin still to be built
    }
}

static void crane(Scene& s)
{
    for (const double x : { 930., 1010. })
        s.bar({ x, 1090 }, { x, 470 }, 16, 0xF2B632);
    // Each brace rises 76 and the next starts at that height on the other post. The last ends at
    // 462, hidden under the beam at 470.
    for (int i = 0; i < 8; ++i)
        s.bar({ 930., 1070. - 76 * i }, { 1010., 1070. - 76 * (i + 1) }, 10, 0xE09A22);
    s.bar({ 620, 470 }, { 1100, 470 }, 26, 0xF2B632);
    s.bar({ 690, 470 }, { 690, 560 }, 6, 0x5A3216);
    s.thing("🪝", 690, 640, 90, hidden);
}

static void workshop(Scene& s)
{
    s.house({ .x = 130,
        .foot = 1130,
        .width = 440,
        .height = 420,
        .roofHeight = 200,
        .wall = 0xC98A58,
        .roof = 0x4C7A9A,
        .door = 0,
        .floors = 1,
        .columns = 1,
        .lit = true });
    // The gate is painted over the front of the house. Glow, rail and tools follow, so they seem
    // to be inside the opening.
    QPainterPath gate;
    gate.addRoundedRect(-40, 800, 330, 335, 20, 20);
    s.fill(gate, { 0x5A3216, 0x8A5226 });
    s.glow(130, 930, 300, 0xFFB04A, .8);
    s.bar({ -40, 890 }, { 280, 890 }, 18, 0xD99A58);
    s.things({ { "🔨", 50, 870, 96, hidden }, { "🪚", 150, 872, 96, hidden }, { "🔧", 240, 872, 90, hidden },
        { "🤖", 170, 1120, 190 } });
}

static void splashes(Scene& s) // somebody paints in a hurry
{
    for (const auto& [x, y, width, colour] : { std::tuple(830., 1790., 260., 0x7FDBFFu),
             { 640., 1880., 200., 0xFFD45Cu }, { 420., 1790., 170., 0xFF8A9Au }, { 960., 1930., 210., 0x9BE07Au } }) {
        QPainterPath splash;
        // The second ellipse overlaps this one, which is why the winding rule is set below. The
        // third begins .56 of the width from the middle, beyond the edge at .5, and stays a
        // separate drop.
        splash.addEllipse(QPointF(x, y), width / 2, width * .13);
        splash.addEllipse(QPointF(x - width * .36, y + width * .07), width * .24, width * .08);
        splash.addEllipse(QPointF(x + width * .62, y - width * .04), width * .06, width * .03);
        splash.setFillRule(Qt::WindingFill);
        s.fill(splash, { lighter(colour, 112), darker(colour, 112) });
    }
}

void tinkerYard(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1100), { 0x5A8AE0, 0xB8B0EA, 0xFFB8A0, 0xFFD98A, 0xFFEBB8 });
    s.rays(880, 560, 1400, 0xFFE6A0, .35);
    s.sun(880, 560, 74);
    s.things({ { "☁️", 190, 330, 290, away(.25, 0xFFC8A0) }, { "☁️", 820, 300, 240, away(.25, 0xFFC8A0) } });
    s.land({ 800, 760, 790, 740, 770, 750 }, 1200, { 0xC8C890, 0xA8B070 });
    s.street(8,
        { .x = 50,
            .foot = 950,
            .width = 131,
            .height = 135,
            .roofHeight = 78,
            .door = 0,
            .lit = true,
            .haze = .3,
            .air = 0xFFD8A0 },
        { 0xF3B890, 0xFFE0B0 }, { 0x5F78A8, 0xB85F4A, 0xB85F4A });
    crane(s);
    // The yard comes after the crane and before the workshop, so it covers the crane's feet at
    // 1090 but not the gate.
    s.land({ 1080, 1070, 1080, 1075, 1066, 1080 }, 2160, { 0xF0C488, 0xDDA466, 0xB87C48 });
    workshop(s);
    splashes(s);
    s.shadow(550, 1440, 760, 130, .45);
    s.boards({ 250, 1376, 600, 62 }, 1, 0x8A5A90);
    s.boards({ 290, 1436, 520, 30 }, 1, 0x5E3F70);
    // The platform has to be there first: the rocket's foot at 1430 stands on the boards from 1376
    // to 1438.
    rocket(s, 550, 1430);
    for (const double y : { 1330., 1230., 1130., 1030., 930. }) // the ladder to the top
        s.bar({ 752, y }, { 842, y }, 16, 0xE0A868);
    // The rails follow the rungs and cover their ends at 752 and 842.
    for (const double x : { 748., 846. })
        s.bar({ x, 1440 }, { x, 850 }, 20, 0xB8733C);
    s.lights({ 230, 720 }, { 846, 850 }, 60, 10, { 0xFFD45C, 0xFF8A7A, 0x7FDBFF });

    s.thing(alex, 150, 1530, 310, hidden);
    s.thing(benjamin, 930, 1510, 300, hidden);
    s.thing(lily, 760, 1590, 250, hidden);
    // Both benches come after the people, so the feet at 1530 and 1590 vanish behind them, and
    // before the tools that lie on top.
    s.boards({ -30, 1490, 420, 150 }, 2, 0xD99A58);
    s.boards({ 630, 1550, 480, 150 }, 2, 0xD99A58);
    s.things({ { "🧰", 90, 1500, 160 }, { "📜", 320, 1496, 110 }, { "🪣", 1010, 1560, 140 }, { "🚲", 880, 1850, 290 },
        { "📦", 130, 1820, 220 }, { "🧲", 255, 1840, 130 }, { "⚙️", 130, 1650, 130 }, { "🔩", 350, 1850, 110 } });
    s.shadow(516, 1535, 152, 38);
    s.glow(880, 700, 1200, 0xFFB860, .3);
}
