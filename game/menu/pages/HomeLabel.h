// The plate below a picture on the home page: a name, or the time that is left, on a dark plate.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class HomeLabel : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
    LOOK(bool, isTime, SetIsTime)
public:
    explicit HomeLabel(QQuickItem* parent = nullptr) : UiPainted({ 172, 46 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
