// One of Benjamin's pictures as it stands on his easel: colour where its pieces are won, paper where they aren't.
//
//   JigsawPainting { id: painting; width: 876; height: 1102 }
//
//   painting->Show(picture, justWon);
//   painting->Choose(justWon);
//   tw::play(tw::fade(painting->Paper(justWon), 0, .3), painting->Paper(justWon));
//
// Its parts are painted once for each size. To see a piece from near, scale the picture up: that costs nothing.
#pragma once
#include "engine/drawing/Picture.h"
#include "engine/scene/Node.h"
#include "minigame/host/jigsaw/PuzzlePiece.h"
#include "minigame/package/state/JigsawActiveManager.h"

class JigsawPainting : public Node {
    Q_OBJECT
    REF(Picture, bg)
    REF(PuzzlePiece, select) // the golden outline of the chosen piece
public:
    // `covered`: a won piece that still lies under its paper, which the caller takes away.
    void Show(const Match::JigsawGroupInfo& picture, int covered = -1);
    void Choose(int piece);              // puts the golden outline around the piece; -1: hides it
    PuzzlePiece* Paper(int piece) const; // null: no paper lies on the piece
    int PieceAt(QPointF point) const;    // knobs belong to their piece; -1: beside the picture
    QRectF PlaceOf(int piece) const;

private:
    void Put(PuzzlePiece* one, int piece) const;

    QList<PuzzlePiece*> m_pieces;
    QMap<int, PuzzlePiece*> m_papers;
};
