// Every widget of the game on one screen, and each does what it is made for. Whoever changes a widget looks here first.
#pragma once
#include "engine/Node.h"

class SheetControls;
class UiButton;
class UiPopup;
class UiTabs;
class UiText;

class UIPanel_WidgetSheet : public Node {
    Q_OBJECT
    Q_MOC_INCLUDE("ui/sheet/SheetControls.h")
    Q_MOC_INCLUDE("ui/widgets/UiButton.h")
    Q_MOC_INCLUDE("ui/widgets/UiPopup.h")
    Q_MOC_INCLUDE("ui/widgets/UiTabs.h")
    Q_MOC_INCLUDE("ui/widgets/UiText.h")
    REF(QQuickItem, room) // what notch and rounded corners leave of the screen
    REF(UiTabs, tabs)
    REF(QQuickItem, pages)
    REF(SheetControls, controls)
    REF(UiPopup, prizes)
    REF(UiButton, collect)
    REF(UiButton, twice)
public:
    void onCreated() override;

private:
    void Fit();
    void ShowPage(int page);
};
