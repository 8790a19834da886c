// Something on the town square that can be tapped: a piece gives way, a neighbour says something. Where its shape is
// transparent, the finger reaches what lies behind.
#pragma once
#include "engine/scene/Touch.h"

class DressUpItem : public TouchItem {
    Q_OBJECT
    Q_PROPERTY(ItemType m_type MEMBER m_type)
    Q_PROPERTY(QString shape MEMBER m_shape) // a picture as large as this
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

// One of the pieces that come back: chalk with its number, or there.
class DressUpPiece : public DressUpItem {
    Q_OBJECT
    Q_PROPERTY(int number MEMBER m_number NOTIFY lookChanged)
    Q_PROPERTY(Look look READ look NOTIFY lookChanged)
    REF(QQuickItem, chalk) // cuts it off where it was wiped away
    REF(TouchItem, step)   // its number, which leads to the pass
    REF(QQuickItem, cloth) // comes down over its place
public:
    enum Look { Chalk, Coming, There }; // while it comes its pictures are made, but only the cloth is seen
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
