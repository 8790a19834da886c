// Short effects on the board, which remove themselves. Places are in the layer's own units.
#pragma once
#include <QQuickItem>

namespace effect {

void Glow(QQuickItem* items, QPointF at, double delay = 0); // light that spreads and fades, behind all other `items`
void Hourglass(QQuickItem* layer, QPointF at, double delay = 0); // time runs ahead here
void Sparks(QQuickItem* layer, QPointF at, double delay = 0);
void Drops(QQuickItem* layer, QPointF at); // the drops of a bubble that has burst
void Splinters(QQuickItem* layer, QPointF at);
void BoxBurst(QQuickItem* layer, QPointF at);

}
