// Where each month's pass takes place: a little town in a globe ("BP_Place_SnowGlobe"), and the same town on the
// month's last evening, when the neighbours say goodbye to it ("BP_End_SnowGlobe"). content/settings/BPAssetData.json
// has the months' colours and fairs.
#include "tools/scenes/album/Postcards.h"
#include "tools/scenes/drawing/Townsfolk.h"

namespace {

// Turns a table of twelve months into pictures, two for each month, and adds four single trees.
// monthPictures() only makes the list of postcards; the painting happens when a postcard's
// function is called. Both pictures of a month go through town(), which paints sky, houses, ground
// and things in a fixed order, from back to front. inGlobe() then cuts the result to a circle,
// while lastEvening() shifts it upwards and puts two neighbours in front. A month differs from the
// others by its data and its two small paint functions, not by branches on its name.
struct Month {
    // Goes into the names of both postcards: "FrostFair" gives BP_Place_FrostFair and
    // BP_End_FrostFair. A new name here renames both.
    const char* name;
    QList<Colour> sky, ground;
    // A wall and its roof share an index, so roofs needs at least as many entries as walls. More
    // than four walls would run past the plots in street().
    QList<Colour> walls, roofs; // of the four houses, those in front last; none: there are no houses
    // hasSnow only lays snow on the roofs. isLit lights the windows, strengthens the glow behind
    // the town, and lets the month keep its own sky on the last evening.
    bool hasSnow = false, isLit = false;
    // A plain function pointer, so the lambdas in the table can't capture anything. Null means
    // there is nothing to paint.
    void (*behind)(Scene&) = nullptr; // paints what lies behind the ground
    void (*built)(Scene&) = nullptr;  // paints what there is no emoji for
    QList<Placed> middle = {};        // what the month is known by
    QList<Placed> beside = {};        // left out on the last evening: the neighbours stand there
    const char* falls = nullptr;      // what falls in the globe; none: snow
    // Both have to be given, as lastEvening() uses them without asking: the first stands on the
    // left, the second on the right.
    std::array<const char*, 2> neighbours;
};

constexpr QRectF globe(0, 0, 1080, 1080);
// The sky of the last evening for months without isLit, whose own skies are those of daytime.
const QList<Colour> dusk { 0x2E3A8E, 0x9A6AC0, 0xFFC9A8 };

// Designated initializers have to keep the order of the fields in Month, so .behind goes before
// .built and .built before .middle. A field left out takes its default: SeaBreeze and StarryCamp
// name no walls and so have no houses.
const QList<Month> months {
    {
        .name = "FrostFair",
        .sky = { 0x24408F, 0x7CA8E8, 0xFFD8CC },
        .ground = { 0xF2FBFF, 0xA6D2F2 },
        .walls = { 0x9AB8E8, 0xF3D6B8, 0xE8C4DC, 0xA8D8E0 },
        .roofs = { 0x4A6FB8, 0x8A5AA8, 0x3F8FB0, 0xC0607A },
        .hasSnow = true,
        .isLit = true,
        .middle = { { "🎡", 540, 790, 500 } },
        .beside = { { "🐧", 240, 850, 210 }, { "🛷", 840, 850, 220 } },
        .falls = "❄️",
        .neighbours = { victoria, max },
    },
    {
        .name = "PaperHearts",
        .sky = { 0x9A3A88, 0xF08DB1, 0xFFE0D6 },
        .ground = { 0xFFE4EC, 0xF4A4C0 },
        .walls = { 0xFFD0D8, 0xFFE9D0, 0xF8C0D8, 0xFFDCC0 },
        .roofs = { 0xD8486A, 0xA84A9A, 0xE8707A, 0xC04A80 },
        .isLit = true,
        .built = [](Scene& s) { s.tree(540, 790, 470, 0xF77FA4, "💗", 40); },
        .beside = { { "💌", 260, 850, 180 }, { "🧸", 800, 860, 210 } },
        .falls = "💗",
        .neighbours = { benjamin, lena },
    },
    {
        .name = "FirstBlossoms",
        .sky = { 0x4FA8E8, 0xA9DDF2, 0xFFE9F2 },
        .ground = { 0xC4EE84, 0x7CCB4C },
        .walls = { 0xFFE6C0, 0xFFD3C4, 0xD8ECF8, 0xFFF0D0 },
        .roofs = { 0xD9694A, 0x5A8FC0, 0xC8553F, 0x8A6AB8 },
        .built = [](Scene& s) { s.tree(540, 790, 480, 0xF894B8, "🌸", 45); },
        .beside = { { "🐇", 270, 850, 180 }, { "🌷", 780, 850, 150 }, { "🌷", 880, 830, 120 } },
        .falls = "🌸",
        .neighbours = { rosalie, robert },
    },
    {
        .name = "RainAndRainbows",
        .sky = { 0x4F6FA8, 0x9ABCDC, 0xF0F4E8 },
        .ground = { 0xA0DC80, 0x3F9660 },
        .walls = { 0xD8E4F0, 0xFFE0B8, 0xF6C8C0, 0xC8E8D8 },
        .roofs = { 0x4A70A8, 0xC86A4A, 0x7A5AA8, 0x3F8F8A },
        .isLit = true,
        .behind = [](Scene& s) { s.rainbow(540, 800, 460, .75); },
        .middle = { { "☂️", 540, 800, 430 }, { "🐸", 500, 830, 150 } },
        .beside = { { "🦆", 270, 860, 170 }, { "🌷", 830, 840, 150 } },
        .falls = "💧",
        .neighbours = { george, lily },
    },
    {
        .name = "SpringHoliday",
        .sky = { 0x4FB4F0, 0xB4E4F4, 0xFFE3EE },
        .ground = { 0xBCEC78, 0x6ABF45 },
        .walls = { 0xFFD8B0, 0xFFC8C8, 0xC8E8F8, 0xFFF0B8 },
        .roofs = { 0xE0604A, 0x3F9AB0, 0xE88A3A, 0xB85A9A },
        .middle = { { "🎠", 540, 800, 430 }, { "🪁", 400, 330, 170, hidden } },
        .beside = { { "🧺", 260, 850, 170 }, { "🐣", 800, 850, 160 } },
        .falls = "🌸",
        .neighbours = { rosalie, andrew },
    },
    {
        .name = "GardenParty",
        .sky = { 0x3FA9EE, 0xB5E6F0, 0xFFF6D0 },
        .ground = { 0xB0E868, 0x4FA436 },
        .walls = { 0xFFE9C8, 0xD8F0C8, 0xFFDCC8, 0xE8E0F8 },
        .roofs = { 0x5AA84A, 0xD8604A, 0x3F9A8A, 0xE8A03A },
        .built =
            [](Scene& s) {
                s.lights({ 250, 440 }, { 830, 430 }, 70, 7, { 0xFFE07A, 0xFF9AB0, 0x9AD8F8 });
                // The table belongs in built, which runs before the middle things are painted.
                // That way the cake comes to stand on it and isn't covered by it.
                s.table(540, 690, 320, 0xFFF6E3);
            },
        .middle = { { "🎂", 540, 705, 250, hidden } },
        .beside = { { "🌹", 270, 850, 180 }, { "🐕", 830, 860, 200, { .flip = true } } },
        .falls = "🦋",
        .neighbours = { william, victoria },
    },
    {
        .name = "SeaBreeze",
        .sky = { 0x2FA8E8, 0x9AE0F4, 0xF0FBE8 },
        .ground = { 0xFFEEC0, 0xE9BE72 },
        .behind =
            [](Scene& s) {
                // The water reaches down to 800, lower than the edge of the ground, which runs
                // between 735 and 790. The beach is painted later and so hides where the water
                // ends.
                s.water(640, 800, 0x2F9FD8);
                s.boat(250, 720, 190, 0xF0625A);
            },
        .built = [](Scene& s) { s.lighthouse(560, 790, 520); },
        .beside = { { "🌴", 880, 820, 330 }, { "⛱️", 270, 870, 240 }, { "🦀", 760, 880, 120 } },
        .falls = "🫧",
        .neighbours = { george, max },
    },
    {
        .name = "StarryCamp",
        .sky = { 0x141C4F, 0x37418F, 0x9A7AC0 },
        .ground = { 0x5E9A72, 0x1F4A44 },
        .isLit = true,
        .behind =
            [](Scene& s) {
                s.stars(70, 600);
                s.pines(790, 330, 0x2A4A6A);
            },
        .middle = { { "🌛", 700, 390, 190, hidden }, { "⛺", 540, 810, 430 } },
        .beside = { { "🔭", 250, 860, 210 }, { "🔥", 800, 860, 170 }, { "🦉", 190, 610, 120, hidden } },
        .falls = "⭐",
        .neighbours = { lena, alex },
    },
    {
        .name = "HarvestMoon",
        .sky = { 0x3A2A6E, 0xB05A7A, 0xFFC46E },
        .ground = { 0xF8D068, 0xC98A2E },
        .walls = { 0xD8504A, 0xF3C98E, 0xC8604A, 0xFFD8A0 },
        .roofs = { 0x6A3A4A, 0x8A4A3A, 0x5A4A7A, 0xA8503A },
        .isLit = true,
        .behind =
            [](Scene& s) {
                // Glow and moon share their centre, and the moon comes second, so the glow is left
                // as a ring of light around it.
                s.glow(540, 430, 420, 0xFFE8A0, .9);
                s.ball(540, 430, 170, 0xFFE9A8);
            },
        .middle = { { "🚜", 540, 820, 390 } },
        .beside = { { "🌾", 250, 850, 230 }, { "🌻", 830, 860, 220 } },
        .falls = "🌾",
        .neighbours = { robert, lily },
    },
    {
        .name = "PumpkinLane",
        .sky = { 0x42206E, 0xB84A80, 0xFFB066 },
        .ground = { 0xF4AC54, 0xB9502A },
        .walls = { 0xC89AD8, 0xF0B888, 0xB88AC8, 0xF8C89A },
        .roofs = { 0x5A2A86, 0x8A3A5A, 0x4A3A8A, 0xA8483A },
        .isLit = true,
        .middle = { { "🎃", 540, 820, 410 } },
        .beside = { { "🐈‍⬛", 250, 860, 200 }, { "🍄", 820, 860, 170 } },
        .falls = "🍂",
        .neighbours = { robert, andrew },
    },
    {
        .name = "CosyFires",
        .sky = { 0x2E2450, 0x8A4A5E, 0xF0A070 },
        .ground = { 0xD89A62, 0x7A4632 },
        .walls = { 0xE8B088, 0xC88A8A, 0xF0C898, 0xB8949A },
        .roofs = { 0x7A3A3A, 0x5A3A5A, 0x9A4A38, 0x4A4A6A },
        .isLit = true,
        .built = [](Scene& s) { s.glow(540, 660, 400, 0xFFB04A, .9); },
        .middle = { { "🪵", 540, 860, 230 }, { "🔥", 540, 690, 300, hidden } },
        .beside = { { "🫖", 270, 860, 180 }, { "🦔", 820, 870, 170 } },
        .falls = "✨",
        .neighbours = { alex, victoria },
    },
    {
        .name = "SnowGlobe",
        .sky = { 0x1E2F78, 0x5F7FD6, 0xFFC9A8 },
        .ground = { 0xF8FDFF, 0xA8C8F0 },
        .walls = { 0xC98AA8, 0x8FB8D8, 0xF3C98E, 0xF5B7A0 },
        .roofs = { 0x8A3F6E, 0x3E5FA0, 0xC0504A, 0x2F8F8A },
        .hasSnow = true,
        .isLit = true,
        .middle = { { "🎄", 540, 770, 480 } },
        .beside = { { "⛄", 223, 850, 240 } },
        .neighbours = { max, lily },
    },
};

void street(Scene& s, const Month& month, bool isLit)
{
    struct Plot {
        double x, foot, width, height;
    };
    // In the order of painting: the two outer houses with their feet at 760 first, then the two
    // nearer ones at 790, which may overlap them. The colours in Month follow the same order.
    constexpr Plot plots[] { { 126, 760, 166, 240 }, { 967, 760, 166, 255 }, { 280, 790, 190, 330 },
        { 826, 790, 190, 345 } };
    // No walls, no rounds: this is how a month goes without houses. The snow gets the very same
    // House, so it fits the roof without any numbers of its own.
    for (int i = 0; i < month.walls.size(); ++i) {
        const auto& [x, foot, width, height] = plots[i];
        const House house { .x = x,
            .foot = foot,
            .width = width,
            .height = height,
            .roofHeight = width * .56,
            .wall = month.walls[i],
            .roof = month.roofs[i],
            .door = 0,
            .floors = 3,
            .lit = isLit };
        s.house(house);
        if (month.hasSnow)
            s.snowOn(house);
    }
}

void town(Scene& s, const Month& month, bool isLastEvening)
{
    const bool isLit = month.isLit || isLastEvening;
    // Reads as (isLit or not the last evening) ? own sky : dusk. On its last evening FrostFair,
    // which is lit, keeps its sky, while SpringHoliday gets the dusk. The sky may end at 820
    // because the ground covers everything from there on.
    s.fill(QRectF(0, 0, 1080, 820), month.isLit || !isLastEvening ? month.sky : dusk);
    s.glow(540, 680, 510, 0xFFECAA, isLit ? .8 : .5);
    if (isLastEvening) {
        // The fireworks come before the houses, so they burst behind the roofs.
        s.firework(190, 250, 130, 0xFFD45C);
        s.firework(880, 240, 140, 0xFF8AB0);
        s.firework(690, 170, 70, 0x8AE0F8);
    }
    if (month.behind)
        month.behind(s);
    // The houses have to come before the ground, whose edge rises as high as 735 and hides their
    // feet at 760 and 790. The other way round they would stand on top of the hill's edge.
    street(s, month, isLit);
    s.land({ 782, 745, 735, 748, 790 }, globe.bottom(), month.ground);
    s.glow(540, 560, 330, 0xFFF0A8, .45);
    if (month.built)
        month.built(s);
    s.things(month.middle);
    if (!isLastEvening)
        s.things(month.beside);
    // What falls comes last, in front of the whole town: 22 emoji, or 110 little white balls if
    // the month names none, since those are only 3 to 10 in size. None starts below 860, so the
    // foreground stays fairly clear.
    for (int i = 0; i < (month.falls ? 22 : 110); ++i) {
        const double x = s.chance(0, 1080), y = s.chance(0, 860);
        if (month.falls)
            s.thing(month.falls, x, y, s.chance(24, 46), { .turn = s.chance(-40, 40), .ground = 0 });
        else
            s.ball(x, y, s.chance(3, 10), 0xFFFFFF, s.chance(.5, .95));
    }
}

// Rectangle and ellipse lie in one path, and by Qt's odd-even rule only what is inside one of them
// is filled: a corner is in the rectangle alone and is erased, the middle is in both and stays.
// The mode takes away paint wherever the source is opaque, so black is as good as any colour. The
// 2 extra on each side keep a thin line from surviving at the border. The mode stays set, so this
// has to be the last step.
void inGlobe(Scene& s, const Month& month)
{
    town(s, month, false);
    QPainterPath around;
    around.addRect(globe.adjusted(-2, -2, 2, 2));
    around.addEllipse(globe);
    s.painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    s.painter.fillPath(around, Qt::black);
}

void lastEvening(Scene& s, const Month& month)
{
    // Moves all that follows up by 120, the neighbours too: their 1008 ends up at 888. The
    // coordinates in town() can thus stay the same for both pictures.
    s.painter.translate(0, -120);
    town(s, month, true);
    // The first element names std::pair, and the second takes its type from it; two bare braces
    // would give the compiler nothing to go by. The glow at 810 sits about halfway up a neighbour,
    // 1008 - 400 / 2 = 808.
    for (const auto& [who, x] : { std::pair(month.neighbours[0], 190), { month.neighbours[1], 890 } }) {
        s.glow(x, 810, 300, 0xFFE0A0, .5);
        s.thing(who, x, 1008, 400, hidden);
    }
}

void pine(Scene& s) // a pine with snow on it
{
    // The trunk starts at 900, well above the hem of the lowest tier, so the boughs painted after
    // it hide its upper end.
    s.bar({ 540, 900 }, { 540, 1060 }, 100, 0x6B3A28);
    for (int tier = 0; tier < 3; ++tier) {
        // From the bottom up, so that each tier overlaps the one below. Tier 0 goes from 540 to
        // 970 and is 350 to either side, tier 2 from 20 to 450 and is 218 to either side.
        const double top = 20. + 260 * (2 - tier), foot = top + 430, half = 350. - 66 * tier;
        QPainterPath boughs({ 540, top });
        boughs.quadTo({ 540 + half * .4, foot - 100 }, { 540 + half, foot });
        boughs.quadTo({ 540, foot + 64 }, { 540 - half, foot });
        boughs.quadTo({ 540 - half * .4, foot - 100 }, { 540, top });
        s.round(boughs, darker(0x3E86A0, 100 + 12 * (2 - tier)));
        s.painter.save();
        // The snow below is drawn wider than the tier and trimmed by this clip. Without the
        // restore() at the end of the round, the next tier would be clipped to this one.
        s.painter.setClipPath(boughs);
        const double deep = top + (tier < 2 ? 300 : 230); // the next tier hides most of this one
        QPainterPath snow({ 540 - half, top - 20 });
        // Five lobes of .4 half each make up the full width, 2 x half. In tier 0 they are 140 wide
        // and deep is 840: a lobe starts at 800, is pulled towards 900, and so hangs down to 850
        // in its middle.
        for (int lobe = 0; lobe < 5; ++lobe) {
            const double from = 540 - half + lobe * half * .4;
            snow.lineTo(from, deep - 40);
            snow.quadTo({ from + half * .2, deep + 60 }, { from + half * .4, deep - 40 });
        }
        snow.lineTo(540 + half, top - 20);
        s.fill(snow, { 0xFFFFFF, 0xDCEEFC });
        s.painter.restore();
    }
}

}

