import QtQuick
import Vantorel
import "."

Page_Shop {
    uI_ShopContainer: shop

    UI_ShopContainer {
        id: shop
        objectName: "shop"
        anchors.fill: parent
        counters: 200 + ScreenInsets.notch
        awningHeight: 250 + ScreenInsets.notch
        below: 190 // the menu's bar
    }
}
