#include "ui/widgets/UiBackdrop.h"
#include "engine/Node.h"
#include "engine/Picture.h"

REGISTER(UiBackdrop)

static void tile(QPainter& painter, const QRectF& rect, const QString& picture, double size, double opacity)
{
    const double scale = painter.worldTransform().m11();
    const int side = qRound(size * scale);
    QBrush brush(pictureOf({ .address = picture, .pixels = { side, side } }));
    brush.setTransform(QTransform::fromScale(1 / scale, 1 / scale));
    painter.setOpacity(opacity);
    painter.fillRect(rect, brush);
    painter.setOpacity(1);
}

void UiBackdrop::paint(QPainter& painter, const QRectF& rect) const
{
    painter.setOpacity(strength());
    painter.fillRect(rect, paint::down(rect, { { 0, color() }, { 1, foot() } }));
    painter.setOpacity(1);
    if (pattern() > 0)
        tile(painter, rect, "pattern", 120, pattern());
    const auto shine = [&](const QString& picture, double size, double strength) {
        if (strength > 0)
            paint::icon(
                painter, { rect.center().x() - size / 2, lightY() - size / 2, size, size }, picture, {}, strength);
    };
    shine("rays", 1500, rays());
    shine("glow", 1100, glow());
}
