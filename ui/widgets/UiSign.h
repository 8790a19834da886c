// The drawn signs: white bars with round ends. Widgets with an `icon` also take them by name: "plus", "tick", "cross",
// "back", "next".
#pragma once
#include "ui/widgets/UiPainted.h"

class UiSign : public UiPainted {
    Q_OBJECT
    LOOK(QString, sign, SetSign)
    LOOK(QColor, color, SetColor, Qt::white)
    LOOK(QColor, edge, SetEdge, palette().ink)
    LOOK(double, outline, SetOutline) // 0: none
public:
    explicit UiSign(const QString& sign, QQuickItem* parent) : UiPainted({ 56, 56 }, parent), m_sign(sign) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return QMarginsF(1, 1, 1, 2) * (outline() + 1); }
};

class UiTick : public UiSign {
    Q_OBJECT
public:
    explicit UiTick(QQuickItem* parent = nullptr) : UiSign("tick", parent) {}
};

class UiPlus : public UiSign {
    Q_OBJECT
public:
    explicit UiPlus(QQuickItem* parent = nullptr) : UiSign("plus", parent) {}
};

class UiCross : public UiSign {
    Q_OBJECT
public:
    explicit UiCross(QQuickItem* parent = nullptr) : UiSign("cross", parent) {}
};

class UiArrow : public UiSign { // points forwards; "back" turns it
    Q_OBJECT
public:
    explicit UiArrow(QQuickItem* parent = nullptr) : UiSign("next", parent) {}
};
