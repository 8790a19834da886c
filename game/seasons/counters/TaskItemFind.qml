import QtQuick
import Vantorel

// One piece that an expedition looks for, in a place of its own.
TaskItemNeed {
    id: find
    property int board
    readonly property real side: Math.min(width, height - 40)
    icon: icon
    t_ItemNum: count
    completeTag: tick
    info: info
    isFind: true
    width: 204
    height: 256

    FindPlace {
        board: find.board
        anchors.fill: parent
    }
    Picture {
        anchors.centerIn: icon
        visible: tick.visible
        width: 1.3 * find.side
        height: width
        source: "rays"
        opacity: .8
    }
    IconRoot {
        id: icon
        x: (find.width - width) / 2
        y: find.height - height - 26
        width: find.side - 24
        height: width
    }
    UiText {
        id: count
        visible: false
    }
    UiDot {
        id: tick
        x: find.width - width
        y: find.height - height
        height: 62
        ramp: UiPalette.green
        icon: "tick"
    }
    ShowItemInfo {
        id: info
        anchors.fill: parent
    }
}
