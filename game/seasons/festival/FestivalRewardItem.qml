import QtQuick
import Vantorel
import "."

FestivalRewardItem {
    id: floor
    storey: wall
    free: free
    vip: vip
    firstEff: flash
    width: 1080
    height: 358

    component Cord: Rectangle {
        property bool lit
        x: 522
        width: 36
        radius: 1 // not 0: in the software renderer, a sharp corner has a black ground while the panel comes
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop {
                position: 0
                color: lit ? UiPalette.honey.base : Qt.alpha(UiPalette.night, .5)
            }
            GradientStop {
                position: .4
                color: lit ? UiPalette.honey.light : Qt.alpha(UiPalette.night, .35)
            }
            GradientStop {
                position: 1
                color: lit ? UiPalette.honey.lip : Qt.alpha(UiPalette.night, .5)
            }
        }
    }

    FestivalHouse {
        id: wall
        anchors.fill: parent
    }
    Rectangle {
        x: 516
        width: 48
        height: parent.height
        radius: 1
        color: UiPalette.night
    }
    Cord {
        height: 170
        lit: floor.reached
    }
    Cord {
        y: 170
        height: 188
        lit: floor.leadsOn
    }
    FestivalWindow {
        id: free
        objectName: "free"
        x: 44
        y: 10
        board: wall.board
    }
    FestivalWindow {
        id: vip
        objectName: "vip"
        x: 624
        y: 10
        board: wall.board
        luxury: true
    }
    Picture {
        readonly property var window: floor.number % 2 ? free : vip
        visible: !window.lit // the guest looks out until the window is lit
        x: window.x + (floor.number % 2 ? -6 : 288)
        y: 208
        width: 126
        height: 126
        source: wall.guests[Math.floor(floor.number / 2) % wall.guests.length]
    }
    Picture {
        visible: floor.reached
        x: 400
        y: 40
        width: 280
        height: 280
        source: "glow"
        tint: UiPalette.honey.base
    }
    Picture {
        id: flash
        opacity: 0
        x: 390
        y: 22
        width: 300
        height: 300
        source: "rays"
        tint: UiPalette.sunTop
    }
    Picture {
        x: 466
        y: 98
        width: 148
        height: 148
        source: wall.lantern
        tint: floor.reached ? "white" : UiPalette.linenRim
    }
    Rectangle {
        x: 494
        y: 226
        width: 92
        height: 70
        radius: 35
        color: floor.reached ? UiPalette.honey.edge : UiPalette.night
        Rectangle {
            x: 4
            y: 3
            width: 84
            height: 61
            radius: 31
            color: floor.reached ? UiPalette.honey.light : floor.next ? UiPalette.cardTop : UiPalette.linenFold
        }
        UiText {
            y: 5
            width: 92
            px: 46
            weight: Font.Bold
            alignment: Qt.AlignHCenter
            text: floor.number
        }
    }
}
