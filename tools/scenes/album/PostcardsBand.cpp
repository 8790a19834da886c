// The town band: its instruments, and where they are practised.
#include "tools/scenes/album/Postcards.h"
#include "tools/scenes/drawing/Townsfolk.h"
#include <cmath>
#include <numbers>

using std::numbers::pi;

// The floor is left to the scene, which paints it afterwards. In `guitar` the cobbles begin at 960
// and the wall ends at 980, so no gap can show between them.
static void wall(Scene& s, double foot, Colour colour) // a wall of upright boards
{
    s.boards({ 0, 0, 1080, foot }, 7, colour, true);
    s.fill(QRectF(0, 0, 1080, foot), { 0xFFFFFF, 0x46200A }, .12);
}

static void spotlight(Scene& s, double x, double foot, double width, Colour colour)
{
    // The beam starts 80 wide above the picture's upper edge and is `width` wide at `foot`. The
    // pool of light comes second and hides the straight end of the beam.
    s.fill(polygon({ { x - 40, -20 }, { x + 40, -20 }, { x + width / 2, foot }, { x - width / 2, foot } }),
        { colour, lighter(colour, 110) }, .35);
    s.fill(oval({ x, foot }, width / 2, width * .11), { colour }, .6);
}

static void guitar(Scene& s) // one of the guitar's strings has curled up
{
    wall(s, 980, 0x3AB8B0);
    s.cobbles(960, 1200, 0xF0C890);
    s.awning({ -20, -10, 1120, 130 }, 0xFFB030, 8);
    s.thing("🎸", 500, 1110, 1000, { .turn = -8 });
    QPainterPath string({ 650, 450 });
    // Five turns in steps of .05, each 55 further right and 8 higher. The swing to the side is
    // faster than this drift (46 x 2 pi = 289 a turn against 55), so the line runs back on itself
    // and makes loops; with a much smaller swing it would only be a wave.
    for (double turn = 0; turn < 5; turn += .05)
        string.lineTo(700 + 55 * turn + 46 * std::sin(turn * 2 * pi), 470 - 8 * turn + 62 * std::cos(turn * 2 * pi));
    s.line(string, 12, 0xFFF3C0);
    s.thing("🐈‍⬛", 880, 1140, 330);
}

static void banjo(Scene& s)
{
    s.fill(s.all, { 0x58B8F0, 0xC8F0F0 });
    s.thing("🏔️", 250, 800, 620, away(.35, 0xC8F0F0));
    s.land({ 760, 690, 780, 720 }, 1200, { 0xC8E870, 0x78C050 });
    s.land({ 950, 920, 940, 960 }, 1200, { 0x98D858, 0x58A848 });
    // Before the cheese, which covers part of the mouse where the two overlap.
    s.thing("🐭", 770, 590, 270, hidden);
    s.thing("🧀", 690, 1140, 700);
    s.thing("🪕", 410, 1120, 980, { .turn = -14 });
}

static void saxophone(Scene& s) // the saxophone in Alex's workshop, with a lodger in it
{
    wall(s, 960, 0x4A6A9A);
    s.glow(540, 440, 620, 0xFFD890, .7);
    s.things({ { "🔧", 170, 330, 270, hidden }, { "🔨", 930, 640, 270, hidden },
        { "🪛", 940, 900, 250, { .turn = 90, .ground = 0 } },
        { "🪚", 150, 860, 270, { .turn = -70, .ground = 0 } } });
    s.boards({ 0, 960, 1080, 240 }, 2, 0xC88A50);
    // The chick must come before the saxophone: the instrument hides its lower part, and so it
    // seems to sit inside.
    s.thing("🐤", 330, 640, 250, hidden);
    s.thing("🎷", 540, 1110, 980);
}

