// What the pass's column runs on: cream for everybody, violet with stars for buyers, and room for a heading each.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PassLanes : public UiPainted {
    Q_OBJECT
public:
    explicit PassLanes(QQuickItem* parent = nullptr) : UiPainted({ 1040, 1200 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }
};
