// A small turned label over the corner of a card: "Popular", "+20%".
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiTag : public UiPainted {
    Q_OBJECT
    LOOK(UiRamp, ramp, SetRamp, palette().coral)
    LOOK(QString, text, SetText)
    LOOK(double, turn, SetTurn, -4) // degrees; painted turned, so that the letters stay crisp
public:
    explicit UiTag(QQuickItem* parent = nullptr);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
