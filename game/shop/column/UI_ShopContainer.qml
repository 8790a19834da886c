import QtQuick
import Vantorel
import "."

UI_ShopContainer {
    id: shop
    scroll: list
    content: column
    width: 1080
    height: 2160

    property real counters // what stands on the awning, and so far down
    property real awningHeight: 110
    property real below // what covers its foot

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
        readonly property real hem: 46 // of the awning: it is no straight line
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
        TouchItem { anchors.fill: parent } // what has slid under it can't be bought
    }
}
