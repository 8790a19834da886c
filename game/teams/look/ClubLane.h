// The lane where the teams live: it lies behind their houses. A taller screen has more of its lawn, a wider one more land.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ClubLane : public UiPainted {
    Q_OBJECT
    LOOK(double, horizon, SetHorizon, 590) // where the lawn begins
    LOOK(double, path, SetPath, 840)       // how wide the lane is
public:
    explicit ClubLane(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
