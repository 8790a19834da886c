// The long table in Mill Lane, on an evening with lanterns. One chair is free.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class LongTable : public UiPainted {
    Q_OBJECT
public:
    explicit LongTable(QQuickItem* parent = nullptr) : UiPainted({ 836, 470 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(10, 20); }
};
