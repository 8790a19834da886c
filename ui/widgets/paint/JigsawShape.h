// The shape of a piece in a picture of five by five. Neighbours fit into each other.
#pragma once
#include <QPainterPath>

// `number`: from 0, row by row. `place`: the piece's part of the picture; the knobs stand out of that.
QPainterPath jigsawShape(int number, const QRectF& place);

// Adds one side to the path. `knob`: 1: stands out to the left of the way; -1: points inwards; 0: none.
void jigsawSide(QPainterPath& path, QPointF to, int knob, double size);
