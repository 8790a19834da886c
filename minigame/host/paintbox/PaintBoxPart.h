// What Benjamin's paint box is made of. A pan of colour for each day lies in it, and its lid shows what he tried out there.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PaintBoxPart : public UiPainted {
    Q_OBJECT
public:
    enum Piece {
        Table, // on which it lies
        Lid,
        Box,
        Hinge,
        Trough, // for the week, not painted yet
        Week,   // all of it, painted
        Pan,
        Well,       // in a pan: what is in it is for everybody
        GoldenWell, // and for who has bought it
        Band,       // of paper, around a pan that is still to come
        Label       // the maker's, on the largest one
    };
    Q_ENUM(Piece)
    LOOK(int, piece, SetPiece)
    LOOK(int, day, SetDay, 1)       // whose colour it has
    LOOK(bool, isEmpty, SetIsEmpty) // a pan that is scraped out
public:
    explicit PaintBoxPart(QQuickItem* parent = nullptr) : UiPainted({ 100, 100 }, parent) {}

    static const UiRamp& ColourOf(int day);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
