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
    anchors.fill: parent

    TouchItem {
        id: night
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            color: UiPalette.night
        }
    }
    Item {
        id: frame
        anchors.centerIn: parent
        width: 1080
        height: 2160

        PackFigure {
            id: pack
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
            quick: true // all cards have been seen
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
