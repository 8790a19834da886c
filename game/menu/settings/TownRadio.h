// The body of the radio on the settings' desk: wood, cloth, and the scale over which its needle slides.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class TownRadio : public UiPainted {
    Q_OBJECT
public:
    explicit TownRadio(QQuickItem* parent = nullptr) : UiPainted({ 936, 320 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(18, 30); }
};
