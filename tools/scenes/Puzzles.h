// Benjamin's pictures for the jigsaw, five by five pieces of 216 x 272, each of which shows something of its own.
#pragma once
#include "Scene.h"

constexpr QRectF puzzleArea(0, 0, 1080, 1360);
QImage inPencil(const QImage& picture); // how he drew it first: its outlines, and nothing around them
