import QtQuick
import Vantorel
import "."

FestivalWindow {
    id: window
    property int board
    itemTran: gift
    t_Count: count
    btn_Info: info
    btn_Claim: claim
    icon_Got: tick
    icon_Lock: lock
    firstEff: flash
    width: 412
    height: 330

    Picture {
        visible: claim.visible && window.lit
        x: -110
        y: -120
        width: 632
        height: 560
        source: "glow"
        tint: UiPalette.sunFoot
    }
    FestivalHouse {
        anchors.fill: parent
        board: window.board
        piece: FestivalHouse.Window
        luxury: window.luxury
        light: !window.lit ? FestivalHouse.Dark : window.open > 0 ? FestivalHouse.Open : FestivalHouse.Lit
    }
    Picture {
        visible: window.lit
        x: 76
        y: 10
        width: 260
        height: 260
        source: "glow"
        opacity: .9
    }
    IconRoot {
        id: gift
        x: 121
        y: 52
        width: 170
        height: 170
    }
    UiTitle {
        id: count
        x: 216
        y: 168
        width: 130
        px: 54
        outline: 5
        shrinks: true
        alignment: Qt.AlignHCenter
    }
    ShowItemInfo {
        id: info
        anchors.fill: gift
    }
    Repeater {
        model: window.open > 0 ? 2 : 0
        FestivalHouse {
            width: 412
            height: 330
            board: window.board
            piece: FestivalHouse.Wing
            luxury: window.luxury
            transform: [
                Scale { // the wing's hinges are on the left
                    origin.x: 24
                    xScale: 1 - 1.4 * window.open
                },
                Scale {
                    origin.x: 206
                    xScale: index ? -1 : 1
                }
            ]
        }
    }
    Picture {
        id: flash
        opacity: 0
        x: 56
        y: 0
        width: 300
        height: 300
        source: "rays"
        tint: UiPalette.sunTop
    }
    UiButton {
        id: claim
        objectName: "claim"
        enabled: false // the whole window takes the tap
        x: 76
        y: 232
        width: 260
        height: 110
        radius: 44
        px: 54
    }
    UiDot {
        id: tick
        x: 166
        y: 240
        height: 84
        ramp: UiPalette.green
        icon: "tick"
    }
    Picture {
        id: lock
        readonly property real rest: 226
        x: 156
        y: rest
        width: 104
        height: 104
        source: "1f512"
    }
}
