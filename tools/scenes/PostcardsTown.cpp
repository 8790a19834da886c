// Our neighbours, each at their trade.
#include "Postcards.h"
#include "Townsfolk.h"

// Somebody who stands so near that only the upper half is in the picture, before a light.
static void portrait(Scene& s, const char* who, double x, double size, Colour light = 0xFFF6D0, double turn = 0)
{
    s.glow(x, 1180 - size * .6, size * .75, light, .55);
    s.thing(who, x, 1200 + size * .065, size, { .turn = turn, .ground = 0 });
}

static QPainterPath quad(QPointF a, QPointF b, QPointF c, QPointF d)
{
    QPainterPath path(a);
    for (const QPointF& corner : { b, c, d })
        path.lineTo(corner);
    return path;
}

static void alexOnTheBridge(Scene& s) // half of it is mended
{
    constexpr Colour air = 0xFFE9C8;
    s.fill(s.all, { 0x5CB8F0, 0xC8EEF6, air });
    s.things({ { "☁️", 860, 260, 330, away(.2, air) }, { "☁️", 130, 190, 220, away(.3, air) } });
    s.land({ 520, 470, 500, 480, 520 }, 700, { 0xB8DC8C, 0x8CC878 });
    s.street(9,
        { .x = 40, .foot = 560, .width = 110, .height = 90, .roofHeight = 60, .door = 0, .haze = .35, .air = air },
        { 0xFFE0B0, 0xF7B8A0, 0xFFF0D0, 0xC8E0F0 }, { 0xE0705A, 0x6E82C8 });
    s.water(620, 1200, 0x2F9FC8, .5);
    const auto edge = [](double y, double side) { return QPointF(560 + side * (130 + (y - 620) * 1.3), y); };
    for (const double side : { .45, 1. })
        s.bar(edge(620, side), edge(1200, side), 34, 0xB88A68);
    for (double y = 620, next = 0; y < 1200; y = next) {
        next = y + 14 + (y - 620) * .2;
        const double end = s.chance(0, .22); // from there on the river is to be seen
        s.fill(quad(edge(y, -1), edge(y, end), edge(next - 6, end), edge(next - 6, -1)), { 0xFFCB80, 0xE89C50 });
    }
    for (double y = 640; y < 1200; y *= 1.16)
        s.bar(edge(y, -.97), edge(y, -.97) - QPointF(0, (y - 560) * .8), 6 + (y - 620) * .06, 0xD98A48);
    s.thing("🚧", 800, 720, 190, { .turn = 7, .ground = 0 });
    s.thing("🦆", 900, 990, 230, hidden);
    portrait(s, alex, 390, 930);
}

QList<Postcard> townCards()
{
    return {
        { "Season1_Town_1", alexOnTheBridge },
    };
}
