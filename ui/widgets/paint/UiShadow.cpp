/*
 * Draws only a shadow; without a radius, offset and spread merely set the spill.
 */
#include "ui/widgets/paint/UiShadow.h"
#include "engine/scene/Node.h"

REGISTER(UiShadow)

void UiShadow::paint(QPainter& painter, const QRectF& rect) const
{
    if (radius() > 0)
        paint::shadow(painter, rect, radius(), offset(), spread(), strength());
    else
        paint::ground(painter, rect, strength());
}
