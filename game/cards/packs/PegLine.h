// A string of lamps from one side to the other, with a clothes-peg in its middle.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PegLine : public UiPainted {
    Q_OBJECT
public:
    static constexpr double sag = 60; // to its middle
    explicit PegLine(QQuickItem* parent = nullptr) : UiPainted({ 1080, 160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 0, 20, 0, 40 }; }
};
