import QtQuick
import Vantorel
import "."

UI_Match_PassItem {
    id: cell
    t_day: word
    pan: pan
    free: free
    vip1: first
    vip2: second
    go_lock_vip: padlock
    btn_Lock: paper
    t_maker: maker
    t_label: label
    btn_Claim: claim
    btn_buy: get
    btn_Claimed: done
    readonly property bool isLast: pos === 7
    readonly property real buttons: isLast ? 734 : 240 // the middle of the buttons
    width: isLast ? 970 : 480
    height: isLast ? 246 : 326
    z: isToday ? 1 : 0

    component Prize: SimpleItem {
        y: 4
        width: 132
        height: 132
    }

    Picture {
        visible: cell.isToday
        anchors {
            fill: parent
            margins: -130
        }
        source: "glow"
        tint: UiPalette.sunTop
    }
    Rectangle {
        visible: cell.isToday
        anchors {
            fill: parent
            margins: -10
        }
        radius: 56
        color: UiPalette.honey.light
        border {
            width: 4
            color: UiPalette.honey.edge
        }
    }
    PaintBoxPart {
        id: pan
        anchors.fill: parent
        piece: PaintBoxPart.Pan
        day: cell.pos
    }
    UiTitle {
        id: word
        x: 34
        y: 26
        width: 400
        height: 56
        px: 48
        alignment: Qt.AlignLeft | Qt.AlignVCenter
        shrinks: true
    }
    PaintBoxPart {
        x: 26
        y: 84
        width: 140
        height: 140
        piece: PaintBoxPart.Well
        day: cell.pos
        Prize { id: free; x: 4 }
    }
    PaintBoxPart {
        x: 176
        y: 84
        width: 282
        height: 140
        piece: PaintBoxPart.GoldenWell
        Prize { id: first; x: 8 }
        Prize { id: second; x: 142 }
        Picture {
            id: padlock
            x: 112
            y: -24
            width: 58
            height: 58
            source: "1f512"
        }
    }

    UiButton {
        id: claim
        objectName: "claim"
        x: cell.buttons - width / 2
        y: cell.isLast ? 75 : 234
        width: 432
        height: 96
        radius: 44
        px: 54
    }
    PayButton {
        id: get
        objectName: "get"
        x: cell.buttons - width / 2
        y: cell.isLast ? 84 : 238
        width: 280
        height: 78
        radius: 36
        px: 42
        ramp: UiPalette.honey
        icon: "1f451"
    }
    UiDot {
        id: done
        objectName: "done"
        x: cell.buttons - width / 2
        y: cell.isLast ? 84 : 236
        height: 76
        ramp: UiPalette.green
        icon: "tick"
    }
    UiClickable {
        id: paper
        objectName: "paper"
        x: cell.isLast ? 484 : -3
        y: cell.isLast ? -6 : 216
        width: cell.isLast ? 490 : 486
        height: cell.isLast ? 258 : 118

        PaintBoxPart {
            anchors {
                fill: parent
                topMargin: cell.isLast ? 0 : 20 // the touch area is higher than the band, as fingers are large
            }
            piece: cell.isLast ? PaintBoxPart.Label : PaintBoxPart.Band
            day: cell.pos
        }
        Picture {
            x: cell.isLast ? 394 : 208
            y: cell.isLast ? 160 : 34
            width: cell.isLast ? 84 : 70
            height: width
            source: "1f512"
        }
        Item {
            visible: cell.isLast
            Picture {
                x: 34
                y: 60
                width: 132
                height: 132
                source: "1f3a8"
            }
            UiText {
                id: maker
                x: 176
                y: 62
                width: 290
                height: 64
                px: 54
                weight: Font.Bold
                shrinks: true
            }
            UiText {
                id: label
                x: 176
                y: 126
                width: 290
                height: 46
                px: 38
                weight: Font.DemiBold
                color: UiPalette.ink2
                shrinks: true
            }
        }
    }
}
