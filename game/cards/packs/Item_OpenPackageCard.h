// A card out of a pack: it flies out with its back up, and turns over.
#pragma once
#include "engine/scene/Node.h"
#include "game/cards/CardFace.h"

class Item_OpenPackageCard : public Node {
    Q_OBJECT
    REF(CardFace, back)
    REF(CardFace, face)
    REF(QQuickItem, rays)                                 // behind a golden one
    Q_PROPERTY(double angle MEMBER m_angle NOTIFY turned) // about its upright axis, as it is seen
    Q_PROPERTY(bool isOpen MEMBER m_isOpen NOTIFY turned)
public:
    using Node::Node;
    void RefreshCard(const QString& card);
    bool IsGolden() const { return face->golden(); }

    void Fly(QPointF from, QPointF to, double tilt, double delay); // middles, in its parent
    void Turn();
    void Rest(); // where it flies to, and turned over
    void Gather(QPointF to, double seconds);

signals:
    void turned();

private:
    void Show(double share); // of the turn

    double m_angle = 0;
    bool m_isOpen = false;
};
