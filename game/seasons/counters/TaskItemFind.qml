import QtQuick
import Vantorel

// One piece that an expedition looks for, in a place of its own.
TaskItemNeed {
    id: find
    property int board
    icon: icon
    t_ItemNum: count
    completeTag: tick
    info: info
    dust: dust
    isFind: true
    width: 204
    height: 256

    FindPlace {
        board: find.board
        isLit: tick.visible
        anchors.fill: parent
    }
    Burst {
        id: dust
        x: find.width / 2
        y: .86 * find.height
        source: "glow"
        tints: [UiPalette.sand, UiPalette.lamp]
        size: 70
        ring: 30
        speed: 170
        pull: -60
        life: .6
    }
    IconRoot {
        id: icon
        x: (find.width - width) / 2
        y: .9 * find.height - height
        width: Math.min(find.width, find.height) - 24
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
        height: Math.min(62, .38 * find.height)
        ramp: UiPalette.green
        icon: "tick"
    }
    ShowItemInfo {
        id: info
        anchors.fill: parent
    }
}
