// A drawn sign of white bars with round ends: "plus", "cross", "tick", "back" or "next". Widgets with an `icon` take
// them by name too.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiSign : public UiPainted {
    Q_OBJECT
    LOOK(QString, sign, SetSign, "tick")
    LOOK(QColor, color, SetColor, Qt::white)
    LOOK(QColor, edge, SetEdge, palette().ink)
    LOOK(double, outline, SetOutline) // 0: none
public:
    explicit UiSign(QQuickItem* parent = nullptr) : UiPainted({ 56, 56 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return QMarginsF(1, 1, 1, 2) * (outline() + 1); }
};
