#include "ui/widgets/surfaces/UiStep.h"
#include "engine/scene/Node.h"

REGISTER(UiStep)

void UiStep::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double radius = rect.height() / 2;
    paint::shadow(painter, rect, radius, 5, 16);
    paint::slab(
        painter, rect, radius, c.bark, reached() ? c.sunTop : c.milk, reached() ? c.honey.base : c.grooveTop, 6, 6);
    const QColor edge = reached() ? c.honey.edge : c.groove;
    const paint::Lettering lettering { .size = rect.height() * .52, .outline = 4, .edge = edge };
    const double room = rect.width() * .78;
    paint::words(painter, rect, paint::set(text(), lettering, { .width = room, .lines = 1 }), lettering);
}
