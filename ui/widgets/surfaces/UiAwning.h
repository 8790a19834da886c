// A striped awning with a scalloped foot.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiAwning : public UiPainted {
    Q_OBJECT
    LOOK(QColor, color, SetColor, palette().awning)
    LOOK(int, stripes, SetStripes, 12)
    LOOK(double, plain, SetPlain) // how far from the top the stripes are faint, since counters stand there
public:
    explicit UiAwning(QQuickItem* parent = nullptr) : UiPainted({ 1080, 190 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(8, 30); }
};
