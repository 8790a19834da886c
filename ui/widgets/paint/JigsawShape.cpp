/*
 * Builds a piece's outline clockwise from the upper left, side by side; jigsawSide continues the
 * path from where it stands.
 */
#include "ui/widgets/paint/JigsawShape.h"
#include <QLineF>

static constexpr int inRow = 5;

void jigsawSide(QPainterPath& path, QPointF to, int knob, double size)
{
    const QPointF from = path.currentPosition();
    const double length = QLineF(from, to).length();
    // With y pointing down, this is the left of the way: outwards, as long as the outline runs
    // clockwise.
    const QPointF ahead = (to - from) / length, out = QPointF(ahead.y(), -ahead.x()) * knob;
    const auto at = [&](double along, double away) { return from + ahead * along + out * away; };
    if (!knob)
        return path.lineTo(to);
    const double middle = length / 2;
    path.cubicTo(at(.2 * length, 0), at(middle, -size), at(middle - size, size));
    // The knob's head reaches 2.5 times `size` away from the side, a quarter of the piece's
    // shorter side in jigsawShape.
    path.cubicTo(at(middle - 2 * size, 3 * size), at(middle + 2 * size, 3 * size), at(middle + size, size));
    path.cubicTo(at(middle, -size), at(.8 * length, 0), to);
}

QPainterPath jigsawShape(int number, const QRectF& place)
{
    const int column = number % inRow, row = number / inRow;
    // Piece 7 (column 2, row 1) has across 1, so its right side stands out; piece 8 has -1, so its
    // left side points inwards. Each side is symmetric about its middle, so both outlines meet
    // although they run in opposite directions.
    const int across = (column + row) % 2 ? 1 : -1; // neighbours differ, so that they fit
    const double size = .1 * std::min(place.width(), place.height());
    QPainterPath path(place.topLeft());
    jigsawSide(path, place.topRight(), row > 0 ? -across : 0, size);
    jigsawSide(path, place.bottomRight(), column < inRow - 1 ? across : 0, size);
    jigsawSide(path, place.bottomLeft(), row < inRow - 1 ? -across : 0, size);
    jigsawSide(path, place.topLeft(), column > 0 ? across : 0, size);
    return path;
}
