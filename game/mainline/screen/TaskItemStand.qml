import QtQuick
import Vantorel

// A TaskItemNeed on a cake stand, for an event that wants only a few items.
TaskItemNeed {
    tray: tray
    icon: icon
    t_ItemNum: count
    completeTag: tick
    info: info
    width: 250
    height: 370

    Picture {
        y: 130
        width: 250
        height: 250
        source: "cakestand"
    }
    UiShadow {
        x: 60
        y: 176
        width: 130
        height: 30
        strength: .5
    }
    IconRoot {
        id: icon
        x: 35
        width: 180
        height: 180
    }
    UiTray {
        id: tray
        x: 40
        y: 276
        width: 170
        height: 76
        radius: 38
    }
    UiText {
        id: count
        x: 40
        y: 282
        width: 170
        alignment: Qt.AlignHCenter
        px: 46
        weight: Font.Bold
    }
    UiDot {
        id: tick
        x: 176
        y: 244
        height: 62
        ramp: UiPalette.green
        icon: "tick"
    }
    ShowItemInfo {
        id: info
        anchors.fill: icon
    }
}
