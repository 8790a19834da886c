#include "game/seasons/pass/look/PassLights.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(PassLights)

void PassLights::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    painter.scale(rect.width() / 1080, 1);
    QPainterPath wire({ 0, 20 });
    wire.quadTo({ 200, 110 }, { 400, 26 });
    wire.quadTo({ 540, 0 }, { 680, 26 });
    wire.quadTo({ 880, 110 }, { 1080, 20 });
    painter.strokePath(wire, QPen(c.night, 6));
    const QColor colours[] { c.honey.light, c.coral.light, c.teal.light, Qt::white };
    for (int lamp = 0; lamp < 12; ++lamp) {
        const QPointF at = wire.pointAtPercent((lamp + .5) / 12) + QPointF(0, 26);
        const QColor& colour = colours[lamp % 4];
        painter.setOpacity(.8);
        paintPicture(painter, paint::square(at, 120), { .address = "glow", .tint = colour });
        painter.setOpacity(1);
        paint::box(painter, { at.x() - 11, at.y() - 28, 22, 16 }, 5, c.night);
        paint::box(painter, { at.x() - 13, at.y() - 17, 27, 38 }, 13, colour);
        paint::box(painter, { at.x() - 7, at.y() - 11, 7, 16 }, 3.5, paint::faint(Qt::white, .8));
    }
}
