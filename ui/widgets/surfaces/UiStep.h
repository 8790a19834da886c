// One step of a level line: golden once it is reached.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class UiStep : public UiPainted {
    Q_OBJECT
    LOOK(bool, reached, SetReached)
    LOOK(QString, text, SetText)
public:
    explicit UiStep(QQuickItem* parent = nullptr) : UiPainted({ 112, 112 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(5, 16); }
};
