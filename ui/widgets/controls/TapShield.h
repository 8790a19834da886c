// The base of panels and pages, which come or move under the finger. For a moment a tap on them was meant for what
// stood there before, and might cost something: SwallowTaps() ignores it. Drags stay free.
#pragma once
#include "engine/scene/Node.h"

class TapShield : public Node {
    Q_OBJECT
public:
    using Node::Node;
    void SwallowTaps(double seconds); // lasts longer while the player taps on and on

protected:
    bool childMouseEventFilter(QQuickItem* item, QEvent* event) override;

private:
    double m_seenFrom = 0, m_tapsFrom = 0; // by the loop's unscaledTime
};
