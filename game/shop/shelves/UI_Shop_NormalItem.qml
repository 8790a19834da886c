import QtQuick
import Vantorel

UI_Shop_NormalItem {
    id: cell
    card: card
    btn_info: info
    btn_buy: buy
    lbl_Paycost: price
    btn_watchAD: watch
    tag: tag
    textCountDown: clock
    width: 336
    height: 356

    ShopCard {
        id: card
        anchors.fill: parent
        hasClock: clock.visible
    }
    ShowItemInfo {
        id: info
        x: 16
        y: 14
        width: parent.width - 32
        height: 214
    }
    UiButton {
        id: buy
        objectName: "buy"
        x: 14
        y: 236
        width: parent.width - 28
        height: 110
        costs: true
        PriceLabel { id: price }
    }
    UiButton {
        id: watch
        objectName: "watch"
        visible: false
        x: buy.x
        y: buy.y
        width: buy.width
        height: buy.height
    }
    UiTag {
        id: tag
        visible: text
        x: -10
        y: -14
    }
    UiDot {
        visible: cell.gift || (watch.visible && !watch.disabled)
        x: parent.width - 40
        y: 222
        text: "!"
        RedPointAnimation {}
    }
    ShelfClock {
        id: clock
        visible: false
        x: parent.width - width - 10
        y: -16
    }
}