QList<Postcard> monthPictures()
{
    const auto tree = [](const char* name, const std::function<void(Scene&)>& paint) {
        // Captures by value, because the postcard outlives the call and paint is only a reference
        // to the caller's argument. cutOut() has to come before anything is painted.
        return Postcard { name,
            [=](Scene& s) {
                s.cutOut();
                paint(s);
            },
            1080, 440 };
    };
    // The heart tree and the blossom tree repeat the colour, the emoji and the last number from
    // PaperHearts and FirstBlossoms, only larger. To keep them alike, change both places.
    QList<Postcard> all {
        tree("BP_Pine", pine),
        tree("BP_HeartTree", [](Scene& s) { s.tree(540, 1050, 880, 0xF77FA4, "💗", 40); }),
        tree("BP_BlossomTree", [](Scene& s) { s.tree(540, 1050, 880, 0xF894B8, "🌸", 45); }),
        tree("BP_AutumnTree", [](Scene& s) { s.tree(540, 1050, 880, 0xF0903A, "🍂", 45); }),
    };
    // Capturing by reference is fine here: month refers to an element of the constant list above,
    // which lives on after this function returns. A local copy of a month would be gone by the
    // time the postcard is painted.
    for (const Month& month : months)
        all << Postcard { QString("BP_Place_%1").arg(month.name), [&](Scene& s) { inGlobe(s, month); }, 1080, 860 }
            << Postcard { QString("BP_End_%1").arg(month.name), [&](Scene& s) { lastEvening(s, month); }, 864, 1000 };
    return all;
}
