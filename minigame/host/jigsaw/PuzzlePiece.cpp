/*
 * Paints one jigsaw piece in the look that its kind asks for, along the outline that jigsawShape()
 * gives for its number. The item's own size covers the body without the knobs, so spill() measures
 * the same outline and reports the room needed beyond it. A kind with a wider line needs more room
 * there as well.
 */
#include "minigame/host/jigsaw/PuzzlePiece.h"
#include "engine/scene/Node.h"
#include "ui/widgets/paint/JigsawShape.h"

REGISTER(PuzzlePiece)

constexpr double outlineWidth = 20;

void PuzzlePiece::PaintOutline(QPainter& painter, const QPainterPath& shape)
{
    const auto& c = palette();
    // Each stroke covers the middle of the one before, so they go from wide to narrow: 20, 12 and
    // 4 leave bands of 4 on both sides of the bright core.
    for (const auto& [color, width] : { std::pair(c.honey.lip, outlineWidth), { c.honey.light, 12 }, { c.cardTop, 4 } })
        painter.strokePath(shape, QPen(color, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
}

void PuzzlePiece::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const auto shape = jigsawShape(number(), rect);
    const auto stroke = [&](const QColor& color, double width) {
        painter.strokePath(shape, QPen(color, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    };
    switch (kind()) {
    case Paper:
        painter.fillPath(
            shape, paint::down(rect, { { 0, paint::faint(c.cardTop, .88) }, { 1, paint::faint(c.cardFoot, .88) } }));
        painter.save();
        // The clip keeps the inner 4.5 of the white line. It has to be lifted before the rim is
        // drawn, which lies on both sides of the outline.
        painter.setClipPath(shape);
        stroke(paint::faint(Qt::white, .9), 9);
        painter.restore();
        return stroke(c.shelfRim, 3.5);
    case Chosen:
        painter.fillPath(shape, paint::faint(c.honey.light, .55));
        return PaintOutline(painter, shape);
    case Seam:
        return stroke(paint::faint(c.shadow, .28), 3);
    case Flash:
        return painter.fillPath(shape, Qt::white);
    }
}

QMarginsF PuzzlePiece::spill() const
{
    const QRectF place = boundingRect(), all = jigsawShape(number(), place).boundingRect();
    // Half of a line lies outside the shape: 10 for the golden outline, and at most 1.75 for the
    // others, for which 2 is enough.
    const double line = kind() == Chosen ? outlineWidth / 2 : 2;
    return QMarginsF(place.left() - all.left(), place.top() - all.top(), all.right() - place.right(),
               all.bottom() - place.bottom())
        + line;
}
