import QtQuick
import Vantorel
import "."

UIPanel_RequestLoading {
    mainGroup: card
    maskGroup: mask
    loadingIcon: card.hourglass
    loadingText: card.text
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    TouchItem { // no dark: most answers are there at once
        id: mask
        anchors.fill: parent
        TouchItem {
            objectName: "Mask"
            anchors.fill: parent
        }
    }
    HourglassCard { id: card }
}
