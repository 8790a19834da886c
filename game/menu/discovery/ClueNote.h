// A clue on the detective's string: a slip of paper, held by a pin.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ClueNote : public UiPainted {
    Q_OBJECT
    LOOK(QString, icon, SetIcon)
    LOOK(QString, text, SetText)
    LOOK(UiRamp, ramp, SetRamp, palette().honey) // the paper has a pale shade of it
    LOOK(UiRamp, pin, SetPin, palette().coral)
    LOOK(double, string, SetString) // how far to the right the string runs on its way up
public:
    explicit ClueNote(QQuickItem* parent = nullptr) : UiPainted({ 700, 132 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(12, 20) + QMarginsF(0, 60, 0, 0); }
};
