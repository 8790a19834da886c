// One of the turn's three pictures in its frame, as a page on Benjamin's easel.
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Touch.h"
#include "minigame/host/jigsaw/JigsawPainting.h"

class UI_Match_JigsawGroup : public Node {
    Q_OBJECT
    REF(QQuickItem, frame)
    REF(JigsawPainting, painting)
    REF(TouchItem, jigsawItem) // covers all pieces
    REF(TouchItem, firstItem)  // covers nine pieces, which the first lesson lights: in the first picture they are easy
    REF(TouchItem, obj_Lock)   // a padlock: this picture comes later in the turn
public:
    std::function<void(int piece)> onPiece; // the player has tapped a piece that is still to be won

    // `isOpen`: false shows the padlock. `won`: a piece that lies under its paper until UnlockItemActive().
    void Init(const Match::JigsawGroupInfo& info, bool isOpen, int won = -1);
    int collected() const { return m_collected; } // pieces that are won and no longer under paper
    QRectF PlaceOf(int piece) const;              // on the canvas; only for a piece under paper
    QRectF Place() const;                         // on the canvas, the whole picture with its frame

    tw::PlayPtr UnlockItemActive(int piece, const std::function<void()>& onColours); // the piece's paper flies away

private:
    Match::JigsawGroupInfo m_info;
    int m_collected = 0, m_pressed = -1;
};
