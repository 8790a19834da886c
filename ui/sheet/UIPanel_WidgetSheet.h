// Every widget of the game on one screen, and each does what it is made for. Whoever changes a widget looks here first.
#pragma once
#include "engine/Node.h"

class Burst;
class SheetControls;
class SheetHome;
class SheetShop;
class UiButton;
class UiPopup;
class UiTabBar;
class UiTabs;

class UIPanel_WidgetSheet : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("engine/Burst.h")
    Q_MOC_INCLUDE("ui/sheet/SheetControls.h")
    Q_MOC_INCLUDE("ui/sheet/SheetHome.h")
    Q_MOC_INCLUDE("ui/sheet/SheetShop.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiPopup.h")
    Q_MOC_INCLUDE("ui/widgets/UiTabBar.h")
    Q_MOC_INCLUDE("ui/widgets/UiTabs.h")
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
    double m_shown = 0; // page; between two of them while it turns
};
