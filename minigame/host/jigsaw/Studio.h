// Benjamin's studio: the room, and what his easel is made of.
#pragma once
#include "ui/widgets/surfaces/UiBackdrop.h"

class StudioRoom : public UiBackdrop { // Benjamin cleans his brushes on its wall
    Q_OBJECT
    LOOK(double, floor, SetFloor, 1560) // top of the floor
public:
    explicit StudioRoom(QQuickItem* parent = nullptr);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class EaselWood : public UiPainted { // a leg, or the ledge
    Q_OBJECT
    LOOK(double, radius, SetRadius, 16)
    LOOK(bool, paints, SetPaints) // paints stand at the ledge's right end
public:
    explicit EaselWood(QQuickItem* parent = nullptr) : UiPainted({ 1000, 66 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 0, paints() ? 44. : 0, 0, 0 }; }
};
