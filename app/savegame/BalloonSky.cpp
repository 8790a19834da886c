#include "app/savegame/BalloonSky.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(BalloonSky)

struct Cloud {
    double x, y, size, opacity; // from the middle of the screen
};
static const Cloud clouds[] { { -630, -760, 300, .9 }, { 310, -220, 330, .9 }, { -660, -100, 340, .95 },
    { 360, -750, 200, .7 } };

// The picture "rays" would have steps at this size, so the rays are drawn.
static void paintRays(QPainter& painter, QPointF middle, double radius)
{
    QPainterPath rays;
    for (int angle = 10; angle < 360; angle += 40) { // none has a level edge: it would look like a horizon
        rays.moveTo(middle);
        rays.arcTo(paint::square(middle, 2 * radius), angle, 20);
    }
    QRadialGradient light(middle, radius);
    light.setStops({ { 0, QColor(255, 255, 255, 100) }, { 1, Qt::transparent } });
    painter.fillPath(rays, light);
}

void BalloonSky::paint(QPainter& painter, const QRectF& rect) const
{
    constexpr double height = 1290; // over the ground
    TownScene::paint(painter, rect.adjusted(0, 0, 0, height));
    const QPointF middle = rect.center();
    paintRays(painter, middle - QPointF(0, 460), 900);
    for (const auto& [x, y, size, opacity] : clouds)
        paint::icon(painter, { middle.x() + x, middle.y() + y, size, size }, "2601-fe0f", {}, opacity);
}
