// What Alex has built to hand out presents: his workshop's wall, the belt or the lift, and the machine at its end.
#pragma once
#include "ui/widgets/surfaces/UiBackdrop.h"

class GiftWorkshop : public UiBackdrop { // the wall and the floor
    Q_OBJECT
    LOOK(double, floorY, SetFloorY, 2000)
public:
    explicit GiftWorkshop(QQuickItem* parent = nullptr);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class GiftBelt : public UiPainted {
    Q_OBJECT
    LOOK(QString, way, SetWay) // from corner to corner: "262 326, 262 722"
public:
    explicit GiftBelt(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2000 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class GiftBeltArrow : public UiPainted { // it points to the left
    Q_OBJECT
public:
    explicit GiftBeltArrow(QQuickItem* parent = nullptr) : UiPainted({ 42, 106 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class GiftGear : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().honey)
    LOOK(int, teeth, SetTeeth, 10)
public:
    explicit GiftGear(QQuickItem* parent = nullptr) : UiPainted({ 190, 190 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

// The machine with its chimney, the hatch where presents are unpacked, a gauge for the time, a window for Alex, who has
// built it, and three lamps.
class GiftMachine : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().teal)
public:
    explicit GiftMachine(QQuickItem* parent = nullptr) : UiPainted({ 1008, 300 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 24, 110, 24, 60 }; }

private:
    void PaintHatch(QPainter& painter, const QRectF& rect) const;
    void PaintDials(QPainter& painter, const QRectF& rect) const;
};

class GiftCrate : public UiPainted { // a crate with a window that shows the gift, and room for a button below
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().teal)
    LOOK(bool, lit, SetLit) // this crate's gift can be taken
public:
    explicit GiftCrate(QQuickItem* parent = nullptr) : UiPainted({ 404, 382 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return QMarginsF(70, 70, 70, 70); }
};
