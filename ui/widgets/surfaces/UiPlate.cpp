#include "ui/widgets/surfaces/UiPlate.h"
#include "engine/scene/Node.h"

REGISTER(UiPlate)

void UiPlate::paint(QPainter& painter, const QRectF& rect) const
{
    paint::shadow(painter, rect, 40, 8, 18, .4);
    const QRectF line = paint::slab(painter, rect, 40, ramp().lip, palette().cardTop, palette().cardTop, 5, 10);
    const QRectF face = line.adjusted(8, 8, -8, -8);
    paint::box(painter, face, 27, paint::down(face, { { 0, ramp().light.lighter(118) }, { 1, ramp().light } }));
    paint::glow(painter, face, .9);

    const double size = rect.height();
    const QPointF middle = rect.center() - QPointF(0, text().isEmpty() ? 3 : size * .07);
    paint::icon(painter, paint::square(middle, size * .66), icon());
    const paint::Lettering letters { .size = size * .24, .outline = 4, .edge = palette().ink };
    const auto words = paint::set(text(), letters, { .width = rect.width() - 24, .lines = 1 });
    paint::words(painter, { rect.x(), rect.y() + size * .7, rect.width(), size * .29 }, words, letters);
}
