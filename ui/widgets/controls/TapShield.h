// Something that comes or moves under the finger, a panel or a page. For a moment a tap on it was meant for what stood there
// before, and might cost something. Drags stay free.
#pragma once
#include "engine/scene/Node.h"

class TapShield : public Node {
    Q_OBJECT
public:
    using Node::Node;
    void SwallowTaps(double seconds); // and who taps on and on taps for nothing

protected:
    bool childMouseEventFilter(QQuickItem* item, QEvent* event) override;

private:
    double m_seenFrom = 0, m_tapsFrom = 0; // of the loop's unscaled time
};