static void accordion(Scene& s) // the accordion at the cinema, where the film is sad
{
    s.fill(s.all, { 0x1E1A48, 0x4A2A6A, 0x7A2A58 });
    s.fill(rounded({ 110, 60, 860, 440 }, 20), { 0xE8F0FF, 0xB8C8F8 });
    s.thing("💔", 540, 390, 290, away(.15, 0xB8C8F8));
    s.glow(540, 290, 640, 0xB8C8F8, .6);
    // Three seats, each 700 wide from `x - 80`. The middle one is last and spans 190 to 890, so it
    // overlaps its neighbours, which end at 260 and begin at 820, by 70 on each side.
    for (const double x : { -360., 900., 270. })
        s.round(rounded({ x - 80, 560, 700, 760 }, 120), 0xC8304A);
    s.thing("🪗", 540, 1120, 820);
    s.things({ { "💧", 300, 790, 150, hidden }, { "💧", 790, 880, 130, hidden }, { "🍿", 930, 1180, 330, hidden } });
}

static void longDrum(Scene& s) // the drum, and a letter from the next valley
{
    s.fill(s.all, { 0xFF7A5A, 0xFFC060, 0xFFE8A0 });
    s.land({ 620, 420, 600, 380 }, 1200, { 0xB88AD8, 0x8A7AC0 });
    s.land({ 760, 640, 800, 620 }, 1200, { 0x6AB8A0, 0x3E8A88 });
    // The sound spreads in four rings that fade from .57 to .18; a fifth would have .05 and hardly
    // be seen. They come after the far hills and before the drum.
    for (int ring = 1; ring < 5; ++ring)
        s.line(oval({ 500, 290 }, 190 * ring, 66 * ring), 18, clear(0xFFFFFF, .7 - .13 * ring));
    s.land({ 980, 930, 960, 940 }, 1200, { 0xA8D850, 0x4A9A50 });
    s.shadow(510, 1056, 640, 130);
    s.thing("🪘", 500, 1120, 960, hidden);
    s.thing("🕊️", 900, 480, 340, hidden);
    s.thing("✉️", 790, 520, 170, { .turn = 12, .ground = 0 });
}

static void microphone(Scene& s) // "one, two": a chick on each side of the microphone
{
    s.fill(s.all, { 0x3A1A5A, 0x8A2A70, 0xC84A78 });
    // Each fold is 134 wide but only 124 from the next, so the curtain has no gaps. Nine of them
    // reach from -20 to 1106, past both edges, and their lower ends disappear under the floor.
    for (int fold = 0; fold < 9; ++fold)
        s.round(rounded({ 124. * fold - 20, -40, 134, 960 }, 30), fold % 2 ? 0xA83068 : 0xB83870);
    s.boards({ 0, 900, 1080, 300 }, 3, 0xB8744A);
    spotlight(s, 540, 1040, 760, 0xFFE8B0);
    s.bar({ 540, 1060 }, { 540, 560 }, 28, 0x5A5A78);
    s.bar({ 420, 1064 }, { 660, 1064 }, 36, 0x5A5A78);
    s.thing("🎤", 560, 780, 700, { .turn = -6, .ground = 0 });
    s.thing("🐤", 190, 1130, 290, { .flip = true });
    s.thing("🐤", 890, 1130, 290);
}

static void headphones(Scene& s) // the moon sleeps with headphones on
{
    s.fill(s.all, { 0x141A58, 0x2E3A98, 0x6A6AC8 });
    s.stars(90, 900);
    s.glow(540, 520, 640, 0xFFF0B0, .7);
    s.thing("🌝", 540, 850, 640, hidden);
    s.thing("🎧", 540, 900, 860, hidden);
    // The first entry fixes the type of the whole list, so its numbers need their decimal points.
    // The largest cloud is last, in front of the other two, and all three have their feet below
    // the picture.
    for (const auto& [x, foot, size] : { std::tuple(130., 1330., 620.), { 940., 1340., 640. }, { 540., 1400., 700. } })
        s.thing("☁️", x, foot, size, away(.3, 0x8A8AE0));
    s.thing("💤", 910, 330, 230, hidden);
}

