// A piece of the jigsaw, so large that a panel stands on it: paper in a wooden rim. With `below` it is the next piece,
// coloured, with a golden rim, whose knob fits into the foot of the first one.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PieceSheet : public UiPainted {
    Q_OBJECT
    LOOK(bool, below, SetBelow)
public:
    explicit PieceSheet(QQuickItem* parent = nullptr) : UiPainted({ 860, 1450 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return { 120, 120, 120, 120 }; }
};

// Benjamin's sketch of a piece and of what is around it. It fades towards the edge.
class PieceSketch : public UiPainted {
    Q_OBJECT
    LOOK(QString, picture, SetPicture)
    LOOK(int, number, SetNumber)
public:
    explicit PieceSketch(QQuickItem* parent = nullptr) : UiPainted({ 812, 716 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
