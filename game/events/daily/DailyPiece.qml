import QtQuick
import Vantorel

// One piece that the day's event asks for, on its shelf: a shadow until the piece lies on the board.
TaskItemNeed {
    id: piece
    icon: icon
    t_ItemNum: count
    completeTag: tick
    dust: steam
    isFind: true
    width: 150
    height: 150

    Picture {
        visible: tick.visible
        anchors.centerIn: icon
        width: icon.width * 1.3
        height: width
        source: "glow"
    }
    Burst {
        id: steam
        x: piece.width / 2
        y: .7 * piece.height
        source: "glow"
        tints: [UiPalette.milk, UiPalette.lamp]
        size: 70
        ring: 30
        speed: 150
        pull: -80
        life: .7
    }
    IconRoot {
        id: icon
        x: (piece.width - width) / 2
        y: piece.height - height
        width: Math.min(piece.width, piece.height) - 10
        height: width
    }
    UiText {
        id: count
        visible: false
    }
    UiDot {
        id: tick
        x: piece.width - width - 4
        y: piece.height - height - 4
        height: 48
        ramp: UiPalette.green
        icon: "tick"
    }
}
