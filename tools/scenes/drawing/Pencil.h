// How Benjamin drew a picture before he painted it: brown outlines on nothing. The game shows pieces at four times the
// size.
#pragma once
#include <QImage>

QImage inPencil(const QImage& picture);
