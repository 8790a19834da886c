import QtQuick
import Vantorel
import "."

UI_ShopContainer {
    id: shop
    scroll: list
    content: column
    width: 1080
    height: 2160

    property real counters // height of the counters (coins, gems, …) on the awning
    property real awningHeight: 110
    property real below // height of what covers the shop's lower edge

    UiBackdrop {
        anchors.fill: parent
        color: UiPalette.sand
        foot: UiPalette.sandFoot
        pattern: .16
    }
    Flickable {
        id: list
        objectName: "shelves"
        anchors {
            fill: parent
            topMargin: awning.height - hem
        }
        readonly property real hem: 46 // height of the awning's wavy edge
        clip: true
        contentHeight: column.height
        topMargin: hem + 36
        bottomMargin: shop.below + 36
        UI_NestedScrollRect {}

        Item {
            id: column
            anchors.horizontalCenter: parent.horizontalCenter
            width: 1080
        }
    }
    UiAwning {
        id: awning
        width: parent.width
        height: shop.awningHeight
        plain: shop.counters
        TouchItem { anchors.fill: parent } // goods that have slid under the awning can't be tapped
    }
}
