// What Benjamin's exhibition on the town's terraces is built of.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ExhibitionWall : public UiPainted {
    Q_OBJECT
public:
    enum Piece {
        Terrace, // a wall with its coping, and the path before it
        Hills,   // behind the first wall
        Nail,
        Cord, // a picture hangs on it
        Chalk // the place of a picture that is still to come
    };
    Q_ENUM(Piece)
    LOOK(int, piece, SetPiece)
    LOOK(int, stone, SetStone) // the colour of a terrace's stones: any number
public:
    explicit ExhibitionWall(QQuickItem* parent = nullptr) : UiPainted({ 1080, 757 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;

private:
    void PaintHills(QPainter& painter, const QRectF& rect) const;
    void PaintTerrace(QPainter& painter, const QRectF& rect) const;
    void PaintNail(QPainter& painter, const QRectF& rect) const;
    void PaintCord(QPainter& painter, const QRectF& rect) const;
    void PaintChalk(QPainter& painter, const QRectF& rect) const;
};
