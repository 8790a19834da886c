import QtQuick
import Vantorel
import "."

Page_Shop {
    uI_ShopContainer: shop.column
    scroll: shop.list

    ShopShelves {
        id: shop
        anchors.fill: parent
        below: 190 // the menu's bar
    }
}
