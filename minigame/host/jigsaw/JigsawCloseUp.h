// A picture of the jigsaw, seen from so near that one piece fills the view. A brush turns its paper to colour.
#pragma once
#include "engine/drawing/Burst.h"
#include "minigame/host/jigsaw/BrushStrokes.h"
#include "minigame/host/jigsaw/JigsawPainting.h"

// The light on one piece, and the dark on all others.
class PieceSpot : public UiPainted {
    Q_OBJECT
    LOOK(int, number, SetNumber)
    LOOK(bool, dark, SetDark)
public:
    explicit PieceSpot(QQuickItem* parent = nullptr) : UiPainted({ 916, 912 }, parent) {}

    // Where the piece is seen: in the middle of the view, unless it lies at the picture's edge.
    static QRectF PlaceOf(int piece, const QSizeF& view);

protected:
    void paint(QPainter& painter, const QRectF& rect) const override;
};

class JigsawCloseUp : public Node {
    Q_OBJECT
    REF(JigsawPainting, painting)
    REF(BrushStrokes, paper)
    REF(PieceSpot, spot)
    REF(PuzzlePiece, flash)
    REF(QQuickItem, brush)
    REF(Burst, sparks)
public:
    void Show(const Match::JigsawGroupInfo& picture, int piece); // the piece still lies under its paper
    void Colour();                                               // a brush turns the piece to colour, in `seconds`
    static constexpr double seconds = .9;
    void StepBack(); // shows the whole picture
};
