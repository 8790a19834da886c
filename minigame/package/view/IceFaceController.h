// The ice over a tile. It cracks with each tap on another tile; who takes the tile before that is over wins the ice.
#pragma once
#include "ui/widgets/paint/UiPart.h"

namespace Match {

class IceFaceController : public UiPart {
public:
    explicit IceFaceController(QQuickItem* tile);
    int Left() const { return m_left; }
    void SetLeft(int left);                // taps until the ice has melted
    void FlyTo(const QQuickItem* counter); // the ice is whole again, flies to `counter`, and is gone
    static constexpr double flies = .8;    // seconds until it is there

private:
    int m_left = 0;
};

}
