// The picture behind the teams' houses: sky, lawn and the lane. A taller screen shows more lawn, a wider one more land.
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
