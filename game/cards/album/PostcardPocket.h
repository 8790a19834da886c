// The front of a pocket that postcards stick out of, like those on a stand in front of a shop.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PostcardPocket : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().teal)
public:
    explicit PostcardPocket(QQuickItem* parent = nullptr) : UiPainted({ 456, 186 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 18); }
};
