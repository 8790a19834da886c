import QtQuick
import Vantorel
import "."

UI_Energy_League {
    face: face
    txtSent: who
    btnAddAD: take
    width: 320
    height: 468

    UiCard {
        anchors.fill: parent
        ramp: UiPalette.green
        radius: 40
    }
    Portrait {
        id: face
        anchors.horizontalCenter: parent.horizontalCenter
        y: 24
        width: 150
        height: 150
        kind: Portrait.Round
        ramp: UiPalette.honey
    }
    UiText {
        id: who
        x: 22
        y: 184
        width: parent.width - 44
        height: 112
        px: 34
        weight: Font.DemiBold
        alignment: Qt.AlignCenter
    }
    UiButton {
        id: take
        objectName: "take"
        x: 18
        y: 306
        width: parent.width - 36
        height: 140
        px: 50
        icon: "26a1"
        quick: true
    }
}
