/*
 * Paints a pack, or one piece of it, from a single picture. The pieces are cut out by a clip along
 * tornEdge, which gives the same line at each call, so strip and pouch fit together without a gap.
 * All is drawn in units of a pack 560 wide and scaled to the item.
 */
#include "game/cards/packs/PackFoil.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PackFoil)

static constexpr QRectF all { 0, 0, 560, 780 };

static QPainterPath tornEdge() // from left to right
{
    QPainterPath path;
    constexpr int teeth = 16;
    for (int i = 0; i <= teeth; ++i) {
        // The teeth go 11 up and down by turns, and a sine makes them uneven: the first point is
        // (11, 117), the last has x = 549.
        const QPointF at(11 + 538. * i / teeth, PackFoil::tear + (i % 2 ? 11 : -11) + 9 * std::sin(i * 1.7));
        i ? path.lineTo(at) : path.moveTo(at);
    }
    return path;
}

static void paintMouth(QPainter& painter) // the inside of the torn pack, as far as it can be seen
{
    const QRectF mouth(12, PackFoil::tear - 44, 536, 110);
    painter.setPen(Qt::NoPen);
    painter.setBrush(palette().bark);
    painter.drawEllipse(mouth);
    painter.setBrush(palette().lamp);
    painter.drawEllipse(mouth.adjusted(14, 10, -14, -10));
}

void PackFoil::paint(QPainter& painter, const QRectF& rect) const
{
    painter.scale(rect.width() / all.width(), rect.width() / all.width());
    const QImage foil // unpacked once for all pieces, whatever their size
        = pictureOf({ .address = "Pack_" + QString::number(std::clamp(rarity(), 1, 5)) });
    if (piece() == Whole)
        return painter.drawImage(all, foil);
    // The mouth comes before the foil, which then covers its lower part.
    if (piece() == Pouch)
        paintMouth(painter);
    QPainterPath left = tornEdge();
    // From the right end of the edge the outline goes round by the two lower corners for the
    // pouch, or the two upper ones for the strip.
    const double end = piece() == Pouch ? all.bottom() : all.top();
    left.lineTo(all.right(), end);
    left.lineTo(all.left(), end);
    painter.save();
    painter.setClipPath(left);
    painter.drawImage(all, foil);
    painter.restore();
    // Drawn after the clip is gone, which would cut off half of the line's width.
    painter.strokePath(tornEdge(), QPen(palette().milk, 6, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}
