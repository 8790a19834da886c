#include "game/mainline/panels/chapter/JigsawPiece.h"
#include "engine/Node.h"
#include <QPainterPath>

REGISTER(JigsawPiece)

constexpr int inRow = 5;

// One side, from corner to corner; its knob stands out to the left of the way (1), points inwards (-1), or there is none.
static void side(QPainterPath& path, QPointF to, int knob, double size)
{
    const QPointF from = path.currentPosition();
    const double length = QLineF(from, to).length();
    const QPointF ahead = (to - from) / length, out = QPointF(ahead.y(), -ahead.x()) * knob;
    const auto at = [&](double along, double away) { return from + ahead * along + out * away; };
    if (!knob)
        return path.lineTo(to);
    const double middle = length / 2;
    path.cubicTo(at(.2 * length, 0), at(middle, -size), at(middle - size, size));
    path.cubicTo(at(middle - 2 * size, 3 * size), at(middle + 2 * size, 3 * size), at(middle + size, size));
    path.cubicTo(at(middle, -size), at(.8 * length, 0), to);
}

static QPainterPath shapeOf(int number, const QRectF& rect)
{
    const int column = number % inRow, row = number / inRow;
    const int across = (column + row) % 2 ? 1 : -1; // neighbours differ, so that they fit
    const double size = .1 * std::min(rect.width(), rect.height());
    QPainterPath path(rect.topLeft());
    side(path, rect.topRight(), row > 0 ? -across : 0, size);
    side(path, rect.bottomRight(), column < inRow - 1 ? across : 0, size);
    side(path, rect.bottomLeft(), row < inRow - 1 ? -across : 0, size);
    side(path, rect.topLeft(), column > 0 ? across : 0, size);
    return path;
}

void JigsawPiece::paint(QPainter& painter, const QRectF& rect) const
{
    const auto& c = palette();
    const auto shape = shapeOf(number(), rect);
    if (outline()) {
        painter.strokePath(shape, QPen(c.honey.base, 11, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        painter.strokePath(shape, QPen(c.milk, 6, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        return;
    }
    painter.fillPath(shape, paint::down(rect, { { 0, c.storm.lighter(135) }, { 1, c.storm } }));
    painter.save();
    painter.setClipPath(shape);
    paint::icon(painter, paint::square(rect.center() + QPointF(0, 10), .62 * rect.width()), "2601-fe0f", {}, .2);
    painter.strokePath(shape.translated(0, 5), QPen(QColor(255, 255, 255, 60), 6));
    painter.restore();
    painter.strokePath(shape, QPen(c.storm.darker(150), 3));
}
