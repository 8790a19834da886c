// The tea room of Mr William's hotel, and what he serves on.
#pragma once
#include "ui/widgets/surfaces/UiBackdrop.h"

class TeaRoom : public UiBackdrop { // the striped wall, and the table before it
    Q_OBJECT
    LOOK(double, table, SetTable) // where the table's edge is
    LOOK(bool, bare, SetBare)     // no table, but the floor
public:
    explicit TeaRoom(QQuickItem* parent = nullptr);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class TeaLedge : public UiPainted { // a wooden ledge, for what hangs on the wall
    Q_OBJECT
public:
    explicit TeaLedge(QQuickItem* parent = nullptr) : UiPainted({ 262, 104 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }
};

class TeaStand : public UiPainted { // the stem for plates, with a ring to carry it by
    Q_OBJECT
public:
    explicit TeaStand(QQuickItem* parent = nullptr) : UiPainted({ 340, 1350 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 60, 4, 60, 40 }; }
};

class TeaPlate : public UiPainted { // china with a golden rim, and a doily
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().coral) // the doily's colour
public:
    explicit TeaPlate(QQuickItem* parent = nullptr) : UiPainted({ 560, 112 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 0, 4, 0, 32 }; }
};

class TeaTray : public UiPainted { // a silver tray with two handles
    Q_OBJECT
public:
    explicit TeaTray(QQuickItem* parent = nullptr) : UiPainted({ 1040, 240 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 0, 4, 0, 40 }; }
};

class TeaCover : public UiPainted { // a silver cover over what isn't served yet
    Q_OBJECT
public:
    explicit TeaCover(QQuickItem* parent = nullptr) : UiPainted({ 420, 340 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class TeaTrolley : public UiPainted { // two shelves on wheels
    Q_OBJECT
    LOOK(double, shelf, SetShelf, 620) // where the lower one lies; the upper one is at the top
public:
    explicit TeaTrolley(QQuickItem* parent = nullptr) : UiPainted({ 960, 880 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 40, 4, 40, 40 }; }
};
