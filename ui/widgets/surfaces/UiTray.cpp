#include "ui/widgets/surfaces/UiTray.h"
#include "engine/scene/Node.h"

REGISTER(UiTray)

void UiTray::paint(QPainter& painter, const QRectF& rect) const
{
    const bool plain = ramp() == palette().cream;
    paint::box(painter, rect, radius(), plain ? palette().line : ramp().light.darker(115));
    paint::box(painter, rect.adjusted(3, 6, -3, -3), radius() - 3, plain ? palette().cardFoot : ramp().pale(.45));
}
