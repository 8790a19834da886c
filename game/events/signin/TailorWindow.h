// The tailor's window: whoever stands on its stage is shown when the curtains go.
#pragma once
#include "engine/Node.h"

class TailorWindow : public Node {
    Q_OBJECT
    Q_PROPERTY(double drawn READ drawn WRITE SetDrawn NOTIFY drawnChanged) // its curtains: 0 shut, 1 to the sides
public:
    using Node::Node;
    double drawn() const { return m_drawn; }
    void SetDrawn(double drawn);
    void Open(); // from where they hang now

signals:
    void drawnChanged();

private:
    double m_drawn = 0;
};
