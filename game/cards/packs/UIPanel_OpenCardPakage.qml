import QtQuick
import Vantorel
import "."

UIPanel_OpenCardPakage {
    mainGroup: frame
    maskGroup: night
    t_CardPack: caption
    t_PackName: name
    packFigure: pack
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
            lightY: below.y + 811 * below.scale
        }
        UiBackdrop {
            id: burst
            opacity: 0 // not hidden, so that it is painted before the pack opens
            anchors.fill: parent
            color: UiPalette.night
            foot: UiPalette.berry.edge
            rays: .5
            glow: .5
            lightY: below.y + 1324 * below.scale
        }
    }
    Item {
        id: frame
        anchors.fill: parent

        UI_Base { outActionDescription_: "Popup goes" }
        BelowCounters {
            id: below
            height: 1984

            PackFigure {
                id: pack
                rays: burst
                wide: frame.width / below.scale
            }
            UiTitle {
                id: caption
                y: 20
                width: parent.width
                px: 52
                alignment: Qt.AlignHCenter
                color: UiPalette.lamp
            }
            UiTitle {
                id: name
                y: 84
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
                Item_OpenPackageCard {}
                Item_OpenPackageCard {}
                Item_OpenPackageCard {}
                Item_OpenPackageCard {}
            }
            Confetti {
                id: confetti
                x: 540
                y: 584
            }
            FootButton {
                id: open
                objectName: "open"
            }
            FootButton {
                id: collect
                objectName: "collect"
                visible: false
            }
        }
    }
    component FootButton: UiButton {
        x: 300
        y: 1724
        width: 480
        height: 150
        radius: 62
        px: 66
        pulse: true
    }
}
