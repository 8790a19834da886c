// The light that a lamp throws on the wall below it.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class LampLight : public UiPainted {
    Q_OBJECT
public:
    explicit LampLight(QQuickItem* parent = nullptr) : UiPainted({ 820, 850 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
