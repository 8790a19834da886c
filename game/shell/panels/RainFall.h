// Streaks of rain. One item fits below the other, so that it can fall without end.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class RainFall : public UiPainted {
    Q_OBJECT
public:
    explicit RainFall(QQuickItem* parent = nullptr) : UiPainted({ 1080, 720 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
