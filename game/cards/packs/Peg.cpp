/*
 * Paints the peg from back to front: shadow, dark body, lighter face, gap and spring. Each layer
 * covers part of the one before, so their order matters.
 */
#include "game/cards/packs/Peg.h"
#include "engine/scene/Node.h"

REGISTER(Peg)

void Peg::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& colours = palette();
    paint::shadow(painter, rect, 14, 6, 12);
    paint::box(painter, rect, 14, colours.bark);
    const QRectF face = rect.adjusted(4, 4, -4, -8);
    paint::box(painter, face, 11, paint::down(face, { { 0, colours.sunLow }, { 1, colours.woodLight } }));
    painter.fillRect(
        // The gap between the peg's halves.
        QRectF(rect.center().x() - 2, face.top() + 6, 4, face.height() - 12), colours.wood);
    // The spring is 58 wide on a peg of 52, so it stands out by 3 on both sides.
    const QRectF spring(rect.left() - 3, rect.top() + 42, 58, 16);
    paint::box(painter, spring, 7, colours.stone);
    paint::box(painter, spring.adjusted(0, 0, 0, -10), 3, colours.milk);
}
