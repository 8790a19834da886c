#include "tests/support/Game.h"
#include "ui/widgets/UiBar.h"
#include "ui/widgets/UiPopup.h"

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
        "UiListRow { icon: '1f469-1f3fe-200d-1f3a8'; badge: '1'; title: 'Rosalind'; text: 'Level 31 · 2 min ago'; "
        "UiButton { text: 'Help'; height: 116 } }"
        "UiListRow { ramp: UiPalette.grey; icon: '1f468-1f3fd-200d-1f33e'; badge: '2'; title: 'Old Barnaby of the Very "
        "Long Name'; text: 'Level 27 · online'; UiButton { text: 'Sent'; ramp: UiPalette.grey; height: 116 } }"
        "} UiTabBar { anchors.bottom: parent.bottom; width: parent.width; chosen: 2; badges: ['!', '', '', '2', '!']; "
        "labels: ['Shop', "
        "'Book', 'Home', 'Team', 'Events'];"
        "icons: ['1f6cd-fe0f', '1f4da', '1f3e1', '1f91d', '1f389'] } }");
    ASSERT_TRUE(sheet);
    run(1);
    picture("controls");
}

TEST_F(Controls, DrawPopup)
{
    auto* sheet = fromText(R"(import "."
Item { width: 1080; height: 2160
  Item { id: screen; anchors.fill: parent; UiBackdrop { anchors.fill: parent } }
  UiPopup { objectName: "popup"; behind: screen; title: "Level complete!"; hero: "1f381"; closable: false; prizes: [coins, gems, box]
    crown: [ Picture { x: 470; y: 0; width: 150; height: 150; source: "2b50" } ]
    UiText { anchors.horizontalCenter: parent.horizontalCenter; weight: Font.Bold; color: UiPalette.ink2; text: "The market square is open again!" }
    Rectangle { width: 828; height: 312; radius: 40; color: UiPalette.cardFoot
        Row { anchors.centerIn: parent; spacing: 34
            UiPlate { id: coins; icon: "1fa99"; text: "250" }
            UiPlate { id: gems; ramp: UiPalette.blue; icon: "1f48e"; text: "15" }
            UiPlate { id: box; ramp: UiPalette.berry; icon: "1f9f0"; text: "x1" } } }
    buttons: [ UiButton { width: 350; height: 150; radius: 60; px: 56; ramp: UiPalette.blue; icon: "1f3ac"; text: "x2" },
        UiButton { objectName: "collect"; width: 406; height: 150; radius: 60; px: 62; text: "Collect" } ] } })");
    ASSERT_TRUE(sheet);
    auto* popup = findItem<UiPopup>(sheet, "popup");
    popup->Open();
    for (int i = 0; i < 6; ++i) {
        run(.05);
        picture(QString("popup%1").arg(i));
    }
    run(1);
    picture("popup");
    EXPECT_EQ(logged.join("\n").toStdString(), "");
}
