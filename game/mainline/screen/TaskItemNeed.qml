import QtQuick
import Vantorel

TaskItemNeed {
    tray: tray
    icon: icon
    t_ItemNum: count
    completeTag: tick
    trans_itemCanbuy: offer
    info: info
    width: 98
    height: 150

    UiTray {
        id: tray
        width: 98
        height: 110
    }
    IconRoot {
        id: icon
        x: 6
        y: 12
        width: 86
        height: 86
    }
    UiText {
        id: count
        y: 112
        width: parent.width
        alignment: Qt.AlignHCenter
        px: 32
        weight: Font.Bold
    }
    UiDot {
        id: tick
        x: 62
        y: 72
        height: 46
        ramp: UiPalette.green
        icon: "tick"
    }
    UiDot {
        id: offer
        x: 62
        y: 72
        height: 46
        ramp: UiPalette.berry
        icon: "plus"
    }
    ShowItemInfo {
        id: info
        anchors.fill: parent
    }
}
