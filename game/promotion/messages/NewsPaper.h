// A sheet of the town's newspaper. What it gives away is on the coupon at its foot, along a row of holes.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class NewsPaper : public UiPainted {
    Q_OBJECT
    LOOK(bool, hasCoupon, SetHasCoupon) // below it
    LOOK(bool, isCoupon, SetIsCoupon)   // it is the one below
public:
    explicit NewsPaper(QQuickItem* parent = nullptr) : UiPainted({ 920, 900 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(18, 30) + QMarginsF(20, 0, 20, 0); }
};
