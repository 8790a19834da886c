// How Benjamin drew a picture before he painted it: brown outlines on nothing. A piece of it is seen at four times its size.
#pragma once
#include <QImage>

QImage inPencil(const QImage& picture);
