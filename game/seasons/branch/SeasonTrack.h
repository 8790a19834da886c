// What a season's track is made of, for each season something of its own: planks along a mooring rope at the sea,
// shelves and wool in the cat café. What is there for the taking is golden, what was taken is dull.
//
//   SeasonTrack { board: 18; piece: SeasonTrack.Row; step: SeasonTrack.Ready }
#pragma once
#include "game/items/MergeLevelType.h"
#include "ui/widgets/paint/UiPainted.h"

class SeasonTrack : public UiPainted {
    Q_OBJECT
public:
    enum Piece { Ground, Row, Line, Mark }; // a mark stands on the line at each step
    enum Step { Coming, Ready, Taken };
    Q_ENUM(Piece)
    Q_ENUM(Step)
    LOOK(int, board, SetBoard, int(MergeLevelType::branch_SpurLine4))
    LOOK(Piece, piece, SetPiece, Row)
    LOOK(Step, step, SetStep, Coming)
public:
    explicit SeasonTrack(QQuickItem* parent = nullptr) : UiPainted({ 850, 158 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
