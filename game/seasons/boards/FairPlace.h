// The place behind a board of the fair: the jetty, the quarry, the lane in front of the old house. The picture fills
// any size, and shows its middle as large as there is room. tools/scenes/fair/ paints the pictures.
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
    // For templates that put more in front of the place.
    Q_PROPERTY(UiRamp ramp READ ramp NOTIFY lookChanged)
    Q_PROPERTY(bool isStall READ isStall NOTIFY lookChanged) // seasons have a stall with an awning
public:
    explicit FairPlace(QQuickItem* parent = nullptr) : UiPainted({ 1080, 640 }, parent) {}

    UiRamp ramp() const { return FairBoard::Of(MergeLevelType(board())).ramp; }
    bool isStall() const { return IsBranch(MergeLevelType(board())); }

    // The place's picture also holds the upper edge of the board's table, this high.
    static constexpr double edge = 44;
    static void PaintEdge(QPainter& painter, const QRectF& table, MergeLevelType board);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
