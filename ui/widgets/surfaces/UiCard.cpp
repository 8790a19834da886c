#include "ui/widgets/surfaces/UiCard.h"
#include "engine/scene/Node.h"

REGISTER(UiCard)

void UiCard::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    if (row()) {
        paint::shadow(painter, rect, radius(), 6, 14, .35);
        paint::slab(painter, rect, radius(), c.line, c.cardTop, c.cardTop, 4, 8);
        return;
    }
    const bool plain = ramp() == c.cream;
    const QColor rim = plain ? c.bark : bright() ? ramp().lip : ramp().edge;
    const QColor top = bright() && !plain ? ramp().pale() : c.cardTop;
    const QColor foot = plain ? c.cardFoot : ramp().pale(bright() ? .15 : .59);
    paint::shadow(painter, rect, radius(), 10, 20);
    const QRectF face = paint::slab(painter, rect, radius(), rim, top, foot);
    if (bright())
        paint::glow(painter, face, .9);
}
