// A slip of paper, torn off below.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PaperSlip : public UiPainted {
    Q_OBJECT
public:
    explicit PaperSlip(QQuickItem* parent = nullptr) : UiPainted({ 900, 700 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(18, 30); }
};
