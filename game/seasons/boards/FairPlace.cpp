#include "game/seasons/boards/FairPlace.h"
#include "engine/Node.h"
#include "engine/Picture.h"
#include <QPainterPath>

REGISTER(FairPlace)

// A picture has room for tall phones and for tablets around its middle, and the table's edge at its foot.
static constexpr QSizeF middle(1080, 640), whole(1620, 960);

static void paintPlace(QPainter& painter, MergeLevelType board, QPointF foot, double scale)
{
    const QSizeF size = QSizeF(whole.width(), whole.height() + FairPlace::edge) * scale;
    const QPointF corner = foot - QPointF(whole.width() / 2, whole.height()) * scale;
    paintPicture(painter, { corner, size }, { .address = "Place_" + GetName(board) });
}

void FairPlace::paint(QPainter& painter, const QRectF& rect) const
{
    const double width = rect.width(), height = rect.height();
    const double scale = std::max(
        { std::min(width / middle.width(), height / middle.height()), width / whole.width(), height / whole.height() });
    const double below = std::max(0., middle.height() * scale - height) / 2; // of a flat one the middle is seen
    paintPlace(painter, MergeLevelType(board()), { rect.center().x(), rect.bottom() + below }, scale);
    if (radius() <= 0)
        return;
    QPainterPath outside; // painted away: a clip path would leave a jagged edge
    outside.addRect(rect.adjusted(-1, -1, 1, 1));
    outside.addRoundedRect(rect, radius(), radius());
    painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    painter.fillPath(outside, Qt::black);
}

void FairPlace::PaintEdge(QPainter& painter, const QRectF& table, MergeLevelType board)
{
    painter.save();
    painter.setClipRect(QRectF(table.x(), table.y(), table.width(), edge));
    paintPlace(painter, board, { table.center().x(), table.y() }, std::max(1., table.width() / whole.width()));
    painter.restore();
}
