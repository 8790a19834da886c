// The town on one blanket. It was to be a small picnic.
#include "tools/scenes/drawing/Townsfolk.h"
#include <cmath>

// Paints a picnic from the sky to the flowers in front. townOnOneBlanket lays the landscape, then
// the blanket, then the guests and the food row by row towards the viewer, as later calls on the
// Scene cover earlier ones. onBlanket alone holds the perspective of the cloth, and blanket asks
// it for the corners of its checks; guests and dishes have absolute positions, so they don't
// follow when the cloth is changed. sitting adds crossed legs over a standing figure.
static void sitting(Scene& s, const char* who, double x, double foot, double size, Colour trousers)
{
    // Turns shares of size into a point, with up counted from the ground. For size 216 at (330,
    // 700), at(.2, .1) is (373.2, 678.4).
    const auto at = [&](double across, double up) { return QPointF(x + across * size, foot - up * size); };
    s.shadow(x, foot, size * 1.15, size * .22, .4);
    s.thing(who, x, foot - size * .08, size, hidden);
    s.bar(at(-.2, .1), at(.2, .1), size * .13, trousers);
    for (const int side : { -1, 1 }) { // legs, crossed
        s.bar(at(side * .2, .13), at(side * .37, .07), size * .15, trousers);
        // The shin goes from the knee back past the middle, to .06 on the other side, and so the
        // two legs cross. With x = 540 and size 216 the right knee is at about 620 and its foot at
        // 527.
        s.bar(at(side * .37, .07), at(side * -.06, 0), size * .13, trousers);
    }
    for (const int side : { -1, 1 })
        s.ball(x + side * size * .14, foot, size * .07, 0x8A4A30);
}

static QPointF onBlanket(double across, double down) // both 0 to 1; distances grow towards the viewer
{
    // The same near sets the height and the width, so the sides of the cloth stay straight. The
    // cloth is 660 wide at y = 640 and 1060 wide at y = 1240; down = .5 gives near = .435 and y =
    // 901, above the middle. A negative down would give no number at all.
    const double near = std::pow(down, 1.2);
    return { 540 + (across * 2 - 1) * (330 + 200 * near), 640 + 600 * near };
}

static void blanket(Scene& s)
{
    constexpr int columns = 12, rows = 10;
    // The parameters are doubles so that column / columns isn't a division of whole numbers, which
    // would put nearly all corners at 0.
    const auto piece = [](double column, double row, double width, double height) {
        return polygon({ onBlanket(column / columns, row / rows), onBlanket((column + width) / columns, row / rows),
            onBlanket((column + width) / columns, (row + height) / rows),
            onBlanket(column / columns, (row + height) / rows) });
    };
    // One piece as large as the cloth serves as its shadow; its four corners are enough because
    // the sides are straight.
    s.fill(piece(0, 0, columns, rows).translated(0, 18), { 0x2A6A2A, 0x2A6A2A }, .5);
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column) {
            // Counts the red threads that cross in a check: none gives cream, one pink, two red.
            // Column 3 in row 1 is red, column 2 in row 1 is pink.
            const int threads = column % 2 + row % 2;
            const Colour colour = threads == 2 ? 0xE8443E : threads ? 0xFF9C92 : 0xFFF6E8;
            s.fill(piece(column, row, 1, 1), { colour, darker(colour, 104) });
        }
}

void townOnOneBlanket(Scene& s)
{
    s.fill(QRectF(0, 0, 1080, 520), { 0x3AA8F0, 0xA8E4FF, 0xFFF6D8 });
    s.rays(1000, 60, 1100, 0xFFF6C8, .4);
    s.sun(1000, 70, 62);
    s.things({ { "☁️", 330, 150, 210, hidden }, { "☁️", 660, 250, 170, hidden },
        { "🪁", 118, 236, 190, hidden }, { "🕊️", 540, 130, 80, { .flip = true, .ground = 0 } } });
    QPainterPath string({ 150, 226 });
    string.cubicTo({ 230, 330 }, { 160, 380 }, { 238, 470 });
    s.line(string, 4, QColor(0xFFFFFF));
    s.land({ 390, 320, 380, 330, 380, 330 }, 700, { 0xB8E890, 0x8AD060 });
    s.street(5,
        { .x = 420,
            .foot = 392,
            .width = 92,
            .height = 66,
            .roofHeight = 50,
            .door = 0,
            .floors = 1,
            .haze = .14,
            .air = 0xD8F0D0 },
        { 0xFFE6C0, 0xFFD0B8, 0xD8E8F8 }, { 0xD9594A, 0x4A7FB8, 0xC8804A });
    s.windmill(886, 400, 190, 0xFFE6D0);
    s.land({ 460, 440, 460, 440, 420, 440 }, 1360, { 0xB8EA6C, 0x84D04C, 0x4FA436 });
    s.tree(90, 640, 330, 0x5DB84A, "🍎", 9);
    s.tree(1010, 620, 300, 0x74C24E, "🍋", 8);
    s.thing("🏃🏻", 262, 570, 130); // the runner with the kite
    s.things({ { "🐕", 646, 566, 96 }, { "⚽", 440, 560, 44 }, { "🚲", 820, 570, 140 } });
    blanket(s);

    sitting(s, william, 330, 700, 216, 0x4A3A6A);
    sitting(s, victoria, 540, 684, 216, 0x7A5AC8);
    sitting(s, alex, 750, 700, 216, 0x3A6AC8);
    sitting(s, george, 110, 890, 236, 0x3A7AD0);
    sitting(s, robert, 966, 890, 236, 0x3A8AC8);
    s.things({ { "🥗", 330, 806, 120 }, { "🫖", 452, 770, 92 }, { "🎂", 548, 850, 180 }, { "🥪", 676, 780, 92 },
        { "🧀", 780, 836, 132 }, { "🍉", 296, 930, 136 }, { "🥧", 424, 960, 122 }, { "🍇", 676, 968, 122 },
        { "🥤", 800, 962, 100 } });
    // These two sit nearest, so they come after the dishes behind them and are the largest, 262
    // against 216 in the back row.
    sitting(s, lily, 112, 1176, 262, 0x5A4A8A);
    sitting(s, rosalie, 968, 1176, 262, 0x2FA46A);
    s.things({ { "🍓", 300, 1090, 92 }, { "🧺", 540, 1130, 240 },
        { "🥖", 600, 1030, 120, { .turn = 30, .ground = 0 } }, { "🍗", 760, 1096, 112 }, { "🧁", 330, 1216, 122 },
        { "🍋", 440, 1216, 76 }, { "🍩", 700, 1222, 112 }, { "📷", 808, 1226, 100, { .turn = -8 } } });
    for (int i = 0; i < 6; ++i) // ants, who were invited, too
        s.thing("🐜", 640 - 66 * i, 1322 + 8 * (i % 2), 58, { .flip = true, .ground = .2 });
    s.thing("🍪", 700, 1334, 66);
    s.things({ { "🌼", 60, 1346, 110 }, { "🌷", 154, 1352, 90 }, { "🐇", 850, 1350, 116 }, { "🌼", 960, 1350, 100 },
        { "🌷", 1040, 1346, 116 }, { "🦋", 880, 1080, 60, { .turn = 16, .ground = 0 } },
        { "🐝", 210, 990, 56, hidden } });
    s.glow(1000, 70, 1100, 0xFFF0B0, .22);
}
