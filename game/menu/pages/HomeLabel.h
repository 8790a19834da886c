// The plate below a picture on the home page: a name, or the time that is left, on a dark plate. What is too long for its
// lines ends in "…".
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class HomeLabel : public UiPainted {
    Q_OBJECT
    LOOK(QString, text, SetText)
    LOOK(bool, isTime, SetIsTime)
    LOOK(int, lines, SetLines, 1)
public:
    explicit HomeLabel(QQuickItem* parent = nullptr) : UiPainted({ 172, 46 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
