import QtQuick
import Vantorel
import "."

UI_MainMenu {
    mainGroup: frame
    btn_Start: start
    people: [baker, farmer, painter]
    anchors.fill: parent

    component Person: Picture {
        width: 230
        height: 230
        transformOrigin: Item.Bottom
    }
    component Goods: Picture {
        property double size
        width: size
        height: size
    }

    TownScene { anchors.fill: parent }
    TouchItem { anchors.fill: parent }
    Item { // on the usual canvas, on the foot of the screen
        id: frame
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height
        width: 1080
        height: 2160

        Item {
            x: 200
            y: 872
            width: 680
            height: 640
            MarketStall {}
            Person { id: baker; x: 62; y: 182; source: "1f469-1f3fb-200d-1f373" }
            Person { id: farmer; x: 390; y: 182; source: "1f468-1f3fd-200d-1f33e" }
            Person { id: painter; x: 222; y: 172; source: "1f469-1f3fe-200d-1f3a8" }
            MarketStall { counter: true }
            Goods { x: 10; y: 280; size: 140; source: "1f9fa" }
            Goods { x: 150; y: 318; size: 96; source: "1f9c1" }
            Goods { x: 236; y: 330; size: 90; source: "1f950" }
            Goods { x: 330; y: 324; size: 94; source: "1f370" }
            Goods { x: 430; y: 296; size: 120; source: "1f490" }
            Goods { x: 548; y: 334; size: 82; source: "1f34b" }
            Goods { x: 604; y: 338; size: 74; source: "1f34e" }
            UiAwning { x: -30; width: 740; height: 176; stripes: 9 }
            UiCard { x: -34; y: -14; width: 748; height: 34; radius: 17 }
            GameLogo { x: 140; y: -86 }
        }
        Picture { x: 884; y: 1330; width: 170; height: 170; source: "1f408" }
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
