// The wood that the shelves of the collection book are built of.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class BookWood : public UiPainted {
    Q_OBJECT
public:
    enum Piece {
        Wall,  // planks in the light of a lamp
        Board, // volumes stand on it
        Ledge, // over the shelves' upper end: they scroll under it
        Plate  // with a shelf's name
    };
    Q_ENUM(Piece)
    LOOK(int, piece, SetPiece)
public:
    explicit BookWood(QQuickItem* parent = nullptr) : UiPainted({ 1080, 80 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;

private:
    static void PaintWall(QPainter& painter, const QRectF& rect);
    static void PaintBoard(QPainter& painter, const QRectF& rect);
    static void PaintLedge(QPainter& painter, const QRectF& rect);
    static void PaintPlate(QPainter& painter, const QRectF& rect);
};
