import QtQuick
import Vantorel
import "."

NextGift {
    id: root
    property bool isAlone // no order is left: the house stands in the middle
    btn_Gifts: gifts
    icon: points
    slider: bar
    news: news
    light: light
    width: 354
    height: 470

    Picture {
        id: light
        x: gifts.x - 80
        y: -40
        width: 500
        height: 500
        source: "glow"
        tint: UiPalette.sunTop
        visible: opacity > 0
        opacity: 0
    }
    UiButton {
        id: gifts
        objectName: "gifts"
        x: root.isAlone ? -358 : 0
        y: 326
        width: 340
        height: 122
        radius: 40
        ramp: UiPalette.honey
        Behavior on x { NumberAnimation { duration: 500; easing.type: Easing.InOutSine } }
        Picture {
            id: points
            x: 8
            y: 10
            width: 92
            height: 92
        }
        UiBar {
            id: bar
            x: 92
            y: 26
            width: 160
            height: 60
            ramp: UiPalette.berry
        }
        Picture {
            x: 244
            y: 8
            width: 92
            height: 92
            source: "1f381"
        }
        UiDot {
            x: 284
            y: -28
            height: 60
            RedPoint { id: news }
        }
    }
}
