#include "game/menu/wallpapers/LampLight.h"
#include "engine/scene/Node.h"

REGISTER(LampLight)

void LampLight::paint(QPainter& painter, const QRectF& rect) const
{
    QColor light = palette().lamp;
    QLinearGradient fades(rect.topLeft(), rect.bottomLeft());
    for (const auto& [place, strength] : { std::pair(0., .55), { 1., 0. } }) {
        light.setAlphaF(strength);
        fades.setColorAt(place, light);
    }
    const double middle = rect.center().x(), lamp = 90;
    painter.setPen(Qt::NoPen);
    painter.setBrush(fades);
    painter.drawPolygon(QPolygonF(
        { { middle - lamp, rect.top() }, { middle + lamp, rect.top() }, rect.bottomRight(), rect.bottomLeft() }));
}
