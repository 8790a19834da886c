// Benjamin exhibits the finished pictures of his jigsaws on the town's terraces, a wall for each group: the third tab of the
// collection book.
#pragma once
#include "engine/scene/RecyclingList.h"

class MatchExhibition : public Node {
    Q_OBJECT
    REF(RecyclingList, walls)
public:
    static bool IsOpen();  // there is something to collect
    static bool HasNews(); // a picture that nobody has looked at, or a chest is ready
    void Refresh();        // whenever it comes to be seen
    void RefreshLanguageText() { walls->refresh(); }

    void onCreated() override;
};
