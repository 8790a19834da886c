import QtQuick
import Vantorel

// The hearts that the day's event asks for, on its shelf.
TaskItemNeed {
    icon: icon
    t_ItemNum: count
    bar: bar
    completeTag: tick
    info: info
    width: 462
    height: 338

    IconRoot {
        id: icon
        x: 151
        y: 10
        width: 160
        height: 160
    }
    UiText {
        id: count
        visible: false
    }
    UiBar {
        id: bar
        x: 21
        y: 216
        width: 420
        height: 76
        ramp: UiPalette.rose
        text: count.text
    }
    UiDot {
        id: tick
        x: 396
        y: 186
        height: 62
        ramp: UiPalette.green
        icon: "tick"
    }
    ShowItemInfo {
        id: info
        anchors.fill: icon
    }
}
