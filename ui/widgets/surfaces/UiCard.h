// A card: orders, offers, the bar of the selected item. A green one is ready to deliver.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiCard : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().cream)
    LOOK(double, radius, SetRadius, 34)
    LOOK(bool, row, SetRow)       // quieter, for the rows of a list
    LOOK(bool, bright, SetBright) // a prize to be had: in full colour, with light behind it
public:
    explicit UiCard(QQuickItem* parent = nullptr) : UiPainted({ 336, 256 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }
};
