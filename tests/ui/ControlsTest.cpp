#include "tests/support/Game.h"
#include "ui/widgets/UiBar.h"

struct Controls : GameTest {
    Controls() { catalogue(); } // brings the templates
};

TEST_F(Controls, Draw)
{
    auto* sheet = fromText(
        "import '.'\nRectangle { width: 1080; height: 2160; color: UiPalette.paper; Column { x: 40; y: 40; spacing: 20;"
        "Row { spacing: 20; UiBar { value: .62; text: '5 / 8' } UiBar { value: 1; ramp: UiPalette.teal; "
        "text: 'Done!' } }"
        "UiBar { width: 900; height: 44; value: 0 } UiBar { value: .12 } UiBar { value: .2 } UiBar { value: "
        ".3; ramp: UiPalette.honey }"
        "Row { spacing: 20; UiSlider { value: .7 } UiToggle { on: true } UiToggle { } }"
        "Row { spacing: 20; UiSlider { value: 0 } UiSlider { value: 1 } }"
        "UiTabs { labels: ['Options', 'Friends', 'Mail']; badges: ['', '', '2'] }"
        "Row { spacing: 14; UiCounter { width: 300; icon: '26a1'; value: 84; timer: '1:24' }"
        "UiCounter { icon: '1fa99'; value: 2450 } UiCounter { width: 266; icon: '1f48e'; value: 136; plus: false } }"
        "UiField { icon: '1f3f7-fe0f'; text: 'Marigold' } UiField { hint: 'Your name' }"
        "} UiTabBar { anchors.bottom: parent.bottom; width: parent.width; chosen: 2; labels: ['Shop', "
        "'Book', 'Home', 'Team', 'Events'];"
        "icons: ['1f6cd-fe0f', '1f4da', '1f3e1', '1f91d', '1f389'] } }");
    ASSERT_TRUE(sheet);
    run(1);
    picture("controls");
}
