#include "ui/widgets/surfaces/UiBackdrop.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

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

static void paintVeil(QPainter& painter, const QRectF& rect)
{
    QColor night = palette().night;
    night.setAlphaF(.72);
    painter.fillRect(rect, night);
    QRadialGradient corners(0, 0, 1.42); // darkens the corners
    for (const auto& [place, dark] : { std::pair(.4, 0.), { .6, .16 }, { .8, .44 }, { 1., .6 } }) {
        night.setAlphaF(dark);
        corners.setColorAt(place, night);
    }
    painter.save();
    painter.translate(rect.center());
    painter.scale(rect.width() / 2, rect.height() / 2);
    painter.fillRect(QRectF(-1, -1, 2, 2), corners);
    painter.restore();
}

// What is soft all over is painted at a quarter of its size and stretched: it looks the same, and is there much sooner.
static void paintSoft(QPainter& painter, const QRectF& rect, const std::function<void(QPainter&)>& paint)
{
    const QSizeF pixels = painter.worldTransform().mapRect(rect).size();
    QImage small((pixels / 4).toSize().expandedTo({ 1, 1 }), QImage::Format_ARGB32_Premultiplied);
    small.fill(Qt::transparent);
    QPainter quick(&small);
    quick.setRenderHints(painter.renderHints());
    quick.scale(small.width() / rect.width(), small.height() / rect.height());
    quick.translate(-rect.topLeft());
    paint(quick);
    quick.end();
    painter.drawImage(rect, small);
}

void UiBackdrop::paint(QPainter& painter, const QRectF& rect) const
{
    const auto paintLight = [&](QPainter& on) {
        const auto shine = [&](const QString& picture, double size, double strength) {
            if (strength > 0)
                paint::icon(on, paint::square({ rect.center().x(), lightY() }, size), picture, {}, strength);
        };
        shine("rays", 1500, rays());
        shine("glow", 1100, glow());
    };
    if (veil())
        return paintSoft(painter, rect, [&](QPainter& soft) {
            paintVeil(soft, rect);
            paintLight(soft);
        });
    painter.fillRect(rect, paint::down(rect, { { 0, color() }, { 1, foot() } }));
    if (pattern() > 0)
        tile(painter, rect, "pattern", 120, pattern());
    if (rays() > 0 || glow() > 0)
        paintSoft(painter, rect, paintLight);
}
