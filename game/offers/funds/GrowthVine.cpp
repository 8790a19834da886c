/*
 * Paints the pieces of the vine: leaves, stretches of stem, and flowers with a text. A shape is
 * described for one side only and mirrored for the other. It is then drawn several times, from the
 * dark rim inwards to the light, so the order of the calls matters. A piece that hasn't grown yet
 * has the same shape in paler colours.
 */
#include "game/offers/funds/GrowthVine.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(VineLeaf)
REGISTER(VineStem)
REGISTER(VineFlower)

using paint::mix;

// ---- Leaf

static QPainterPath leaf(double inset) // a leaf whose stalk is at the left, at the height 112
{
    // The pointed ends draw in by more than the inset: 5 moves the stalk from -4 to 7 and the tip
    // from 454 to 441. A negative inset makes the leaf larger, as the shadow needs.
    const double stalk = -4 + inset * 2.2, tip = 454 - inset * 2.6;
    QPainterPath path({ stalk, 112 });
    path.cubicTo(58, -22 + inset, 318, -30 + inset, tip, 96);
    path.cubicTo(378, 236 - inset, 84, 262 - inset, stalk, 112);
    return path;
}

static QPainterPath veins()
{
    QPainterPath path({ 8, 112 });
    path.quadTo(228, 96, 440, 98);
    for (int i = 0; i < 5; ++i)
        for (const QPointF end : { QPointF(84, 36), QPointF(74, 190) }) {
            // Pairs of side veins start at 72, 146, 220, 294 and 368. The last ones run past the
            // tip, where the clip in paint() cuts them.
            const double x = 72 + i * 74;
            path.moveTo(x, 108 - i);
            path.quadTo(x + 34, end.y() < 100 ? 70 : 140, x + end.x(), end.y());
        }
    return path;
}

void VineLeaf::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& ramp = golden() ? palette().honey : isTree() ? palette().green : palette().berry;
    const auto tone = [&](const QColor& colour) { return grown() ? colour : mix(colour, palette().milk, .52); };
    // Mirrored before it is turned, so that the lean is mirrored, too. The turn goes about the
    // stalk, at the height 112.
    if (!golden()) {
        painter.translate(rect.width(), 0);
        painter.scale(-1, 1);
    }
    painter.translate(0, 112);
    painter.rotate(lean());
    painter.translate(0, -112);

    QColor shade = palette().shadow;
    shade.setAlphaF(.07);
    // Four faint leaves with insets from -4 to 2 give a soft edge. Where all of them overlap, they
    // cover about a quarter: 1 - .93 * .93 * .93 * .93 = .25.
    for (int i = 0; i < 4; ++i)
        painter.fillPath(leaf(i * 2 - 4).translated(0, 14), shade);
    const QColor rim = mix(ramp.edge, palette().milk, grown() ? 0 : .35);
    painter.fillPath(leaf(0).translated(0, 6), rim);
    painter.fillPath(leaf(0), rim);
    const QRectF face(0, 10, rect.width(), 210);
    painter.fillPath(leaf(5),
        paint::down(face,
            { { 0, tone(mix(ramp.light, Qt::white, .4)) }, { .5, tone(mix(ramp.light, ramp.base, .5)) },
                { 1, tone(ramp.base) } }));
    painter.setClipPath(leaf(8));
    painter.strokePath(veins(), QPen(QColor(255, 255, 255, 97), 6, Qt::SolidLine, Qt::RoundCap));
}

// ---- Stem

static QPainterPath wave(const QRectF& rect, double width, bool odd, double from, double to)
{
    const auto at = [&](double y) {
        // The sine runs from -1 at the top to 1 at the foot. With a width of 17, an even piece
        // ends 17 to the right of the middle, just where an odd one begins. The curve is upright
        // at both ends, so the joint has no kink.
        const double swing = width * std::sin((y / rect.height() - .5) * M_PI);
        return QPointF(rect.center().x() + (odd ? -swing : swing), y);
    };
    QPainterPath path(at(from));
    for (double y = from; y < to; y += 5)
        path.lineTo(at(y));
    // The steps of 5 stop before the end, which this line adds exactly.
    path.lineTo(at(to));
    return path;
}

void VineStem::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const UiRamp vine = c.berry, bark { c.woodLight, c.wood, c.groove, c.bark }, &ramp = isTree() ? bark : vine;
    const QColor pale = mix(ramp.light, c.milk, .55);
    if (isTree()) {
        painter.translate(0, rect.height());
        painter.scale(1, -1);
    }
    painter.setClipRect(rect);
    const double end = grown() * rect.height(), over = 30; // pieces meet without a round end between them
    const auto draw = [&](double from, double to, double thick, const QColor& colour) {
        painter.strokePath(wave(rect, isTree() ? 5 : 17, odd(), from, to),
            QPen(colour, isTree() ? thick * 1.7 : thick, Qt::SolidLine, Qt::RoundCap));
    };
    if (grown() < 1) {
        draw(end - over, rect.height() + over, 30, mix(ramp.lip, c.milk, .5));
        draw(end - over, rect.height() + over, 20, pale);
    }
    if (grown() > 0) {
        // A round end adds half of the pen's width. The vine's pen is 38 wide, so the line stops
        // 19 early to end where the stem has grown to.
        const double to = grown() < 1 ? end - 19 : end + over;
        draw(-over, to, 38, ramp.edge);
        draw(-over, to, 28, ramp.base);
        draw(-over, to, 9, ramp.light);
    }
}

QSGNode* VineStem::updatePaintNode(QSGNode* old, UpdatePaintNodeData* data)
{
    if (grown() <= 0 || grown() >= 1)
        return UiPainted::updatePaintNode(old, data);
    // While the stem grows, each frame is painted anew.
    return paintedNode(old, this, {}, {}, [this](QPainter& painter) { paint(painter, boundingRect()); });
}

// ---- Flower

QMarginsF VineFlower::spill() const
{
    // paint() spreads the glow by the same 76; both have to change together.
    const double glow = next() ? 76 : 12;
    return { glow, glow, glow, glow };
}

void VineFlower::paint(QPainter& painter, const QRectF& rect) const
{
    const QPointF middle = rect.center();
    if (next())
        paintPicture(painter, rect.adjusted(-76, -76, 76, 76), { .address = "glow", .tint = palette().sunTop });
    const auto& bud = isTree() ? palette().green : palette().berry;
    const QColor edge = !open() ? bud.lip : isTree() ? palette().coral.edge : palette().honey.edge;
    QRectF face = paint::square(middle, 96).adjusted(5, 4, -5, -8);
    if (open()) {
        paint::icon(painter, paint::square(middle, isTree() ? 128 : 152), isTree() ? "1f34e" : "2b50");
        face.translate(0, isTree() ? 10 : 8);
    } else {
        const QRectF whole = paint::square(middle, 96);
        paint::shadow(painter, whole, 48, 8, 16);
        paint::box(painter, whole, 48, edge);
        paint::box(painter, face, 42,
            paint::down(face, { { 0, mix(bud.light, palette().milk, .6) }, { 1, mix(bud.base, bud.light, .6) } }));
    }
    // A text of more than two characters, such as "100", gets the smaller size.
    paint::text(painter, face, text(), { .size = text().size() > 2 ? 42. : 52., .outline = 5, .edge = edge });
}
