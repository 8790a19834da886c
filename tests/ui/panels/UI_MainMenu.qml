import QtQuick
import Vantorel
import "."

UIPanelBase {
    mainGroup: page
    needCycle: true
    anchors.fill: parent

    UiBackdrop {
        id: page
        anchors.fill: parent
        UiButton {
            objectName: "front"
            anchors.centerIn: parent
            width: 500
            text: "Menu"
        }
    }
}
