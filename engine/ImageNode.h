// An image in the scene graph, for items that draw by updatePaintNode(). Items that show the same key share one
// texture, which goes with the last of them; make() is asked only when none of them has it yet.
#pragma once
#include <QImage>
#include <QQuickItem>
#include <functional>

// Call it at every update: as long as the key stays the same it costs nothing. An empty key is for what looks different
// each time. No image (null), nothing to see.
QSGNode* imageNode(
    QSGNode* old, QQuickItem* item, const QRectF& rect, const QString& key, const std::function<QImage()>& make);
