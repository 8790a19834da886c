// The cloth over a picture that isn't won yet. It falls when a new picture is seen for the first time.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PaintingCloth : public UiPainted {
    Q_OBJECT
public:
    explicit PaintingCloth(QQuickItem* parent = nullptr) : UiPainted({ 280, 382 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 14, 16, 14, 34 }; }
};
