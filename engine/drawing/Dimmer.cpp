/*
 * Paints a sheet, takes colour out of it where the windows are, and lets contains() say no inside
 * an open one, so that touches pass. Both use cornerRadius(), which keeps the drawn and the
 * touched shape the same.
 */
#include "engine/drawing/Dimmer.h"
#include "engine/drawing/Picture.h"

REGISTER(Dimmer)

Dimmer::Dimmer(QQuickItem* parent) : TouchItem(parent)
{
    setFlag(ItemHasContents);
    connect(this, &Dimmer::changed, this, &QQuickItem::update);
}

void Dimmer::setWindows(const QList<Window>& windows)
{
    if (std::exchange(m_windows, windows) != windows)
        emit changed();
}

static double cornerRadius(const Dimmer::Window& window)
{
    return std::clamp(window.radius, 0., std::min(window.rect.width(), window.rect.height()) / 2);
}

static bool isInside(const Dimmer::Window& window, QPointF point)
{
    const double radius = cornerRadius(window);
    const QRectF core = window.rect.adjusted(radius, radius, -radius, -radius);
    // Distance to the core, the rectangle without its rounded rim: in a 100 x 40 window with
    // radius 20 the point (2, 2) is 18 off both ways, 25.5 in all, and so outside.
    const double dx = std::max({ core.left() - point.x(), 0., point.x() - core.right() });
    const double dy = std::max({ core.top() - point.y(), 0., point.y() - core.bottom() });
    return window.rect.contains(point) && std::hypot(dx, dy) <= radius;
}

bool Dimmer::contains(const QPointF& point) const
{
    const auto hit = [&](const Window& window) { return window.isOpen && isInside(window, point); };
    return TouchItem::contains(point) && std::none_of(m_windows.begin(), m_windows.end(), hit);
}

QSGNode* Dimmer::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    return paintedNode(old, this, {}, {}, [this](QPainter& painter) {
        painter.fillRect(boundingRect(), m_color);
        // From here the brush's alpha erases: light .5 leaves 85 of an alpha of 170.
        painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
        painter.setPen(Qt::NoPen);
        for (const auto& window : m_windows) {
            painter.setBrush(QColor::fromRgbF(0, 0, 0, std::clamp(window.light, 0., 1.)));
            painter.drawRoundedRect(window.rect, cornerRadius(window), cornerRadius(window));
        }
    });
}
