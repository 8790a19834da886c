// The shape of a piece in a picture of five by five. Neighbours fit into each other.
#pragma once
#include <QPainterPath>

// `number`: from 0, row by row. `place`: its part of the picture, out of which its knobs stand.
QPainterPath jigsawShape(int number, const QRectF& place);

// One side, from where the path has come; its knob stands out to the left of the way (1), points inwards (-1), or there is
// none.
void jigsawSide(QPainterPath& path, QPointF to, int knob, double size);
