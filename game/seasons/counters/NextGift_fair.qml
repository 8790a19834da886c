import QtQuick
import Vantorel
import "."

NextGift {
    btn_Gifts: gifts
    icon: points
    slider: bar
    news: news
    width: 354
    height: 470

    UiButton {
        id: gifts
        objectName: "gifts"
        y: 326
        width: 340
        height: 122
        radius: 40
        ramp: UiPalette.honey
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
