/*
 * Paints the album from the bottom up: shadow, edge, board, seam, the stacked pages and one plain
 * page on top.
 */
#include "game/cards/album/AlbumCover.h"
#include "engine/scene/Node.h"

REGISTER(AlbumCover)

void AlbumCover::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    paint::shadow(painter, rect, 56, 22, 40, .7);
    paint::box(painter, rect, 56, c.teal.edge.darker(125));
    const QRectF board = rect.adjusted(5, 4, -5, -12);
    paint::box(painter, board, 52,
        paint::down(
            board, { { 0, paint::mix(c.teal.base, c.teal.light, .4) }, { .08, c.teal.base }, { 1, c.teal.lip } }));
    painter.setPen(QPen(paint::faint(c.chalk, .5), 3)); // a seam
    painter.setBrush(Qt::NoBrush);
    painter.drawRoundedRect(rect.adjusted(15, 15, -15, -22), 42, 42);
    // Each sheet is 3 further in at both sides and 7 shorter at the foot, so those below peep out.
    for (int i = 0; i < 4; ++i)
        paint::box(painter, QRectF(36 + i * 3, 38, rect.width() - 68 - i * 6, rect.height() - 70 - i * 7), 22,
            i % 2 ? c.paper : c.berry.pale(.45));
    // 952 x 1810 at the album's own size, just twice AlbumPaper's 476 x 905.
    paint::box(painter, { 48, 38, rect.width() - 96, rect.height() - 98 }, 0, c.berry.base); // a page without a picture
}
