// Streaks of rain over the whole item. The pattern repeats every quarter of its height, so that it can fall without end.
#pragma once
#include "ui/widgets/UiPainted.h"

class RainFall : public UiPainted {
    Q_OBJECT
public:
    explicit RainFall(QQuickItem* parent = nullptr) : UiPainted({ 1080, 2880 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
