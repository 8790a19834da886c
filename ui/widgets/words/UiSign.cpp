#include "ui/widgets/words/UiSign.h"
#include "engine/scene/Node.h"

REGISTER(UiSign)

void UiSign::paint(QPainter& painter, const QRectF& rect) const
{
    paint::icon(painter, rect, sign(), { .color = color(), .outline = outline(), .edge = edge() });
}
