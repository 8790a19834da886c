#include "game/cards/album/AlbumPaper.h"
#include "engine/Node.h"
#include "engine/Picture.h"

REGISTER(AlbumPaper)

void AlbumPaper::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& berry = palette().berry;
    const double height = std::max(rect.height(), rect.width() * 2), width = std::max(rect.width(), height / 2);
    paintPicture(
        painter, { (rect.width() - width) / 2, rect.height() - height, width, height }, { .address = place() });
    const double veil = place().isEmpty() ? 1 : .62;
    painter.fillRect(rect,
        paint::down(rect,
            { { 0, paint::faint(paint::mix(berry.base, berry.light, .2), veil) },
                { 1, paint::faint(berry.lip, veil) } }));
    QLinearGradient fold(0, 0, 90, 0);
    fold.setStops({ { 0, paint::faint(berry.edge, .5) }, { 1, paint::faint(berry.edge, 0) } });
    painter.fillRect(QRectF(0, 0, 90, rect.height()), fold);
}
