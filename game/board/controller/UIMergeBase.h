// The base of the panels around a board. They show and hide it, and may answer what happens there; every hook may stay
// empty, and none that fails stops the board.
#pragma once
#include "game/board/controller/MergeController.h"
#include "ui/panels/UIPanelBase.h"

class UIMergeBase : public UIPanelBase {
    Q_OBJECT
    REF(MergeController, mergeController)
public:
    Steps OnShowUI() override; // with the board that is open
    Steps OnHideUI() override;

    virtual void RefreshSelectItemInfo() {} // another item is selected, or it can do more or less than before
    virtual void RefreshRewardBox() {}      // something has landed there
    // The storage: the place where an item came in or -1, and whether it moves.
    virtual void RefreshBottomStore(int, bool) {}
    virtual void ShowNewDiscoveryView(const QString&) {} // this item lies free on the board, maybe for the first time
    virtual void StoreTipTween() {}                      // the board is full: the storage has room
};
