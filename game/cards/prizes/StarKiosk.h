// The kiosk of the star shop: the wall behind whoever keeps it, the counter, and the rail that postcards stand behind.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class KioskWall : public UiPainted {
    Q_OBJECT
public:
    explicit KioskWall(QQuickItem* parent = nullptr) : UiPainted({ 1080, 700 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class KioskCounter : public UiPainted {
    Q_OBJECT
public:
    explicit KioskCounter(QQuickItem* parent = nullptr) : UiPainted({ 1080, 1400 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 20, 0, 20, 0 }; }
};

class PostcardRail : public UiPainted {
    Q_OBJECT
public:
    explicit PostcardRail(QQuickItem* parent = nullptr) : UiPainted({ 1000, 110 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }
};
