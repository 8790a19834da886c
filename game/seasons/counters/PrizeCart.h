// What brings an expedition's prizes, and rolls away with them: the quarry's cart, a raft, a picking basket, a tool
// box, a trunk of the music hall.
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/widgets/paint/UiPainted.h"

class PrizeCart : public UiPainted {
    Q_OBJECT
    LOOK(int, board, SetBoard, int(MergeLevelType::dungeon1))
public:
    explicit PrizeCart(QQuickItem* parent = nullptr) : UiPainted({ 720, 214 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
