// A treasure chest, shut or open. The sign on its lock tells what it opens for.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiChest : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().coral)
    LOOK(QString, icon, SetIcon) // on the lock
    LOOK(bool, open, SetOpen)
    LOOK(bool, empty, SetEmpty) // open, with nothing in it
public:
    explicit UiChest(QQuickItem* parent = nullptr) : UiPainted({ 420, 420 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 0, 0, 0, height() * .06 }; }

private:
    void PaintBody(QPainter& painter) const;
    void PaintLid(QPainter& painter) const;
    void PaintTreasure(QPainter& painter) const;
};
