// An image in the scene graph, for items that draw by updatePaintNode(). Items that show the same key share one
// texture, which goes with the last of them; make() is asked only when none of them has it yet.
#pragma once
#include "engine/run/Steps.h"
#include <QImage>
#include <QQuickItem>
#include <functional>

// Qt asks for the images of a whole screen at once. Those that nobody sees yet are made a few in each frame: first what
// is still transparent, like a panel that waits for them before it shows itself, and then, in calm moments, what is
// hidden.
bool imagesWait();
bool imagesWaitIn(const QQuickItem* item); // images of the item, or of what lies in it
Steps untilImagesCome();                   // waits until items made just now have their images, for 30 frames at most

// Whoever makes an image adds its pixels here, since a frame has time for only so many.
quint64& pixelsMade();
quint64 pixelsOfFrame(); // made in this frame, since the first call in it

// An image may take several frames: an item that isn't seen can be asked for its image again, in a later one.
bool isSeen(const QQuickItem* item);
void askAgain(QQuickItem* item);

// Call it at every update: as long as the key stays the same it costs nothing. An empty key is for what looks different
// each time. If make() gives no image (null), there is nothing to see. An image that `isMade` already needn't wait.
QSGNode* imageNode(QSGNode* old, QQuickItem* item, const QRectF& rect, const QString& key,
    const std::function<QImage()>& make, bool isMade = false);
