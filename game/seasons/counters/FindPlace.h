// Where a find stands that an expedition looks for: a hollow in the quarry's rock, a nest in the orchard, a peg in the
// cellar, a spotlight on the stage.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/widgets/paint/UiPainted.h"

class FindPlace : public UiPainted {
    Q_OBJECT
    LOOK(int, board, SetBoard, int(MergeLevelType::dungeon1))
    LOOK(bool, isLit, SetLit) // the find was found
public:
    explicit FindPlace(QQuickItem* parent = nullptr) : UiPainted({ 204, 256 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
