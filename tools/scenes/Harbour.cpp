// The harbour at dusk: the lighthouse works, and the boats are coming home.
#include "Townsfolk.h"

// Six rings of 76, each 6 narrower on either side than the one below, from 78 at the foot to 42 at
// the top. The lamp room sits on their sum, 456 above the foot.
static void lighthouse(Scene& s, double x, double foot)
{
    s.bush(x, foot + 20, 380, 120, 0x7A6A88, 9);
    for (int i = 0; i < 6; ++i) {
        const double low = 78 - 6 * i, high = 78 - 6 * (i + 1), up = 76 * i;
        QPainterPath ring({ x - low, foot - up });
        ring.lineTo(x - high, foot - up - 76);
        ring.lineTo(x + high, foot - up - 76);
        ring.lineTo(x + low, foot - up);
        // The gradient is tied to x and not to the ring, so light and shade run unbroken up the
        // whole tower.
        QLinearGradient round(x - 80, 0, x + 80, 0);
        const QColor colour(i % 2 ? 0xFFF1DC : 0xE8504A);
        round.setColorAt(0, colour.lighter(106));
        round.setColorAt(1, colour.darker(165));
        s.painter.fillPath(ring, round);
    }
    const double top = foot - 456;
    s.bar({ x - 58, top }, { x + 58, top }, 18, 0x4A3A60);
    s.fill(QRectF(x - 32, top - 76, 64, 70), { 0xFFF9D0, 0xFFC94A });
    QPainterPath cap({ x - 50, top - 74 });
    cap.lineTo(x, top - 140);
    cap.lineTo(x + 50, top - 74);
    s.fill(cap, { 0xF0625A, 0xA8303A });
}

void harbour(Scene& s)
{
    constexpr Colour air = 0xE8808A;
    s.fill(QRectF(0, 0, 1080, 900), { 0x27347E, 0x7A4E9A, 0xE8707E, 0xFFB067, 0xFFE08A });
    s.stars(80, 420);
    s.rays(330, 850, 1400, 0xFFD88A, .3);
    s.sun(330, 850, 104, 0xFFE9B0);
    s.things({ { "2601", 230, 470, 300, { .ground = 0, .haze = .55, .air = 0xD86A8A } },
        { "2601", 620, 360, 240, { .ground = 0, .haze = .6, .air = 0xA85A98 } } });
    s.land({ 880, 890, 885, 850, 790, 770 }, 900, { 0xA85A8A, 0xC86A7A });
    // The houses are 92 wide and 96 apart, each with its foot ten higher than the last, and 90 and
    // 120 tall by turns. At haze .3 house casts no shadow, and door 0 puts a window in the door's
    // place.
    for (int i = 0; i < 4; ++i)
        s.house({ .x = 620. + 96 * i,
            .foot = 880. - 10 * i,
            .width = 92,
            .height = 90. + 30 * (i % 2),
            .roofHeight = 56,
            .wall = 0xF0B090,
            .roof = 0x7A4A80,
            .door = 0,
            .lit = true,
            .haze = .3,
            .air = air });
    lighthouse(s, 930, 890);
    // Water mirrors what is painted so far, so sky, town and lighthouse must come before it, and
    // the beams and boats after it have no reflection.
    s.water(900, 1480, 0x3A3F8E, .66);
    s.glow(330, 980, 420, 0xFFC86A, .75);
    // Both beams start in the lamp room, which for a tower at 930, 890 reaches from 358 to 428. If
    // the tower moves, these points and the glow must move too.
    s.beam({ 930, 398 }, { -160, 610 }, 170, 0xFFF0B0);
    s.beam({ 930, 398 }, { 1260, 330 }, 60, 0xFFF0B0);
    s.glow(930, 398, 190, 0xFFF0B0, 1);

    // From here the boats come nearer one by one, from foot 985 to 1270, and each may cover those
    // behind it.
    s.thing("26f5", 600, 985, 120, { .ground = 0, .haze = .2, .air = air });
    s.boat(180, 1040, 210, 0x2F8DB0);
    s.boat(760, 1100, 250, 0x57A05A, true);
    s.thing("26f5", 400, 1140, 190, { .ground = 0, .haze = .1, .air = air });
    s.boat(610, 1270, 380, 0xE0524A);
    s.things({ { "1f42c", 920, 1290, 170, { .ground = 0 } }, { "1f433", 150, 1280, 190, { .ground = 0 } } });

    george(s, 300, 1510, 300);
    s.thing(william, 760, 1510, 290, { .ground = 0 });
    lily(s, 530, 1500, 250);
    s.thing(robert, 980, 1520, 280, { .ground = 0 });
    max(s, 90, 1520, 250);
    // Painted after the people, whose feet at 1500 to 1520 it hides, so they stand behind it. It
    // reaches down to 1620 and the cobbles begin at 1610, which leaves no gap.
    s.boards({ -20, 1470, 1120, 150 }, 1, 0xC8908A);
    s.bar({ -20, 1468 }, { 1100, 1468 }, 34, 0xF0BCA0);
    s.cobbles(1610, 2160, 0xC8969A);
    for (const double x : { 190., 420., 650., 880. }) {
        s.thing("1f3ee", x, 1600, 110, { .ground = 0 });
        // The light sits in the middle of its lantern: foot 1600 less half of 110.
        s.glow(x, 1545, 200, 0xFFA04A, .7);
    }
    s.things({ { "1f99e", 640, 1474, 120 }, { "1f408", 420, 1474, 140 }, { "2693", 170, 1800, 230 },
        { "1f9fa", 860, 1790, 210 }, { "1f41f", 840, 1690, 110, { .ground = 0 } }, { "1faa2", 520, 1780, 160 },
        { "1f980", 650, 1810, 110 } });
    // Tints all that is painted above; the last glow follows it and so isn't dimmed.
    s.shade({ 0xFFFFFF, 0xFFF0E8, 0xC8A8D0 }, .4);
    s.glow(330, 900, 1100, 0xFF9A5A, .3);
}
