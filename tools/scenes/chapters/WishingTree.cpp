// The Wishing Tree in the Old Forest, at dusk: a lantern and a paper for every wish.
#include "tools/scenes/drawing/Townsfolk.h"

// y is the middle of the lantern and from the height where its cord begins. The cord stops .4 of
// size above the middle, at the upper edge. A red lantern is placed by its foot, hence the half
// size added to y.
static void lantern(Scene& s, double x, double from, double y, double size, bool isRed)
{
    s.painter.setPen(QPen(QColor(0x4A2A30), 4));
    s.painter.drawLine(QPointF(x, from), QPointF(x, y - size * .4));
    // The pen stays set on the painter, so it is taken off again; otherwise later shapes drawn
    // with this painter could get an outline.
    s.painter.setPen(Qt::NoPen);
    s.glow(x, y, size * 1.9, isRed ? 0xFF8A4A : 0xFFC85A, .85);
    if (isRed)
        s.thing("🏮", x, y + size / 2, size, hidden);
    else {
        s.ball(x, y, size * .38, 0xFFD45C);
        s.bar({ x - size * .14, y - size * .4 }, { x + size * .14, y - size * .4 }, size * .12, 0x8A5A30);
        s.bar({ x - size * .14, y + size * .38 }, { x + size * .14, y + size * .38 }, size * .1, 0x8A5A30);
    }
    s.glow(x, y, size * .55, 0xFFF6C8, .7);
}

static void wish(Scene& s, double x, double from, double y, double turn)
{
    s.painter.setPen(QPen(QColor(0xE8727A), 4));
    s.painter.drawLine(QPointF(x, from), QPointF(x, y));
    s.painter.setPen(Qt::NoPen);
    s.painter.save();
    // The painter moves to the end of the thread before it turns, so the paper swings about the
    // point it hangs from.
    s.painter.translate(x, y);
    s.painter.rotate(turn);
    s.fill(QRectF(-17, 0, 34, 74), { 0xFFFDF4, 0xF3D7A9 });
    // Four lines of writing, 13 apart from 14 to 53; the last is only 11 wide, like the end of a
    // paragraph.
    for (int line = 0; line < 4; ++line)
        s.fill(QRectF(-10, 14 + 13 * line, line == 3 ? 11 : 20, 4), { 0xB07A5A, 0xB07A5A }, .7);
    s.painter.restore();
}

void wishingTree(Scene& s)
{
    s.fill(s.all, { 0x2A3580, 0x7A5AA8, 0xF08A80, 0xFFC27A, 0x5A7A48 });
    s.stars(70, 500);
    s.glow(540, 960, 800, 0xFFC27A, .9);
    s.pines(1090, 460, 0xC87E90);
    s.pines(1110, 380, 0x9A6490);
    s.pines(1130, 260, 0x6E5488);
    s.land({ 1080, 1050, 1070, 1060, 1080, 1060 }, 2160, { 0x8FB050, 0x5F9048, 0x3C6A40 });

    s.shadow(540, 1390, 900, 150, .5);
    // The branches come before the trunk, which hides their inner ends, and the crown then covers
    // the trunk's flat top at 700.
    s.bar({ 500, 980 }, { 170, 800 }, 56, 0x8A5230);
    s.bar({ 590, 980 }, { 920, 790 }, 58, 0x7A4628);
    QPainterPath trunk({ 380, 1400 });
    trunk.cubicTo({ 470, 1340 }, { 480, 1000 }, { 440, 700 });
    trunk.lineTo(650, 700);
    trunk.cubicTo({ 605, 1000 }, { 620, 1340 }, { 730, 1400 });
    trunk.cubicTo({ 640, 1380 }, { 600, 1420 }, { 550, 1385 });
    trunk.cubicTo({ 500, 1420 }, { 450, 1380 }, { 380, 1400 });
    s.round(trunk, 0x96592F);
    // The crown is built from the low side bushes to the small one at the top, so the later,
    // lighter greens lie over the darker ones.
    for (const auto& [x, foot, width, height, colour, seed] :
        { std::tuple(200., 860., 480., 420., 0x3F8A48u, 1), { 890., 860., 480., 430., 0x3A8048u, 2 },
            { 540., 760., 760., 480., 0x4C9A48u, 3 }, { 330., 620., 480., 360., 0x66AE4Au, 4 },
            { 760., 620., 480., 350., 0x5EA648u, 5 }, { 540., 470., 420., 260., 0x86C454u, 6 } })
        s.bush(x, foot, width, height, colour, seed);

    // The colour depends on x: 90, 250, 390 and 850 leave 2 when divided by 4 and become red, 700
    // and 1000 leave 0 and become yellow. Moving a lantern sideways can change its colour.
    for (const auto& [x, from, y, size] :
        { std::tuple(90., 800., 930., 110.), { 250., 820., 1000., 130. }, { 390., 740., 860., 100. },
            { 700., 740., 880., 110. }, { 850., 820., 990., 130. }, { 1000., 800., 920., 110. } })
        lantern(s, x, from, y, size, int(x) % 4 == 2);
    for (const auto& [x, y] : { std::pair(170., 590.), { 330., 470. }, { 540., 390. }, { 740., 480. }, { 920., 600. },
             { 450., 630. }, { 640., 620. } })
        lantern(s, x, y - 46, y, 76, false);
    int turn = 0;
    // turn changes sign each time and grows by 9 every second time: 9, -9, 18, -18, up to 36, -36.
    // Less 3, the papers hang at 6, -12, 15, -21 and so on, to the left and right in turn.
    for (const auto& [x, y] : { std::pair(165., 880.), { 325., 900. }, { 465., 800. }, { 615., 810. }, { 770., 890. },
             { 925., 880. }, { 30., 840. }, { 1056., 850. } })
        wish(s, x, y - 70, y, (turn = -turn + (turn > 0 ? 0 : 9)) - 3);

    for (const double x : { 178., 352. }) // the swing
        s.bar({ x, 840 }, { x, 1268 }, 8, 0xE0B070);
    s.thing(lily, 265, 1262, 230, hidden);
    // The seat is drawn last, over the ends of the ropes and the feet of the girl at 1262.
    s.bar({ 160, 1268 }, { 370, 1268 }, 28, 0xB8733C);

    s.thing(victoria, 870, 1440, 270, hidden);
    s.thing(rosalie, 690, 1480, 290, hidden);
    s.thing(max, 180, 1560, 250, hidden);
    // These bushes stand in front of the people, so they must follow them. The one at 120 gets the
    // lower foot, 1640, because the figure behind it stands at 1560.
    for (const auto& [x, width, seed] : { std::tuple(120., 360., 11), { 700., 380., 12 }, { 960., 340., 13 } })
        s.bush(x, x < 200 ? 1640 : 1560, width, 170, 0x4A8A44, seed);
    s.things({ { "🍄", 560, 1700, 120 }, { "🍄", 640, 1740, 80 }, { "🦌", 960, 1800, 250, { .flip = true } },
        { "🌼", 330, 1760, 120 }, { "🧺", 160, 1830, 170 } });
    s.shadow(416, 1535, 142, 36);
    s.shade({ 0xFFFFFF, 0xFFE0D0, 0xB0A0D8 }, .5);
    // The fireflies come after the shade, which would otherwise dim them.
    for (int i = 0; i < 50; ++i)
        s.glow(s.chance(0, 1080), s.chance(900, 1900), s.chance(9, 24), 0xF4FF9A, .95);
    s.glow(540, 900, 820, 0xFFB45A, .35);
}
