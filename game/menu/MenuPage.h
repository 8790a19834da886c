// One page of the home screen. UI_MainMenu tells it when it is to be seen; a page that isn't costs nothing, since it is
// hidden then.
#pragma once
#include "engine/scene/Stage.h"
#include "ui/widgets/controls/TapShield.h"

class MenuPage : public TapShield {
    Q_OBJECT
    REF_OPT(QQuickItem, scroll) // the page's list; each visit begins at its top, unless keepsPlace
    Q_PROPERTY(bool keepsPlace MEMBER keepsPlace)
public:
    using TapShield::TapShield;
    bool keepsPlace = false;

    bool IsInSight() const // true also for a part of the page, while a finger draws it in
    {
        return isVisible() && std::abs(mapToItem(stage().canvas, {}).x()) < width() - 1;
    }

    virtual void InitUI() {}              // once, when the menu is made
    virtual void Refresh() {}             // the menu has come back, maybe from a board
    virtual void RefreshLanguageText() {} // called at first, and when the player has chosen another language
    virtual void OnEnter() {}             // the player turns to it
    virtual void OnExit() {}
    // The dot on the page's tab, while another page is to be seen: "!", "3"; empty: none.
    virtual QString News() const { return {}; }
};
