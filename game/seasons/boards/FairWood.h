// What a stall of the fair is built of.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class FairWood : public UiPainted {
    Q_OBJECT
public:
    enum Piece {
        Frame,   // the whole stall from behind: its scene lies in it
        Shade,   // below the awning
        Counter, // with the prizes and the way in
        Sign,    // over the awning, with its name
        Beam,    // a mine's beam, in place of the awning
        Ledge,   // a ledge of rock, in place of the counter
        Curtain  // the curtain of the band's stage, with lamps
    };
    Q_ENUM(Piece)
    LOOK(int, piece, SetPiece)
    LOOK(UiRamp, ramp, SetRamp, palette().coral) // the sign's colour
public:
    explicit FairWood(QQuickItem* parent = nullptr) : UiPainted({ 1040, 478 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
