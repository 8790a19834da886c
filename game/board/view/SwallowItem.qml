import QtQuick
import Vantorel
import "."

SwallowItem {
    itemTrans: icon
    itemCout: count
    itemComplete: tick
    itemInfo: info
    width: 112
    height: 112

    UiTray { anchors.fill: parent }
    IconRoot {
        id: icon
        anchors.fill: parent
        anchors.margins: 10
    }
    UiText {
        id: count
        anchors {
            horizontalCenter: parent.horizontalCenter
            top: parent.bottom
        }
        px: 32
        weight: Font.Bold
    }
    UiDot {
        id: tick
        anchors {
            right: parent.right
            bottom: parent.bottom
            margins: -10
        }
        ramp: UiPalette.green
        icon: "tick"
    }
    ShowItemInfo { id: info }
}
