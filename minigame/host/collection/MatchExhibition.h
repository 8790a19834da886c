// Benjamin exhibits the finished pictures of his jigsaws on the town's terraces, a wall for each group: the third tab of the
// collection book.
#pragma once
#include "engine/scene/RecyclingList.h"

class MatchExhibition : public Node {
    Q_OBJECT
    REF(RecyclingList, walls)
public:
    static bool IsOpen();  // false: no picture was ever finished, and there is no jigsaw now
    static bool HasNews(); // the player has yet to look at a picture, or to open a chest
    void Refresh();        // call it whenever the tab is opened
    void RefreshLanguageText() { walls->refresh(); }

    void onCreated() override;
};
