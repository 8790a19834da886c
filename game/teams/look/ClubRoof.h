// The roof of a team's house, of round tiles. Its wall is a ClubWall.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ClubRoof : public UiPainted {
    Q_OBJECT
    LOOK(QColor, tile, SetTile, palette().clubRoof)
    LOOK(double, slope, SetSlope, 40) // how much narrower the roof is at the top, on either side
    LOOK(double, size, SetSize, 46)   // a tile's width
public:
    explicit ClubRoof(QQuickItem* parent = nullptr) : UiPainted({ 1032, 60 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};
