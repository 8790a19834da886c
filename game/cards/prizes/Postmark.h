// The round stamp that the post office puts on what is complete.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class Postmark : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
    LOOK(UiRamp, ramp, SetRamp, palette().coral)
public:
    explicit Postmark(QQuickItem* parent = nullptr) : UiPainted({ 420, 420 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(12, 24); }
};
