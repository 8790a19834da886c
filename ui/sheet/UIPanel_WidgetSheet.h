// Every widget of the game on one screen, and each does what it is made for. Whoever changes a widget looks here first.
#pragma once
#include "engine/drawing/Burst.h"
#include "engine/scene/Node.h"
#include "ui/sheet/SheetControls.h"
#include "ui/sheet/SheetHome.h"
#include "ui/sheet/SheetShop.h"
#include "ui/widgets/controls/UiButton.h"
#include "ui/widgets/controls/UiTabBar.h"
#include "ui/widgets/controls/UiTabs.h"
#include "ui/widgets/popup/UiPopup.h"

class UIPanel_WidgetSheet : public Node {
    Q_OBJECT
    REF(QQuickItem, room) // what notch and rounded corners leave of the screen
    REF(UiTabs, tabs)
    REF(QQuickItem, pages)
    REF(SheetControls, controls)
    REF(SheetShop, shop)
    REF(SheetHome, home)
    REF(UiTabBar, bar)
    REF(UiPopup, prizes)
    REF(Burst, stars)
    REF(UiButton, twice)
    REF(UiButton, collect)
    REF(UiPopup, farewell)
    REF(UiButton, stay)
    REF(UiButton, leave)
public:
    void onCreated() override;

private:
    void Fit();
    void SetUpPopups();
    void Turn(int page);
    void ShowPages(double place);
    void ShowBar(bool shown);
    void GivePrizes();
    void Double();
    void ShowPrizes();
    int m_page = 0, m_times = 1;
    double m_shown = 0; // the page in sight; a fraction while the pages turn
};
