// The shelf with two rows of places for what the day's event asks for. It looks like great-grandma's oven, the bakery's
// counter, crates of fruit or the ice box.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/widgets/paint/UiPainted.h"

class DailyShelf : public UiPainted {
    Q_OBJECT
    LOOK(int, board, SetBoard, int(MergeLevelType::daily1))
public:
    explicit DailyShelf(QQuickItem* parent = nullptr) : UiPainted({ 530, 474 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override { return paint::shadowSpill(8, 20); }
};
