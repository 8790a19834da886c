import QtQuick
import Vantorel
import "."

UIPanel_OpenCardPakage {
    mainGroup: frame
    maskGroup: night
    t_CardPack: caption
    t_PackName: name
    packFigure: pack
    btn_Pack: packTouch
    btn_Hurry: night
    btn_TapToOpen: open
    btn_TapToClaim: collect
    itemRootCanvas: cards
    confetti: confetti
    anchors.fill: parent

    TouchItem {
        id: night
        anchors.fill: parent
        UiBackdrop {
            anchors.fill: parent
            color: UiPalette.night
            foot: UiPalette.berry.edge
            glow: .35
            lightY: frame.y + 880
        }
        UiBackdrop {
            id: burst
            opacity: 0 // painted before it is needed
            anchors.fill: parent
            color: UiPalette.night
            foot: UiPalette.berry.edge
            rays: .5
            glow: .5
            lightY: frame.y + 1500
        }
    }
    Item {
        id: frame
        anchors.centerIn: parent
        width: 1080
        height: 2160

        PackFigure {
            id: pack
            rays: burst
            TouchItem {
                id: packTouch
                x: 260
                y: 500
                width: 560
                height: 780
            }
        }
        UiTitle {
            id: caption
            y: 180
            width: parent.width
            px: 52
            alignment: Qt.AlignHCenter
            color: UiPalette.lamp
        }
        UiTitle {
            id: name
            y: 250
            x: 60
            width: parent.width - 120
            px: 92
            outline: 7
            alignment: Qt.AlignHCenter
        }
        Item {
            id: cards
            width: parent.width
            height: parent.height
            Repeater {
                model: 4
                Item_OpenPackageCard { visible: false; width: 380 }
            }
        }
        Burst {
            id: confetti
            x: 540
            y: 760
            source: "paper"
            tints: [UiPalette.coral.light, UiPalette.blue.light, UiPalette.green.light, UiPalette.honey.light, UiPalette.berry.light]
            flutters: true
            size: 36
            speed: 1300
            pull: 900
            life: 1.6
        }
        UiButton {
            id: open
            objectName: "open"
            x: 300
            y: 1900
            width: 480
            height: 150
            radius: 62
            px: 66
            pulse: true
        }
        UiButton {
            id: collect
            objectName: "collect"
            visible: false
            x: 300
            y: 1900
            width: 480
            height: 150
            radius: 62
            px: 66
            pulse: true
        }
    }
}
