// The ice over a tile: it cracks with each tap on another one. Whoever takes the tile before it has melted has won it.
#pragma once
#include "ui/widgets/paint/UiPart.h"

namespace Match {

class IceFaceController : public UiPart {
public:
    explicit IceFaceController(QQuickItem* tile);
    int Left() const { return m_left; }
    void SetLeft(int left);                // taps until it has melted
    void FlyTo(const QQuickItem* counter); // and it is gone

private:
    int m_left = 0;
};

}
