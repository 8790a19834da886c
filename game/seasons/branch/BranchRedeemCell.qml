import QtQuick
import Vantorel
import "."

BranchRedeemCell {
    bg: plank
    row: row
    yellowLine: golden
    tagImg: mark
    tagLight: light
    textPoint: points
    rewardsGroup: gifts
    btnClaim: claim
    hasClaimTag: tick
    btnNoClaim: missing
    pointIcon: badge
    textMissing: more
    width: 1080
    height: 170

    Item {
        id: plank
        width: 1080
        height: 170

        SeasonTrack {
            id: row
            x: 206
            y: 4
        }
        Row {
            id: gifts
            x: 262
            y: 13
            spacing: 18
        }
        UiButton {
            id: claim
            objectName: "claim"
            x: 772
            y: 28
            width: 252
            height: 112
            radius: 44
            px: 52
        }
        UiDot {
            id: tick
            x: 858
            y: 42
            height: 80
            ramp: UiPalette.green
            icon: "tick"
        }
        Rectangle {
            id: missing
            x: 800
            y: 40
            width: 196
            height: 84
            radius: 42
            color: Qt.alpha(UiPalette.shadow, .4)
            Picture {
                id: badge
                x: 16
                y: 9
                width: 66
                height: 66
            }
            UiTitle {
                id: more
                x: 84
                width: 100
                height: 84
                px: 42
                shrinks: true
                alignment: Qt.AlignCenter
                edge: UiPalette.bark
                color: UiPalette.lamp
            }
        }
    }
    SeasonTrack {
        x: 94
        width: 32
        height: 170
        board: row.board
        piece: SeasonTrack.Line
    }
    Item {
        x: 94
        width: 32
        clip: true
        SeasonTrack {
            id: golden
            width: 32
            height: 170
            board: row.board
            piece: SeasonTrack.Line
            step: SeasonTrack.Ready
        }
    }
    Picture {
        id: light
        x: -20
        y: -45
        width: 260
        height: 260
        source: "glow"
        tint: UiPalette.sunTop
    }
    SeasonTrack {
        id: mark
        x: 44
        y: 15
        width: 132
        height: 132
        board: row.board
        piece: SeasonTrack.Mark
    }
    UiText {
        id: points
        x: 66
        y: 51
        width: 88
        height: 58
        px: 38
        weight: Font.Bold
        lines: 1
        shrinks: true
        alignment: Qt.AlignCenter
    }
}
