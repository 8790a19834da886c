#include "game/teams/look/ClubRoom.h"
#include "engine/scene/Node.h"

REGISTER(ClubRoom)

void ClubRoom::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const double wide = rect.width(), high = rect.height();
    painter.fillRect(rect, paint::down(rect, { { 0, paint::mix(c.paper, c.sand, .45) }, { 1, c.sand } }));
    constexpr double board = 135;
    for (double x = std::fmod(wide / 2, board); x < wide; x += board)
        painter.fillRect(QRectF(x - 2, 0, 4, high), paint::faint(c.groove, .19));
    if (beam()) {
        const QRectF shade(0, 34, wide, 40);
        painter.fillRect(
            shade, paint::down(shade, { { 0, paint::faint(c.shadow, .3) }, { 1, paint::faint(c.shadow, 0) } }));
        painter.fillRect(QRectF(0, 0, wide, 34), c.bark);
        painter.fillRect(QRectF(0, 4, wide, 22), c.woodLight);
    }
    if (counter() > 0) {
        const QRectF front(0, high - counter() + 6, wide, counter() - 6);
        painter.fillRect(front.adjusted(0, -6, 0, 0), c.bark);
        painter.fillRect(front, paint::down(front, { { 0, c.shelf }, { .7, c.wood } }));
    }
}
