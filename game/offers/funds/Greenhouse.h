// Rosalie's greenhouse, where the growth funds stand: its glass wall with the sky behind it, by day or by night, and
// the window box at its foot that holds what they cost.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class GreenhouseWall : public UiPainted {
    Q_OBJECT
    LOOK(bool, night, SetNight)
public:
    explicit GreenhouseWall(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2160 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class TrellisEnd : public UiPainted { // an end of the golden frame around the leaves that are sold together
    Q_OBJECT
    LOOK(bool, foot, SetFoot) // the frame's foot, not its top
public:
    explicit TrellisEnd(QQuickItem* parent = nullptr) : UiPainted({ 1052, 60 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class WindowBox : public UiPainted { // the window box, without the flowers
    Q_OBJECT
public:
    explicit WindowBox(QQuickItem* parent = nullptr) : UiPainted({ 1080, 276 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 0, 124, 0, 0 }; }
};
