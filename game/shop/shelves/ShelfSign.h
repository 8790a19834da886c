// Stands above a shelf of the shop: a wooden plaque with the shelf's picture and name, and a line to the other end.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ShelfSign : public UiPainted {
    Q_OBJECT
    LOOK(QString, icon, SetIcon)
    LOOK(QString, text, SetText)
public:
    explicit ShelfSign(QQuickItem* parent = nullptr) : UiPainted({ 1040, 72 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(6, 14); }
};
