import QtQuick
import Vantorel
import "."

UI_MainMenu {
    mainGroup: page
    btn_Start: start
    people: sellers.all
    anchors.fill: parent

    Item {
        id: page
        anchors.fill: parent

        TouchItem { anchors.fill: parent }
        TownSquare {
            MarketStall {
                x: 200
                y: 872
                StallPeople { id: sellers }
            }
            GameLogo { x: 340; y: 786 }
            Picture { x: 70; y: 1180; width: 84; height: 84; source: "1f98b" }
            UiButton {
                id: start
                objectName: "start"
                x: 230
                y: 1704
                width: 620
                height: 212
                radius: 76
                px: 100
                ramp: UiPalette.honey
                pulse: true
            }
        }
    }
}
