import QtQuick
import Vantorel

// A TaskItemNeed for hearts or points, of which an event wants many: with a bar.
TaskItemNeed {
    icon: icon
    t_ItemNum: count
    bar: bar
    completeTag: tick
    info: info
    width: 640
    height: 370

    Picture {
        x: 195
        y: 130
        width: 250
        height: 250
        source: "cakestand"
    }
    UiShadow {
        x: 255
        y: 176
        width: 130
        height: 30
        strength: .5
    }
    IconRoot {
        id: icon
        x: 225
        width: 190
        height: 190
    }
    UiText {
        id: count
        visible: false
    }
    UiBar {
        id: bar
        x: 40
        y: 276
        width: 560
        height: 76
        ramp: UiPalette.rose
        text: count.text
    }
    UiDot {
        id: tick
        x: 560
        y: 250
        height: 62
        ramp: UiPalette.green
        icon: "tick"
    }
    ShowItemInfo {
        id: info
        anchors.fill: icon
    }
}
