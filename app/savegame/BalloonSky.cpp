#include "app/savegame/BalloonSky.h"
#include "engine/Node.h"

REGISTER(BalloonSky)

struct Cloud {
    double x, y, size, opacity; // from the middle of the screen
};
static const Cloud clouds[] { { -630, -760, 300, .9 }, { 310, -220, 330, .9 }, { -660, -100, 340, .95 },
    { 360, -750, 200, .7 } };

void BalloonSky::paint(QPainter& painter, const QRectF& rect) const
{
    constexpr double height = 1290; // over the ground
    TownScene::paint(painter, rect.adjusted(0, 0, 0, height));
    const QPointF middle = rect.center();
    paint::icon(painter, paint::square(middle - QPointF(0, 460), 1500), "rays", {}, .36);
    for (const auto& [x, y, size, opacity] : clouds)
        paint::icon(painter, { middle.x() + x, middle.y() + y, size, size }, "2601-fe0f", {}, opacity);
}
