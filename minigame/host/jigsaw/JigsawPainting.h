// One of Benjamin's pictures as it stands on his easel: colour where its pieces are won, paper where they aren't. As large as
// its item; the pieces fill it.
#pragma once
#include "engine/Node.h"
#include "engine/Picture.h"
#include "minigame/host/jigsaw/PuzzlePiece.h"
#include "minigame/package/state/JigsawActiveManager.h"

class JigsawPainting : public Node {
    Q_OBJECT
    REF(Picture, BG)
public:
    void Show(
        const Match::JigsawGroupInfo& picture, int covered = -1); // that one under its paper again: it is about to go
    void Choose(int piece);                                       // the golden outline jumps there; -1: none
    PuzzlePiece* Paper(int piece) const;                          // null: it is won

private:
    QMap<int, PuzzlePiece*> m_pieces;
};
