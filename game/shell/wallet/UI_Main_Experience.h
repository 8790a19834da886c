// The player's level in the bar at the top, with how far it is to the next one. A new level is celebrated there. While
// a reward for a level waits, the star glows.
#pragma once
#include "engine/drawing/Burst.h"
#include "ui/widgets/controls/UiClickable.h"
#include "ui/widgets/surfaces/RedPoint.h"
#include "ui/widgets/surfaces/UiBar.h"
#include "ui/widgets/words/UiTitle.h"

class UI_Main_Experience : public UiClickable {
    Q_OBJECT
    REF(UiTitle, lbl_exp)
    REF(UiBar, slider_exp)
    REF(QQuickItem, star) // holds the level's number
    REF(Burst, sparks)
    REF(RedPoint, gift)
public:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void Refresh();
    void Celebrate();

    int m_level = 0; // the level that was last shown
    bool m_isCelebrating = false;
};
