// What the pass brings, in its globe: pictures that a template has placed there. What lies on the ground rests, the
// others sink like snow, without end. Shaken, all of them whirl up.
//
//   GlobeGifts { id: gifts; ground: 600; Repeater { … Picture { … } } }        gifts->Shake();
#pragma once
#include "engine/scene/Node.h"

class Picture;

class GlobeGifts : public Node {
    Q_OBJECT
    Q_PROPERTY(double ground MEMBER m_ground) // gifts above this height fall
public:
    using Node::Node;
    void Shake();
    double FlyTo(QPointF place); // out of the globe, one after the other; tells how many seconds that takes

    void onStart() override;
    void onTick(double seconds) override;

private:
    struct Gift {
        QPointer<Picture> picture;
        QPointF home; // the picture's middle, seen from the globe's
        double turn;
        bool falls;
    };
    void Place(const Gift& gift, int number) const;

    QList<Gift> m_gifts;
    double m_ground = 0, m_time = 0, m_shaken = -10;
    bool m_isLeaving = false;
};
