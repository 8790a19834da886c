/*
 * Paints a card's shadow and slab, with a lower, fainter shadow for rows.
 */
#include "ui/widgets/UiCard.h"
#include "engine/Node.h"

REGISTER(UiCard)

void UiCard::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    if (row()) {
        paint::shadow(painter, rect, radius(), 6, 14, .35);
        paint::slab(painter, rect, radius(), c.line, c.cardTop, c.cardTop, 4, 8);
        return;
    }
    // With the cream ramp, rim and foot take the palette's own colours instead of the ramp's.
    const bool plain = ramp() == c.cream;
    paint::shadow(painter, rect, radius(), 10, 20);
    paint::slab(painter, rect, radius(), plain ? c.bark : ramp().edge, c.cardTop, plain ? c.cardFoot : ramp().pale());
}
