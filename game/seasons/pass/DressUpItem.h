// Something on the town square that can be tapped: a piece gives way, a neighbour says something. Where its shape is
// transparent, the finger reaches what lies behind.
#pragma once
#include "engine/scene/Touch.h"

class DressUpItem : public TouchItem {
    Q_OBJECT
    Q_PROPERTY(ItemType m_type MEMBER m_type)
    Q_PROPERTY(QString shape MEMBER m_shape) // a picture as large as this item
public:
    enum ItemType { none, tips, item };
    Q_ENUM(ItemType)
    void onCreated() override;
    bool contains(const QPointF& point) const override;

private:
    void Say() const;

    ItemType m_type = none;
    QString m_shape;
};

// One of the square's pieces that come back: a chalk drawing with its number, or the piece itself.
class DressUpPiece : public DressUpItem {
    Q_OBJECT
    Q_PROPERTY(int number MEMBER m_number NOTIFY lookChanged)
    Q_PROPERTY(Look look READ look NOTIFY lookChanged)
    REF(QQuickItem, chalk) // the drawing, cut off where it is wiped away
    REF(TouchItem, step)   // the piece's number; a tap on it opens the pass
    REF(QQuickItem, cloth) // comes down over the piece's place
public:
    enum Look { Chalk, Coming, There }; // Coming: the piece's pictures are made, but only the cloth is seen
    Q_ENUM(Look)
    int number() const { return m_number; }
    Look look() const { return m_look; }
    void Show(Look look);
    void onCreated() override;

signals:
    void lookChanged();

private:
    int m_number = 0;
    Look m_look = Chalk;
};
