#include "game/teams/look/ClubWall.h"
#include "engine/scene/Node.h"

REGISTER(ClubWall)

void ClubWall::paint(QPainter& painter, const QRectF& rect) const
{
    painter.fillRect(rect, wall().darker(200));
    const double high = (rect.height() - 5) / std::max(1, boards());
    for (int i = 0; i < boards(); ++i) {
        const QRectF board(5, i * high, rect.width() - 10, high - 3);
        painter.fillRect(board, paint::down(board, { { 0, wall().lighter(113) }, { 1, wall().darker(108) } }));
    }
    const QRectF shade(5, 0, rect.width() - 10, 24); // the roof's shadow
    painter.fillRect(shade,
        paint::down(shade, { { 0, paint::faint(palette().shadow, .38) }, { 1, paint::faint(palette().shadow, 0) } }));
}
