// The print of the town's rubber stamp, with a cat. The ink lets the paper through.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class TownStamp : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
public:
    explicit TownStamp(QQuickItem* parent = nullptr) : UiPainted({ 200, 200 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
