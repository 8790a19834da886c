// The parts of Benjamin's paint box: a pan of colour for each day, and a lid on which he has tried out his colours.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class PaintBoxPart : public UiPainted {
    Q_OBJECT
public:
    enum Piece {
        Table, // the table under the box
        Lid,
        Box,
        Hinge,
        Trough, // the line of the week's days, not painted yet
        Week,   // the line of the week's days, all painted
        Pan,
        Well,       // a hollow in a pan: everybody gets what lies there
        GoldenWell, // a hollow for who has bought the pass
        Band,       // a band of paper around a pan whose day is still to come
        Label       // the maker's label, in place of the band on the largest pan
    };
    Q_ENUM(Piece)
    LOOK(int, piece, SetPiece)
    LOOK(int, day, SetDay, 1)       // the day whose colour this part has
    LOOK(bool, isEmpty, SetIsEmpty) // a pan that is scraped out
public:
    explicit PaintBoxPart(QQuickItem* parent = nullptr) : UiPainted({ 100, 100 }, parent) {}

    static const UiRamp& ColourOf(int day);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
