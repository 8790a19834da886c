#include "game/menu/settings/TownStamp.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

REGISTER(TownStamp)

void TownStamp::paint(QPainter& painter, const QRectF& rect) const
{
    const QColor ink = palette().coral.lip;
    painter.setBrush(Qt::NoBrush);
    for (const auto& [inset, width] : { std::pair(5., 9.), { 20., 4. } }) {
        painter.setPen(QPen(ink, width));
        painter.drawEllipse(rect.adjusted(inset, inset, -inset, -inset));
    }
    painter.setPen(Qt::NoPen);
    paintPicture(painter, { 46, 26, 108, 108 }, { .address = "1f408", .tint = palette().coral.base });
    const paint::Lettering letters { .size = 32, .color = ink };
    const QRectF room(40, 130, 120, 40);
    paint::words(painter, room, paint::set(text(), letters, { room.width(), room.height(), 1 }), letters);
}
