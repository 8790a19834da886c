// A pack of cards that hangs on its line. It swings in and breathes; then it shakes, tears along its upper edge, and what is
// left of it falls to the foot of the screen.
#pragma once
#include "engine/Burst.h"
#include "game/cards/packs/PackFoil.h"

class PackFigure : public Node {
    Q_OBJECT
    REF(QQuickItem, line)  // with all that hangs on it
    REF(QQuickItem, swing) // what hangs there
    REF(PackFoil, whole)
    REF(PackFoil, strip)
    REF(PackFoil, pouch)
    REF(QQuickItem, light) // out of the tear
    REF(QQuickItem, shine) // behind the open pack
    REF(Burst, sparks)
public:
    using Node::Node;
    void Show(int rarity);
    void Tear(double seconds); // so long until it is to fall
    void Fall();               // open as it is
    void Leave();
    QPointF Mouth() const; // of the fallen one, where its cards come from

    void onTick(double seconds) override;

private:
    double m_angle = -9, m_speed = 0; // degrees, and in a second
    double m_time = 0, m_shakesFrom = -1;
};
