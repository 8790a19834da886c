import QtQuick
import Vantorel
import "."

UIPanel_Match_JigsawGetCollection {
    mainGroup: page
    maskGroup: veil
    t_Title: title
    img_Collection: picture
    t_Name: name
    t_GetDate: date
    t_iscollected: again
    t_energy: energy
    btn_Close: hang
    anchors.fill: parent

    TouchItem { anchors.fill: parent }
    UiBackdrop {
        id: veil
        anchors.fill: parent
        veil: true
        rays: .75
        glow: .9
        lightY: page.y + 760
    }
    BelowCounters {
        id: page

        UI_Base { outActionDescription_: "Popup goes" }
        UiRibbon {
            id: title
            x: 90
            y: 60
            width: 900
            height: 144
            px: 72
            ramp: UiPalette.honey
        }
        UiGoldFrame {
            id: picture
            x: 150
            y: 270
            width: 780
            height: 966
            band: 36
        }
        UiRibbon {
            id: name
            x: 110
            y: 1254
            width: 860
            height: 130
            ramp: UiPalette.teal
        }
        UiCard {
            x: 360
            y: 1420
            width: 360
            height: 96
            UiText {
                id: date
                anchors.fill: parent
                px: 46
                weight: Font.Bold
                lines: 1
                alignment: Qt.AlignCenter
            }
        }
        UiCard {
            x: 90
            y: 1400
            width: 900
            height: 216
            UiText {
                id: again
                x: 40
                y: 14
                width: 820
                height: 82
                px: 42
                weight: Font.DemiBold
                alignment: Qt.AlignCenter
            }
            Picture {
                x: 310
                y: 92
                width: 108
                height: 108
                source: "26a1"
            }
            UiTitle {
                id: energy
                x: 430
                y: 92
                height: 108
                px: 76
                outline: 6
                alignment: Qt.AlignLeft | Qt.AlignVCenter
            }
        }
        UiButton {
            id: hang
            objectName: "close"
            x: 250
            y: 1640
            width: 580
            height: 168
            radius: 70
            px: 72
            ramp: UiPalette.honey
            pulse: true
        }
    }
}
