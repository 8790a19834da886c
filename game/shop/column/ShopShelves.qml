import QtQuick
import Vantorel
import "."

// The shop as it is to be seen: sand with pale stars, and on it the column that scrolls below the awning.
Item {
    id: shop
    property alias column: column
    property alias list: list
    property real counters: 200 + ScreenInsets.notch // what stands on the awning, and so far down
    property real awningHeight: 250 + ScreenInsets.notch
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
        anchors.fill: parent
        clip: shop.counters === 0 // else the awning begins at the top of the screen
        contentHeight: column.height
        topMargin: awning.height + 36
        bottomMargin: shop.below + 36
        UI_NestedScrollRect {}

        UI_ShopContainer {
            id: column
            anchors.horizontalCenter: parent.horizontalCenter
            scroll: list
        }
    }
    UiAwning {
        id: awning
        width: parent.width
        height: shop.awningHeight
        plain: shop.counters
    }
}
