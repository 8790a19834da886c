#include "game/cards/album/PostcardPocket.h"
#include "engine/scene/Node.h"

REGISTER(PostcardPocket)

void PostcardPocket::paint(QPainter& painter, const QRectF& rect) const
{
    constexpr double radius = 40;
    paint::shadow(painter, rect, radius, 10, 18, .7);
    paint::box(painter, rect, radius, ramp().edge);
    const QRectF face = rect.adjusted(4, 4, -4, -10);
    paint::box(
        painter, face, radius - 3, paint::down(face, { { 0, ramp().light }, { .5, ramp().base }, { 1, ramp().lip } }));
    painter.setPen(QPen(paint::faint(Qt::white, .44), 3)); // a seam
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(face.adjusted(12, 10, -12, -12), radius - 11, radius - 11);
}
