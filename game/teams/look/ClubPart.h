// The parts of a team's house besides its roof and wall.
#pragma once
#include "ui/widgets/paint/UiPainted.h"

class ClubPart : public UiPainted {
    Q_OBJECT
public:
    enum Piece {
        Chimney,
        Window,
        Shutters, // closed, in front of a window
        Planks,   // nailed over the window of an empty house
        Door,
        Doorway,  // the light behind an open door
        DoorAjar, // an open door, seen from its edge
        Sign,     // a wooden board, with a name or a field on it
        Note,     // pinned to the wall
        FlowerBox,
        Doorstep,
        Lamp // over the door
    };
    Q_ENUM(Piece)
    LOOK(int, piece, SetPiece)
    LOOK(bool, isLit, SetIsLit, true) // windows and lamps
    LOOK(bool, isOld, SetIsOld)       // in faded colours, for an empty house
public:
    explicit ClubPart(QQuickItem* parent = nullptr) : UiPainted({ 128, 128 }, parent) {}

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
    QMarginsF spill() const override;
};
