import QtQuick
import Vantorel
import "."

UIPanel_ActiveDoubleEnergyTip {
    mainGroup: plate
    txt: text
    go_on: bolts
    go_off: bolt
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    Item {
        id: plate
        anchors.horizontalCenter: parent.horizontalCenter
        y: ScreenInsets.notch + 300
        width: 640
        height: 260

        UiCard {
            anchors.fill: parent
            radius: 60
        }
        EnergyLever {
            enabled: false // touches go through to the board
            x: 36
            y: 16
            scale: .4
            transformOrigin: Item.TopLeft
        }
        UiTitle {
            id: text
            x: 200
            width: 220
            height: parent.height
            px: 96
            outline: 7
            alignment: Qt.AlignCenter
        }
        Row {
            id: bolts
            x: 420
            y: 50
            spacing: -84
            Picture { width: 150; height: 150; source: "26a1" }
            Picture { width: 150; height: 150; source: "26a1" }
        }
        Picture {
            id: bolt
            x: 440
            y: 50
            width: 150
            height: 150
            source: "26a1"
        }
    }
}
