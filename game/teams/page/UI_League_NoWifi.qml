import QtQuick
import Vantorel
import "."

GoNoWifi {
    textNoWifi: title
    textNoWifiTip: tip
    btnAgain: again
    anchors.fill: parent

    ClubLane {
        anchors.fill: parent
        horizon: 1180 + ScreenInsets.notch
        path: 640
    }
    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        y: ScreenInsets.notch
        width: 1080

        ClubHouse {
            y: 320
            isLit: false
            Picture {
                x: 650
                y: 628
                width: 250
                height: 250
                source: "Figures[Alex_0]"
            }
        }
    }
    Rectangle { // dusk, since the lamp is out
        anchors.fill: parent
        color: UiPalette.storm
        opacity: .4
    }
    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        y: ScreenInsets.notch
        width: 1080

        UiCard {
            x: 110
            y: 1330
            width: 860
            height: 300
            radius: 44
        }
        UiText {
            id: title
            x: 150
            y: 1362
            width: 780
            height: 76
            px: 56
            weight: Font.Bold
            lines: 1
            shrinks: true
            alignment: Qt.AlignCenter
        }
        UiText {
            id: tip
            x: 150
            y: 1446
            width: 780
            height: 150
            px: 42
            alignment: Qt.AlignCenter
        }
        UiButton {
            id: again
            objectName: "again"
            x: 190
            y: 1700
            width: 700
            height: 176
            radius: 68
            px: 76
            ramp: UiPalette.honey
            pulse: true
        }
    }
}
