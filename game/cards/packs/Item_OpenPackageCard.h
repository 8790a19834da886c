// A card out of a pack: it flies out with its back up, and turns over.
#pragma once
#include "engine/scene/Node.h"
#include "game/cards/CardFace.h"

class Item_OpenPackageCard : public Node {
    Q_OBJECT
    REF(CardFace, back)
    REF(CardFace, face)
    REF(QQuickItem, rays)                                 // behind a golden card
    Q_PROPERTY(double angle MEMBER m_angle NOTIFY turned) // degrees about the upright axis, of the side that is seen
    Q_PROPERTY(bool isOpen MEMBER m_isOpen NOTIFY turned)
public:
    using Node::Node;
    void RefreshCard(const QString& card);
    bool IsGolden() const { return face->golden(); }

    // `from` and `to` are the card's middle, in its parent.
    void Fly(QPointF from, QPointF to, double tilt, double delay);
    void Turn();
    void Rest(); // ends the flight at once, with the card turned over
    void Gather(QPointF to, double seconds);

signals:
    void turned();

private:
    void Show(double share); // how much of the turn is done, 0 to 1

    double m_angle = 0;
    bool m_isOpen = false;
};
