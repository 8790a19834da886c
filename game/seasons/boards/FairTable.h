// What a board of the fair lies on: its table, whose upper edge belongs to the place, or the mat under its cells.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/widgets/paint/UiPainted.h"

class FairTable : public UiPainted {
    Q_OBJECT
    LOOK(int, board, SetBoard, int(MergeLevelType::dungeon1))
    LOOK(bool, isMat, SetIsMat)
public:
    explicit FairTable(QQuickItem* parent = nullptr) : UiPainted({ 1080, 1520 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
