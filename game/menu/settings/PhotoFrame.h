// A frame around a portrait, with sky behind. Half its width as radius makes it round.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PhotoFrame : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().cream)
    LOOK(double, radius, SetRadius, 30)
    LOOK(double, band, SetBand, 16) // how thick the frame is
public:
    explicit PhotoFrame(QQuickItem* parent = nullptr) : UiPainted({ 236, 236 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(8, 16); }
};
