// The front of a team's house, of painted boards. Above it lies a ClubRoof.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ClubWall : public UiPainted {
    Q_OBJECT
    LOOK(QColor, wall, SetWall, palette().clubWall)
    LOOK(int, boards, SetBoards, 5)
public:
    explicit ClubWall(QQuickItem* parent = nullptr) : UiPainted({ 1000, 260 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
