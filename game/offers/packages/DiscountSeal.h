// A red seal over the corner of an offer, with its discount in two lines, the first one large: "50%\noff".
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class DiscountSeal : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
public:
    explicit DiscountSeal(QQuickItem* parent = nullptr) : UiPainted({ 230, 230 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }
};
