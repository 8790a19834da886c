// The pass of a citizen of the town, as the settings' desk has it: a card below a band in the town's blue.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class CitizenPass : public UiPainted {
    Q_OBJECT
public:
    explicit CitizenPass(QQuickItem* parent = nullptr) : UiPainted({ 936, 560 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }
};
