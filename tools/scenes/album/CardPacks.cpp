// Packs of cards in their foil, the rarer the richer. "Pack_1" is large, for the screen on which the player tears it
// open. "Season_Pack1" is the same pack as an item: its sign must be clear when it is small.
#include "tools/scenes/album/Postcards.h"

namespace {

// One row of `foils`, which a Pack refers to for as long as it paints. `light`, `base` and `lip`
// make the shine, `crimp` the bands at both ends, and `edge` whatever has to look dark: the
// outline, the seams, the shade at the bottom and the rim of the sign.
struct Foil {
    Colour light, base, lip, edge, crimp;
    const char* sign;
    QList<Colour> face; // the colours behind the sign
};

// Both lists must stay above `foils`, which copies them: such objects are set up from the top of a
// file to its bottom.
const QList<Colour> day { 0xFFFFFF, 0xFFF3DC }, night { 0x6A35C8, 0x9858EA };
constexpr Colour gold = 0xFFD45C;

// By rarity, from 1 on.
const Foil foils[] {
    { 0xA6E855, 0x57B92E, 0x3B8D1F, 0x2A6B16, 0x6CC840, "♣️", day },
    { 0x7FDBFF, 0x2F9DF0, 0x1D71BF, 0x155594, 0x4FB0F6, "♦️", day },
    { 0xFFD3E2, 0xF08DB1, 0xC9567F, 0x8E2F58, 0xF5A2C0, "♥️", day },
    { 0xD6A2FF, 0x9858EA, 0x6B35B5, 0x4F2490, gold, "♠️", day },
    { 0xFFEC8A, 0xFFB930, 0xE88E14, 0xA95A05, 0xFFE98A, "🌛", night },
};

class Pack {
public:
    // `rarity` must be from 1 to 5, since it picks the row `rarity - 1`. `sign` and `strip` are in
    // the pack's own units, 560 to its width.
    Pack(Scene& scene, int rarity, double sign, double strip = 0)
        : s(scene), p(scene.painter), rarity(rarity), foil(foils[rarity - 1]), sign(sign), strip(strip)
    {
    }

