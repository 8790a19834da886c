// Short sights on the board that leave nothing behind. Places are the layer's own.
#pragma once
#include <QQuickItem>

namespace effect {

void Glow(QQuickItem* layer, QPointF at, double delay = 0); // light that spreads and fades
void Sparks(QQuickItem* layer, QPointF at, double delay = 0);
void Drops(QQuickItem* layer, QPointF at); // of a bubble
void Splinters(QQuickItem* layer, QPointF at);
void BoxBurst(QQuickItem* layer, QPointF at);

}
