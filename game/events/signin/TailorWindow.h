// The tailor's window: whoever stands on its stage is shown when the curtains go.
#pragma once
#include "engine/scene/Node.h"

class TailorWindow : public Node {
    Q_OBJECT
    Q_PROPERTY(double drawn MEMBER m_drawn NOTIFY drawing) // its curtains: 0 shut, 1 to the sides
public:
    using Node::Node;
    void Open(); // begins with shut curtains

signals:
    void drawing();

private:
    double m_drawn = 0;
};
