/*
 * Paints the sign that the property names; the registered types differ in their starting name.
 */
#include "ui/widgets/UiSign.h"
#include "engine/Node.h"

REGISTER(UiTick)
REGISTER(UiPlus)
REGISTER(UiCross)
REGISTER(UiArrow)

void UiSign::paint(QPainter& painter, const QRectF& rect) const
{
    paint::icon(painter, rect, sign(), { .color = color(), .outline = outline(), .edge = edge() });
}
