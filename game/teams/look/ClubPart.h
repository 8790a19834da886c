// What a team's house has beside roof and wall.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ClubPart : public UiPainted {
    Q_OBJECT
public:
    enum Piece {
        Chimney,
        Window,
        Shutters, // before a window
        Planks,   // the same, of a house that nobody lives in
        Door,
        Doorway,  // what is behind it
        DoorAjar, // seen from its edge
        Sign,     // of wood, with a name or a field on it
        Note,     // pinned to the wall
        FlowerBox,
        Doorstep,
        Lamp // over the door
    };
    Q_ENUM(Piece)
    LOOK(int, piece, SetPiece)
    LOOK(bool, isLit, SetIsLit, true) // windows and lamps
    LOOK(bool, isOld, SetIsOld)       // its colours have gone
public:
    explicit ClubPart(QQuickItem* parent = nullptr) : UiPainted({ 128, 128 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
