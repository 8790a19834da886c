#include "game/menu/wallpapers/PaintingCloth.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PaintingCloth)

// The cloth's outline: it hangs over the picture's upper edge and ends in five waves.
static QPainterPath cloth(const QRectF& rect)
{
    constexpr int waves = 5;
    const double corner = 30, width = rect.width() / waves;
    QPainterPath path({ rect.left() + 4, rect.top() + corner });
    path.quadTo(rect.left() + 4, rect.top(), rect.left() + corner, rect.top());
    path.lineTo(rect.right() - corner, rect.top());
    path.quadTo(rect.right() - 4, rect.top(), rect.right() - 4, rect.top() + corner);
    path.lineTo(rect.bottomRight());
    for (int i = 0; i < waves; ++i) {
        const double right = rect.right() - i * width;
        path.quadTo(right - width / 2, rect.bottom() + (i % 2 ? 26 : 42), right - width, rect.bottom());
    }
    path.closeSubpath();
    return path;
}

void PaintingCloth::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const QRectF whole = rect.adjusted(-12, -14, 12, -14);
    painter.setPen(Qt::NoPen);
    painter.fillPath(cloth(whole), c.linenRim);
    QLinearGradient folds(whole.topLeft(), whole.topRight());
    for (int i = 0; i <= 10; ++i)
        folds.setColorAt(i / 10., i % 2 ? c.linen : c.linenFold);
    painter.fillPath(cloth(whole.adjusted(5, 5, -5, -5)), folds);
}
