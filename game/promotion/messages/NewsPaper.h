// A sheet of the town's newspaper. At its foot hangs a coupon, along a row of holes.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class NewsPaper : public UiPainted {
    Q_OBJECT
    LOOK(bool, hasCoupon, SetHasCoupon) // a sheet with a coupon below
    LOOK(bool, isCoupon, SetIsCoupon)   // this is the coupon
public:
    explicit NewsPaper(QQuickItem* parent = nullptr) : UiPainted({ 920, 900 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(18, 30) + QMarginsF(20, 0, 20, 0); }
};
