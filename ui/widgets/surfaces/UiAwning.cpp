#include "ui/widgets/surfaces/UiAwning.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(UiAwning)

void UiAwning::paint(QPainter& painter, const QRectF& rect) const
{
    const double width = rect.width() / std::max(1, stripes()), round = std::min(width / 2, rect.height());
    const double fold = 1 - round / rect.height();
    paint::shadow(painter, rect, round, 8, 30, .35);
    for (int i = 0; i < stripes(); ++i) {
        const QColor cloth = i % 2 ? palette().awningMilk : color();
        const QRectF stripe(i * width, 0, width, rect.height());
        QPainterPath shape(stripe.topLeft());
        shape.arcTo(stripe.x(), stripe.bottom() - 2 * round, width, 2 * round, 180, 180);
        const double end = std::min(stripe.right() + 1, rect.right()); // under the next stripe: no light in the seam
        shape.lineTo(end, rect.height() - round);
        shape.lineTo(end, 0);
        painter.fillPath(shape,
            paint::down(stripe, { { 0, cloth.darker(102) }, { fold * .75, cloth }, { fold, cloth.darker(112) } }));
    }
    const auto dye = [this](double strength) {
        QColor dyed = color().darker(110);
        dyed.setAlphaF(strength);
        return dyed;
    };
    const QRectF top(0, 0, rect.width(), plain());
    painter.fillRect(top, paint::down(top, { { 0, dye(.94) }, { .7, dye(.8) }, { 1, dye(0) } }));
}
