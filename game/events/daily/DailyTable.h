// What the board of a day lies on: the table in the day's colour, or the mat under its cells.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/widgets/paint/UiPainted.h"

class DailyTable : public UiPainted {
    Q_OBJECT
    LOOK(int, board, SetBoard, int(MergeLevelType::daily1))
    LOOK(bool, isMat, SetIsMat)
public:
    explicit DailyTable(QQuickItem* parent = nullptr) : UiPainted({ 1080, 1500 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