// The path is drawn in units of `gap`, with the line it winds around at y = 0. It starts in the
// inner curl, goes outwards and up to the loop, then straight down to the hook.
static void clef(Scene& s, double x, double y, double gap) // y: the line around which the clef winds
{
    QPainterPath path({ .1, .5 });
    path.cubicTo({ -.7, .4 }, { -.6, -.8 }, { .1, -.8 });
    path.cubicTo({ 1, -.8 }, { 1.1, .95 }, { 0, 1 });
    path.cubicTo({ -1.4, 1 }, { -1.5, -.7 }, { -.5, -1.6 });
    path.cubicTo({ .3, -2.3 }, { .75, -2.9 }, { .5, -3.8 });
    path.cubicTo({ .35, -4.4 }, { -.25, -4.1 }, { -.2, -3.2 });
    path.lineTo(.35, 1.9);
    path.cubicTo({ .45, 2.6 }, { -.5, 2.8 }, { -.6, 2.1 });
    // The path is scaled, not the painter, so the pen keeps the width given here: 14.4 for a gap
    // of 48.
    s.line(QTransform::fromScale(gap, gap).map(path).translated(x, y), gap * .3, 0x3A2A50);
}

static void note(Scene& s, double x, double y, bool isMended)
{
    const Colour ink = isMended ? 0xE8384A : 0x3A2A50;
    // The stem stands 36 to the right, inside the head's radius of 44, so the two join. The ring
    // around a mended note goes from 95 below the head's middle to 235 above it and encloses the
    // whole stem of 190.
    s.bar({ x + 36, y }, { x + 36, y - 190 }, 14, ink);
    s.ball(x, y, 44, ink);
    if (isMended)
        s.line(oval({ x + 12, y - 70 }, 105, 165), 12, 0xF0625A);
}

static void score(Scene& s) // a score that Lena has corrected
{
    s.fill(s.all, { 0x3A9070, 0x1E5A50 });
    // The frame is 1400 high, so its lower side falls outside the picture.
    s.line(rounded({ 10, 10, 1060, 1400 }, 10), 44, 0xC8884A);
    // Tilts the paper, staves and notes together, until resetTransform; the pencil and the apple
    // are placed without the tilt.
    s.painter.rotate(-3);
    s.fill(rounded({ 110, 150, 800, 900 }, 20), { 0x173E3A, 0x173E3A }, .4);
    s.fill(rounded({ 100, 130, 800, 900 }, 20), { 0xFFFFFF, 0xFFF0D0 });
    for (const double y : { 290., 690. }) {
        for (int row = 0; row < 5; ++row)
            s.bar({ 150, y + 48 * row }, { 850, y + 48 * row }, 7, 0xA89AA8);
        // 144 is three gaps of 48: the clef winds around the fourth line from the top, which is
        // the line of G.
        clef(s, 240, y + 144, 48);
    }
    for (const auto& [x, y, isMended] : { std::tuple(410., 480., false), { 560., 430., false }, { 740., 510., true },
             { 410., 790., true }, { 580., 880., false }, { 740., 830., false } })
        note(s, x, y, isMended);
    s.painter.resetTransform();
    s.thing("✏️", 850, 1170, 460, { .ground = 0 });
    s.thing("🍎", 190, 1170, 240);
}

static void dancer(Scene& s)
{
    s.gold(540, 520);
    s.lights({ -20, 90 }, { 1100, 90 }, 110, 10, { 0xFFF0A0, 0xFF9A5A });
    s.boards({ 0, 980, 1080, 220 }, 2, 0xE09A40);
    s.thing(dancingVictoria, 540, 1110, 1000);
    s.thing("🧶", 900, 1130, 220);
}

QList<Postcard> bandCards()
{
    // The cards leave out height and width and get the defaults of Postcard, 1200 and 540. `wall`,
    // `spotlight`, `clef` and `note` are only parts of scenes and have no card.
    return {
        { "Season1_Band_1", guitar },
        { "Season1_Band_2", banjo },
        { "Season1_Band_3", saxophone },
        { "Season1_Band_4", accordion },
        { "Season1_Band_5", longDrum },
        { "Season1_Band_6", microphone },
        { "Season1_Band_7", headphones },
        { "Season1_Band_8", score },
        { "Season1_Band_9", dancer },
    };
}
