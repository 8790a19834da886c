// The glass globe in which the month's pass stands. From the back to the front: its back, the month's little place,
// what falls in it, its glass, and the foot. The back, the glass and the foot are painted here.
#pragma once
#include "game/seasons/pass/look/MonthLook.h"
#include "ui/widgets/paint/UiPainted.h"

class GlobeBack : public UiPainted { // the rim, and the month's sky inside it
    Q_OBJECT
    LOOK(MonthLook, look, SetLook)
public:
    explicit GlobeBack(QQuickItem* parent = nullptr) : UiPainted({ 848, 848 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 16, 16, 16, 16 }; }
};

class GlobeGlass : public UiPainted {
    Q_OBJECT
public:
    explicit GlobeGlass(QQuickItem* parent = nullptr) : UiPainted({ 848, 848 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class GlobeFoot : public UiPainted { // a wooden foot with a golden plate; the month's ground lies on its shoulders
    Q_OBJECT
    LOOK(MonthLook, look, SetLook)
public:
    explicit GlobeFoot(QQuickItem* parent = nullptr) : UiPainted({ 980, 486 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(16, 40); }
};
