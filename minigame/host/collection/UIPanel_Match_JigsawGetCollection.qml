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
    t_again: words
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
        UiTitle {
            id: name
            y: 1280
            width: parent.width
            px: 82
            outline: 6
            alignment: Qt.AlignHCenter
        }
        UiTitle {
            id: date
            y: 1400
            width: parent.width
            px: 46
            color: UiPalette.sunTop
            alignment: Qt.AlignHCenter
        }
        Item {
            id: again
            y: 1390
            width: parent.width
            height: 190
            UiTitle {
                id: words
                x: 60
                width: 960
                px: 46
                color: UiPalette.sunTop
                alignment: Qt.AlignHCenter
            }
            Picture {
                x: 400
                y: 74
                width: 116
                height: 116
                source: "26a1"
            }
            UiTitle {
                id: energy
                x: 524
                y: 74
                height: 116
                px: 82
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
