// A prize: its picture on a shining plate, the count over the foot.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiPlate : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().honey)
    LOOK(QString, icon, SetIcon)
    LOOK(QString, text, SetText)
public:
    explicit UiPlate(QQuickItem* parent = nullptr) : UiPainted({ 210, 210 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(8, 18); }
};
