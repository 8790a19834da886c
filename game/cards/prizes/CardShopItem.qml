import QtQuick
import Vantorel

CardShopItem {
    trans_Item: card
    info: info
    btn_buy: buy
    width: card.width
    height: card.height

    ShopCard { id: card }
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
        ramp: UiPalette.honey
        icon: "2b50"
        costs: true
    }
}
