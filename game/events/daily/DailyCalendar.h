// The parts of the calendar that tells what an event wants: the days to come, today's leaf with its loose corner, the
// binding that holds them, and the line on which its gifts hang.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class DailyCalendar : public UiPainted {
    Q_OBJECT
public:
    enum Piece { Below, Leaf, Binding, Line };
    Q_ENUM(Piece)
    LOOK(Piece, piece, SetPiece, Below)
    LOOK(UiRamp, ramp, SetRamp, palette().coral) // the binding's colour
public:
    explicit DailyCalendar(QQuickItem* parent = nullptr) : UiPainted({ 1020, 1410 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
