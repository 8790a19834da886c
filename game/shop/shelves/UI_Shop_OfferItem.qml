import QtQuick
import Vantorel
import "."

UI_Shop_OfferItem {
    width: 1040
    height: 548
    ground: ground
    goods: goods
    tag: tag
    btn_buy: buy

    Item {
        id: ground
        anchors.fill: parent
    }
    UiTray {
        x: 30
        y: 366
        width: 980
        height: 152
        radius: 30
    }
    Row {
        objectName: "goods"
        x: 520 - width / 2
        y: 372
        spacing: 18
        PrizeRow { id: goods; cell: 140 }
    }
    PayButton {
        id: buy
        objectName: "buy"
        x: 506
        y: 226
        width: 500
        height: 118
        px: 56
    }
    UiTag {
        id: tag
        x: -10
        y: -14
    }
}
