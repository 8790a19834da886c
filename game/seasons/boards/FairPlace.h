// Where a board of the fair lies: the jetty, the quarry, the lane in front of the old house. It fills whatever size it has, and
// shows its middle as large as there is room. They are painted by tools/scenes/fair/.
//
//   FairPlace { board: 8 }                 MergeLevelType::halloween, behind its host
//   FairPlace { board: 8; radius: 34 }     in a panel
#pragma once
#include "game/seasons/boards/FairBoard.h"
#include "ui/widgets/paint/UiPainted.h"

class FairPlace : public UiPainted {
    Q_OBJECT
    LOOK(int, board, SetBoard, int(MergeLevelType::dungeon1))
    LOOK(double, radius, SetRadius)
    LOOK(bool, isAlone, SetAlone) // a festival's house stands in the middle, its door open
    // For what stands around in it.
    Q_PROPERTY(UiRamp ramp READ ramp NOTIFY lookChanged)
    Q_PROPERTY(bool isStall READ isStall NOTIFY lookChanged) // below an awning, as the seasons are
public:
    explicit FairPlace(QQuickItem* parent = nullptr) : UiPainted({ 1080, 640 }, parent) {}

    UiRamp ramp() const { return FairBoard::Of(MergeLevelType(board())).ramp; }
    bool isStall() const { return IsBranch(MergeLevelType(board())); }

    // The upper edge of the board's table is in the same picture, so high.
    static constexpr double edge = 44;
    static void PaintEdge(QPainter& painter, const QRectF& table, MergeLevelType board);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
