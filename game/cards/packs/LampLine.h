// A string of lamps that hangs from one side to the other.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class LampLine : public UiPainted {
    Q_OBJECT
public:
    explicit LampLine(QQuickItem* parent = nullptr) : UiPainted({ 1080, 60 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 0, 60, 0, 80 }; }
};
