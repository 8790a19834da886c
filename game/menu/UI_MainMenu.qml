import QtQuick
import Vantorel
import "."

UI_MainMenu {
    mainGroup: page
    btn_Start: start
    people: [baker, farmer, painter]
    anchors.fill: parent

    component Person: Picture {
        width: 230
        height: 230
        transformOrigin: Item.Bottom
    }

    Item {
        id: page
        anchors.fill: parent

        TouchItem { anchors.fill: parent }
        TownSquare {
            MarketStall {
                x: 200
                y: 872
                Person { id: baker; x: 62; y: 182; source: "1f469-1f3fb-200d-1f373" }
                Person { id: farmer; x: 390; y: 182; source: "1f468-1f3fd-200d-1f33e" }
                Person { id: painter; x: 222; y: 172; source: "1f469-1f3fe-200d-1f3a8" }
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
