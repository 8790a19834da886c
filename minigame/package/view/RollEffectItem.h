// Faces that roll by in a tile's window, until the right one stands still.
#pragma once
#include "engine/drawing/Picture.h"
#include <array>

namespace Match {

class RollEffectItem : public QQuickItem {
public:
    RollEffectItem(QQuickItem* tile, const QRectF& window);
    void Init(
        QStringList pictures, double seconds, std::function<void()> finished); // the last one stays; then it is gone

private:
    const std::array<Picture*, 2> m_items; // in turns
};

}