    void Paint()
    {
        const QPainterPath form = Form();
        // The shadow is the same form 10 lower. It still fits: without a strip the teeth reach 670
        // + 8, the shadow 688 of 690.
        p.fillPath(form.translated(0, 10), clear(0x46200A, .3));
        p.save();
        p.setClipPath(form); // clipped: the shine stays within the foil's jagged rim
        p.fillRect(all, Shine());
        s.rays(middle.x(), middle.y(), 460, mixed(foil.light, 0xFFFFFF, .8), .45, 16);
        QLinearGradient shade(all.topLeft(), all.bottomLeft());
        shade.setStops({ { 0, clear(0xFFFFFF, .2) }, { .3, clear(0xFFFFFF, 0) }, { .7, clear(foil.edge, 0) },
            { 1, clear(foil.edge, .5) } });
        p.fillRect(all, shade);
        // Each seam lies on the side of its band that faces the middle: at 68 for the upper band,
        // and at 606 for the lower one, which runs from 606 to 674 when there is no strip.
        Crimp(all.top(), all.top() + crimp);
        Crimp(all.bottom() - 16 - crimp, all.bottom() - 16 - crimp);
        p.restore();
        Sign();
        // Rarity 1 has no sparkle, rarity 5 has four, one in each corner: right above, left below,
        // right below, left above.
        for (int star = 0; star < rarity - 1; ++star) {
            const bool isRight = star % 2 == 0, isAbove = star == 0 || star == 3;
            s.sparkle(isRight ? 486 : 74, isAbove ? strip + 126 : all.bottom() - 142, isAbove ? 44 : 36);
        }
        // The line to tear along, 20 dashes around y = 128; an item has no strip and so no dashes.
        for (double x = 26; strip > 0 && x < 530; x += 26)
            p.fillRect(QRectF(x, 126, 13, 4), clear(foil.edge, .45));
        // Last and outside the clip, which would cut off the outer half of the line.
        p.strokePath(form, QPen(QColor(foil.edge), 7, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    }

private:
    static constexpr double crimp = 68, tooth = 20;

    // Goes on from where the path is, to the right or to the left. The edge is 520 wide, so there
    // are 26 steps of 20; as 26 is even, the last point is back at `y`, exactly in the corner
    // where the side begins.
    static void Teeth(QPainterPath& path, double from, double to, double y)
    {
        const int count = int(std::abs(to - from) / tooth);
        for (int i = 1; i <= count; ++i)
            path.lineTo(from + (to - from) * i / count, y + (i % 2 ? 8 : 0));
    }

    QPainterPath Form() const
    {
        const QRectF in = all.adjusted(20, 4, -20, -20);
        // The pack bulges by `belly` on both sides: it is full of cards.
        const double above = .4 * all.height(), below = .7 * all.height(), belly = 20;
        QPainterPath path(in.topLeft());
        Teeth(path, in.left(), in.right(), in.top());
        // A curve reaches three quarters of the way to its control points, so the side swells by
        // 15, to 555 of 560.
        path.cubicTo({ in.right() + belly, above }, { in.right() + belly, below }, in.bottomRight());
        Teeth(path, in.right(), in.left(), in.bottom());
        path.cubicTo({ in.left() - belly, below }, { in.left() - belly, above }, in.topLeft());
        return path;
    }

    QBrush Shine() const
    {
        QLinearGradient shine(all.topLeft(), all.topRight());
        shine.setStops({ { 0, foil.lip }, { .1, foil.base }, { .2, mixed(foil.light, 0xFFFFFF, .7) },
            { .3, foil.light }, { .42, foil.base }, { .72, foil.base }, { .86, foil.light }, { 1, foil.lip } });
        return shine;
    }

    void Crimp(double top, double seam)
    {
        const QRectF band(all.left(), top, all.width(), crimp);
        p.fillRect(band, QColor(foil.crimp));
        // The gradient is one tooth wide and repeats. Its first and last stops are equal, or a
        // hard line would show at each repeat.
        QLinearGradient ribs(band.topLeft(), band.topLeft() + QPointF(tooth, 0));
        ribs.setSpread(QGradient::RepeatSpread);
        const Colour deep = rarity > 3 ? 0xC47A12 : foil.lip;
        ribs.setStops(
            { { 0, clear(deep, .6) }, { .3, clear(deep, 0) }, { .6, clear(0xFFFFFF, .45) }, { 1, clear(deep, .6) } });
        p.fillRect(band, ribs);
        p.fillRect(QRectF(all.left(), seam - 2, all.width(), 5), clear(foil.edge, .5));
    }

    void Sign()
    {
        // `side` is a diameter. The discs are painted from the largest to the smallest, each
        // leaving a ring of the one before: for 480 a rim of 7, then a gold ring of 13.
        const auto disc = [&](double side, const QList<Colour>& fill, double down = 0, double opacity = 1) {
            s.fill(oval(middle + QPointF(0, down), side / 2, side / 2), fill, opacity);
        };
        disc(sign + 8, { foil.edge, foil.edge }, 8, .4);
        disc(sign, { foil.edge, foil.edge });
        disc(sign - 14, { rarity > 3 ? gold : 0xFFE9B8 });
        disc(sign - 40, foil.face);
        const double size = sign * .74;
        s.thing(foil.sign, middle.x(), middle.y() + size / 2, size, hidden);
    }

    Scene& s;
    QPainter& p;
    const int rarity;
    const Foil& foil;
    const double sign;  // the width of the disc with the pack's sign
    const double strip; // extra height at the top, for the strip that is torn off at 128: see PackFoil
    // Both are computed from `strip`, so they must be declared after it. With 90 the pack is 780
    // high and its middle at 435, still 345 from the bottom.
    const QRectF all { 0, 0, 560, 690 + strip };
    const QPointF middle { 280, 345 + strip };
};

template <int rarity> void large(Scene& s)
{
    s.cutOut();
    // 780 units become 1504 high, the height given in packPictures. The points after 560 matter:
    // whole numbers would divide to 1.
    s.painter.scale(1080 / 560., 1080 / 560.);
    Pack(s, rarity, 320, 90).Paint();
}

template <int rarity> void item(Scene& s)
{
    s.cutOut();
    // Read from the last step to the first: the pack's middle goes to the origin, is enlarged and
    // tilted there, and then moves to the middle of the square.
    s.painter.translate(540, 540);
    s.painter.rotate(-8);
    s.painter.scale(1.42, 1.42);
    s.painter.translate(-280, -345);
    Pack(s, rarity, 480).Paint();
}

}

QList<Postcard> packPictures()
{
    return {
        { "Pack_1", large<1>, 1504, 560 },
        { "Pack_2", large<2>, 1504, 560 },
        { "Pack_3", large<3>, 1504, 560 },
        { "Pack_4", large<4>, 1504, 560 },
        { "Pack_5", large<5>, 1504, 560 },
        { "Season_Pack1", item<1>, 1080, 256 },
        { "Season_Pack2", item<2>, 1080, 256 },
        { "Season_Pack3", item<3>, 1080, 256 },
        { "Season_Pack4", item<4>, 1080, 256 },
        { "Season_Pack5", item<5>, 1080, 256 },
    };
}
