#include "ui/widgets/UiAwning.h"
#include "engine/Node.h"
#include <QPainterPath>

REGISTER(UiAwning)

void UiAwning::paint(QPainter& painter, const QRectF& rect) const
{
    const double width = rect.width() / std::max(1, stripes()), round = width / 2;
    paint::shadow(painter, rect, round, 8, 30, .35);
    for (int i = 0; i < stripes(); ++i) {
        const QColor cloth = i % 2 ? palette().awningMilk : color();
        const QRectF stripe(i * width, 0, width, rect.height());
        QPainterPath shape;
        shape.addRect(stripe.adjusted(0, 0, 0, -round));
        shape.addEllipse(QRectF(stripe.x(), stripe.bottom() - width, width, width));
        shape.setFillRule(Qt::WindingFill);
        painter.fillPath(shape,
            paint::down(
                stripe, { { 0, cloth.darker(102) }, { .6, cloth }, { 1 - round / rect.height(), cloth.darker(112) } }));
    }
}
