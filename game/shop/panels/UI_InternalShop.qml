import QtQuick
import Vantorel
import "."

UI_InternalShop {
    mainGroup: frame
    maskGroup: mask
    uI_ShopContainer: shop
    isDetour: true
    needCycle: true
    anchors.fill: parent

    UiMask { id: mask }
    Item {
        id: frame
        anchors.fill: parent

        UI_Base {
            enterActionDescription_: "Popup comes"
            outActionDescription_: "Popup goes"
        }
        TouchItem { anchors.fill: shop }
        UI_ShopContainer {
            id: shop
            anchors {
                fill: parent
                topMargin: 190 + ScreenInsets.notch // the counters above stay in reach
            }
            below: ScreenInsets.foot
        }
        UiButton {
            objectName: "close"
            anchors {
                right: parent.right
                rightMargin: 12
            }
            y: shop.y - 48
            width: 112
            height: 112
            radius: 56
            ramp: UiPalette.coral
            icon: "cross"
        }
    }
}
