// Mill Lane at dusk, after the Storm: whoever could has shut their doors, and one lamp is lit. Everything waits for
// somebody to begin. Owl and cat are missing here: they live in TownPicture.qml.
#include "tools/scenes/drawing/Townsfolk.h"

constexpr Colour air = 0xC4689A;
// The middle of the light. Mask, lantern and both glows at the lamp are placed from this point, so
// they move together; the reflection in the puddle has its own numbers and does not.
constexpr QPointF lamp(540, 1130);
static const QList<Colour> dark { 0x5A6AA0, 0x2E3668 }; // windows of houses where nobody is up

static void sky(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 1000), { 0x1E2468, 0x57429E, 0xB4559A, 0xF7846E, 0xFFC97C, 0xFFE6A8 });
    s.stars(90, 460);
    s.rays(560, 900, 1300, 0xFFC08A, .3);
    s.glow(560, 880, 620, 0xFFD08A, .8);
    s.glow(835, 360, 230, 0xDCE6FF, .7);
    s.thing("🌙", 835, 430, 130, hidden);
    s.things({ { "☁️", 110, 420, 420, away(.72, 0x4A4290) }, { "☁️", 330, 350, 300, away(.7, 0x5C4A9C) },
        { "☁️", 1010, 640, 300, away(.6, 0xC4608E) },
        { "☁️", 300, 650, 210, away(.55, 0xE88A88) } }); // clouds of the Storm, which moves on
}

// Two planks cross the window, each turned about its middle, and reach .22 of the width beyond it
// on both sides. The lean also sets the height: -13 puts a plank's middle 31.2 above the centre, 9
// puts the other 21.6 below.
static void boarded(Scene& s, const QRectF& window) // a window that was boarded up in a hurry
{
    for (const double lean : { -13., 9. }) {
        s.painter.save();
        s.painter.translate(window.center());
        s.painter.rotate(lean);
        s.boards({ -window.width() * .72, lean * 2.4 - 16, window.width() * 1.44, 32 }, 1, 0xC99058);
        s.painter.restore();
    }
}

static void town(Scene& s)
{
    s.land({ 800, 770, 800, 790, 760, 800 }, 1200, { 0xB8689A, 0xA06498 });
    s.thing("🎡", 790, 800, 270, away(.42, air));
    s.windmill(215, 815, 300, 0xE9B8A8, true, dark); // the Storm took half of one sail
    s.land({ 850, 835, 870, 880, 850, 840 }, 1300, { 0x8E8A78, 0x5E7A6A });
    s.street(8,
        { .x = 70,
            .foot = 930,
            .width = 125,
            .height = 92,
            .roofHeight = 66,
            .door = 0,
            .floors = 1,
            .glass = dark,
            .haze = .3,
            .air = air },
        { 0xFFDDB8, 0xF4C0A8, 0xE8D0E0 }, { 0xA85A78, 0x7A5A98 });
    for (const auto& [x, size] : { std::pair(300., 150.), { 790., 170. } })
        s.thing("🌳", x, 985, size, away(.25, 0x5A4A80));
}

static void neighbours(Scene& s)
{
    const House left { .x = 62,
        .foot = 1330,
        .width = 330,
        .height = 470,
        .roofHeight = 190,
        .wall = 0xBFE0D0,
        .roof = 0x5E7FB8,
        .door = 0x3E7A9A,
        .glass = dark };
    // A copy, so size, foot and dark windows stay the same on both sides and only place and
    // colours are changed.
    House right = left;
    right.x = 1020;
    right.wall = 0xF6C4B4;
    right.roof = 0x8A5AA8;
    right.door = 0x7A4A8A;
    s.house(left);
    s.house(right);
    // The boards do not follow the houses. Their middles are 82 to the right of the left house's x
    // and 82 to the left of the right one's, and must be changed along with it.
    boarded(s, { 102, 940, 84, 96 });
    boarded(s, { 896, 940, 84, 96 });
}

