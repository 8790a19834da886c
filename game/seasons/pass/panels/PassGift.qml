import QtQuick
import Vantorel
import "."

PassGift {
    id: gift
    plate: plate
    prize: prize
    crown: crown
    btn_claim: claim
    news: news
    tick: tick
    lock: lock
    y: 12
    width: 300
    height: 190

    UiCard {
        id: plate
        anchors.fill: parent
        radius: 38
        bright: true
    }
    SimpleItem {
        id: prize
        x: 70
        y: scale < 1 ? -4 : 16
        width: 160
        height: 160
        transformOrigin: Item.Top
    }
    Picture {
        id: crown
        x: 80
        y: 20
        width: 140
        height: 140
        source: "1f451"
    }
    UiButton {
        id: claim
        objectName: "claim"
        enabled: false // the whole card takes the tap
        x: 30
        y: 126
        width: 240
        height: 72
        px: 40
        radius: 34
    }
    UiDot {
        id: news
        x: 262
        y: -12
        height: 54
        text: "!"
    }
    UiDot {
        id: tick
        x: 222
        y: 114
        height: 70
        ramp: UiPalette.green
        icon: "tick"
    }
    Picture {
        id: lock
        x: 226
        y: 112
        width: 84
        height: 84
        source: "1f512"
    }
}
