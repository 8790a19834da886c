// One of the turn's three pictures in its frame, as a page on Benjamin's easel.
#pragma once
#include "engine/run/Tween.h"
#include "engine/scene/Touch.h"
#include "minigame/host/jigsaw/JigsawPainting.h"

class UI_Match_JigsawGroup : public Node {
    Q_OBJECT
    REF(QQuickItem, frame)
    REF(JigsawPainting, painting)
    REF(TouchItem, jigsawItem) // all of its pieces
    REF(TouchItem, firstItem)  // those that the first lesson lights: in the first picture they are easy
    REF(TouchItem, obj_Lock)   // it comes later
public:
    std::function<void(int piece)> onPiece; // one that is still to be won was tapped

    // `isOpen`: its time has come. `won`: a piece that lies under its paper until UnlockItemActive() takes that away.
    void Init(const Match::JigsawGroupInfo& info, bool isOpen, int won = -1);
    int collected() const { return m_collected; } // pieces that are won and to be seen
    QRectF PlaceOf(int piece) const;              // on the canvas; of one that is still to be won
    QRectF Place() const;                         // there, too; of the whole picture with its frame

    tw::PlayPtr UnlockItemActive(int piece, const std::function<void()>& onColours); // its paper flies away

private:
    Match::JigsawGroupInfo m_info;
    int m_collected = 0, m_pressed = -1;
};
