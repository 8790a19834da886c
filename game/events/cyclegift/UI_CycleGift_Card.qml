import QtQuick
import Vantorel
import "."

UI_CycleGift_Card {
    id: card
    crate: crate
    prizes: prizes
    btn_buy: buy
    btn_ad: advert
    btn_pay: pay
    icon_Lock: lock
    go_gou: tick
    width: 404
    height: 382

    component Call: UiButton {
        x: 36
        y: card.height - 132
        width: card.width - 72
        height: 106
        radius: 42
        px: 52
    }

    GiftCrate {
        id: crate
        anchors.fill: parent
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 46
        spacing: 12
        PrizeRow {
            id: prizes
            cell: card.width * .41
        }
    }
    Call {
        id: buy
        objectName: "take"
    }
    Call {
        id: advert
        objectName: "watch"
        ramp: UiPalette.blue
    }
    PayButton {
        id: pay
        objectName: "buy"
        x: buy.x
        y: buy.y
        width: buy.width
        height: buy.height
        radius: buy.radius
        px: buy.px
    }
    UiDot {
        id: tick
        visible: false
        anchors.horizontalCenter: parent.horizontalCenter
        y: buy.y + 6
        height: 94
        ramp: UiPalette.green
        icon: "tick"
    }
    Picture {
        id: lock
        x: -26
        y: -28
        width: 104
        height: 104
        source: "1f512"
    }
}
