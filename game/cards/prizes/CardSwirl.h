// All cards of the album, small, in rings that turn around its middle.
#pragma once
#include "engine/scene/Node.h"
#include <QStringList>

class CardSwirl : public Node {
    Q_OBJECT
public:
    using Node::Node;
    void Show(const QStringList& cards);
    void FlyOut(double seconds);
    void FlyHome(double seconds); // the cards fly back to the middle

    void onTick(double seconds) override;

private:
    void MoveTo(double out, double seconds);

    double m_time = 0, m_out = 0; // 0: all are in the middle, 1: all in their rings
};
