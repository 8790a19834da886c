// A pack of cards that hangs on its peg. It swings in and breathes; then it shakes, tears along its upper edge, and
// what is left of it falls to the foot of the screen, its cards flying out of it.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/scene/Touch.h"
#include "game/cards/packs/PackFoil.h"

class PackFigure : public Node {
    Q_OBJECT
    REF(QQuickItem, line)
    REF(TouchItem, swing) // hangs on the line, with the pack
    REF(PackFoil, whole)
    REF(PackFoil, strip)   // the torn edge, which stays on the peg
    REF(PackFoil, pouch)   // the rest of the torn pack, at the foot of the screen
    REF(QQuickItem, light) // runs along the tear
    REF(Burst, sparks)
    REF_OPT(QQuickItem, rays) // shine out of the open pack, behind everything
    REF(QQuickItem, glow)
    REF(Burst, stars)
public:
    using Node::Node;
    void Show(int rarity);
    void Tear(double seconds); // shakes the pack; after `seconds` the caller opens it
    void Open();
    void Leave();
    QPointF Mouth() const { return glow->position(); } // where the cards come from

    void onTick(double seconds) override;

private:
    void RunLight(double share);

    double m_angle = -9, m_speed = 0; // degrees, and degrees in a second
    double m_time = 0, m_shakesFrom = -1;
    int m_sparked = 0; // how often sparks have come from the tear
};
