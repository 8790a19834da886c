/*
 * Paints the card from back to front: shadow, slab, blue band with its honey line, and last the
 * icon and three stars on the band.
 */
#include "game/menu/settings/CitizenPass.h"
#include "engine/scene/Node.h"
#include <QPainterPath>

REGISTER(CitizenPass)

void CitizenPass::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    constexpr double radius = 44;
    paint::shadow(painter, rect, radius, 10, 20);
    const QRectF face = paint::slab(painter, rect, radius, c.bark, c.cardTop, c.cardFoot);

    const QRectF band(face.topLeft(), QSizeF(face.width(), 106));
    QPainterPath shape; // only the upper corners are round
    // The rounded shape reaches 44 below the band, so its lower curves lie outside and the
    // intersection cuts them off: 150 high with a radius of 38, it starts to curve at 112, below
    // the band's 106.
    shape.addRoundedRect(band.adjusted(0, 0, 0, radius), radius - 6, radius - 6);
    QPainterPath rest;
    rest.addRect(band);
    painter.fillPath(
        shape & rest, paint::down(band, { { 0, c.blue.light.darker(108) }, { .45, c.blue.base }, { 1, c.blue.base } }));
    painter.fillRect(QRectF(band.bottomLeft(), QSizeF(band.width(), 7)), c.honey.light);
    paint::icon(painter, { 30, 18, 84, 84 }, "1f3e1");
    // The stars start 180, 130 and 80 from the right edge, which leaves 32 free after the last.
    for (int star = 0; star < 3; ++star)
        paint::icon(painter, { rect.right() - 180 + star * 50, 36, 48, 48 }, "2b50");
}
