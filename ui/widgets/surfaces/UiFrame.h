// The wooden frame of a panel, with paper inside.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiFrame : public UiPainted {
    Q_OBJECT
    LOOK(double, radius, SetRadius, 64)
    LOOK(double, band, SetBand, 16) // how thick the wood is
    LOOK(QColor, paper, SetPaper)   // not set: from milk to the palette's paper
public:
    explicit UiFrame(QQuickItem* parent = nullptr) : UiPainted({ 940, 800 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(18, 30); }
};
