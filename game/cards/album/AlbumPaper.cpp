/*
 * Paints the place, a veil of the album's colour over it, and the shadow of the fold at the left.
 */
#include "game/cards/album/AlbumPaper.h"
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"

REGISTER(AlbumPaper)

void AlbumPaper::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& berry = palette().berry;
    constexpr QSizeF size(540, 1080);
    // Centred and set on the foot: at 476 x 905 the picture loses 32 at either side and 175 at the
    // top.
    paintPicture(painter, { { (rect.width() - size.width()) / 2, rect.height() - size.height() }, size },
        { .address = place() });
    constexpr double veil = .62;
    painter.fillRect(rect,
        paint::down(rect,
            { { 0, paint::faint(paint::mix(berry.base, berry.light, .2), veil) },
                { 1, paint::faint(berry.lip, veil) } }));
    QLinearGradient fold(0, 0, 45, 0);
    fold.setStops({ { 0, paint::faint(berry.edge, .5) }, { 1, paint::faint(berry.edge, 0) } });
    painter.fillRect(QRectF(0, 0, 45, rect.height()), fold);
}

QSGNode* AlbumPaper::updatePaintNode(QSGNode* old, UpdatePaintNodeData* data)
{
    if (!place().isEmpty())
        return UiPainted::updatePaintNode(old, data);
    // Qt leaves the old node to this method, so it must be deleted before null is returned.
    delete old;
    return nullptr;
}
