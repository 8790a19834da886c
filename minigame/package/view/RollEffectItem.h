// Faces that roll by in a tile's window, until the right one stands still.
#pragma once
#include "engine/drawing/Picture.h"
#include <array>

namespace Match {

class RollEffectItem : public QQuickItem {
public:
    RollEffectItem(QQuickItem* tile, const QRectF& window);
    // Stops at the last picture, which then grows to its full size, and calls `finished`.
    void Init(QStringList pictures, double seconds, std::function<void()> finished);

private:
    const std::array<Picture*, 2> m_items; // pictures that roll by, shown by these two in turns
};

}
