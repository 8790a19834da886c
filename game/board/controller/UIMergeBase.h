// The base of the panels around a board. They show and hide the board, and may answer what happens there. Each hook may
// stay empty, and one that fails doesn't stop the board.
#pragma once
#include "game/board/controller/MergeController.h"
#include "ui/panels/UIPanelBase.h"

class UIMergeBase : public UIPanelBase {
    Q_OBJECT
    REF(MergeController, mergeController)
public:
    Steps OnShowUI() override; // shows the board that is open
    Steps OnHideUI() override;

    virtual void RefreshSelectItemInfo() {} // another item is selected, or the selected one can do more or less now
    virtual void RefreshRewardBox() {}      // something has landed in the bag
    // The storage has changed: the place where an item came in or -1, and whether the row moves.
    virtual void RefreshBottomStore(int, bool) {}
    virtual void ShowNewDiscoveryView(const QString&) {} // this item lies free on the board, maybe for the first time
    virtual void StoreTipTween() {}                      // the board is full, but the storage has room
};