static void kitchen(Scene& s) // the kitchen from outside, with its counter
{
    // The chimney comes before the house so that its lower end disappears behind the roof.
    s.bar({ 700, 800 }, { 700, 640 }, 62, 0xB87A5A);
    s.house({ .x = 540,
        .foot = 1440,
        .width = 620,
        .height = 560,
        .roofHeight = 230,
        .wall = 0xFFE2B4,
        .roof = 0xE0604A,
        .door = 0,
        .floors = 4,
        .columns = 3,
        .glass = dark });
    boarded(s, { 717, 914, 60, 74 });
    s.fill(rounded({ 262, 1010, 556, 380 }, 22), { 0x4A2614, 0x8A5228 }); // the hatch
    for (const double y : { 1160., 1250. })
        s.bar({ 282, y }, { 798, y }, 12, 0x9A5F30);
    // The two stand between hatch and counter: after the dark opening, but before the awning and
    // the boards from 1370 down, which hide their feet at 1395 and 1390.
    s.thing(andrew, 375, 1395, 265, hidden);
    s.thing(rosalie, 705, 1390, 270, hidden);
    s.awning({ 232, 1010, 616, 84 }, 0xF0625A, 9);
    s.boards({ 240, 1370, 600, 160 }, 1, 0xD99A58);
    // Four seams at 360, 480, 600 and 720 divide the 600 wide counter into five equal boards.
    for (int i = 1; i < 5; ++i)
        s.bar({ 240. + 120 * i, 1400 }, { 240. + 120 * i, 1522 }, 4, 0x9A5F30);
    s.bar({ 232, 1372 }, { 848, 1372 }, 36, 0xF0BE7C);
    s.things({ { "🍪", 290, 1376, 84 }, { "🍬", 800, 1378, 76 } });
}

static void puddle(Scene& s, double x, double y, double width) // the evening sky is mirrored in the puddle
{
    QPainterPath shape;
    // The two ellipses overlap. With Qt's usual odd-even rule the shared part would stay empty;
    // the winding rule fills it.
    shape.setFillRule(Qt::WindingFill);
    shape.addEllipse(QPointF(x, y), width / 2, width * .12);
    shape.addEllipse(QPointF(x + width * .2, y + width * .07), width * .36, width * .09);
    // The same shape, 5 higher and drawn first, leaves a thin rim along the far edge of the water.
    s.fill(shape.translated(0, -5), { 0x6A5A70, 0x8A7A88 });
    s.fill(shape, { 0xF7A08A, 0x9C78C8, 0x5A68C0 });
    s.painter.fillPath(rounded({ x - width * .3, y - width * .05, width * .3, 7 }, 4), QColor(255, 255, 255, 130));
}

static void lamplight(Scene& s) // what the lamp reaches keeps its colours; night falls over all else
{
    // The bright picture must be copied before the shade below darkens it. The copy is then cut to
    // a soft circle and laid back over the dark scene.
    QImage lit = s.image.copy();
    QPainter reach(&lit);
    QRadialGradient circle(lamp, 620);
    circle.setColorAt(0, Qt::white);
    circle.setColorAt(.45, QColor(255, 255, 255, 200));
    circle.setColorAt(1, Qt::transparent);
    // DestinationIn keeps the copy's own colours and multiplies them by the alpha of the circle.
    // At the lamp the copy stays whole, at 279 from it (.45 of 620) about 78 percent is left, and
    // from 620 outwards nothing, so there only the shaded scene shows. The copy needs an alpha
    // channel for this.
    reach.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    reach.fillRect(lit.rect(), circle);
    // Painting on the copy has to be finished before the copy is itself drawn into the scene.
    reach.end();
    s.shade({ 0x8A8AD8, 0x9C8AC8, 0x7A66C0, 0x6A58C0 }, .85);
    s.painter.drawImage(0, 0, lit);
    s.thing("🏮", lamp.x(), lamp.y() + 80, 150, hidden);
    s.glow(lamp.x(), lamp.y(), 620, 0xFFA23C, .55);
    s.glow(lamp.x(), lamp.y(), 160, 0xFFF0B0, .8);
    s.glow(560, 1660, 130, 0xFFC86A, .8); // the lamp, mirrored in the puddle
}

void millLane(Scene& s)
{
    sky(s);
    town(s);
    s.cobbles(1180, 2160, 0xF2C49A);
    neighbours(s);
    kitchen(s);
    s.thing(lily, 130, 1440, 230, hidden);
    s.things({ { "📦", 70, 1540, 190 }, { "📦", 205, 1570, 160 }, { "🪜", 965, 1530, 330, { .flip = true } },
        { "🧰", 985, 1640, 180 }, { "🧳", 330, 1640, 180 }, { "🪣", 830, 1640, 120 },
        { "☂️", 90, 1700, 170, { .turn = 150 } } });
    puddle(s, 600, 1650, 330);
    s.thing("🦆", 600, 1652, 104, hidden);
    puddle(s, 190, 2040, 420);
    puddle(s, 880, 2010, 300);
    for (const auto& [x, foot, turn] : { std::tuple(440., 1660., 20.), { 700., 1980., 130. }, { 960., 1750., -40. },
             { 480., 2070., -80. }, { 250., 1790., 75. }, { 1010., 2110., 10. } })
        s.thing("🍂", x, foot, 78, { .turn = turn, .ground = .2 });
    // Must stay last: whatever is drawn after it would miss the night and keep its full daylight
    // colours.
    lamplight(s);
}
