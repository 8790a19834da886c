import QtQuick
import Vantorel
import "."

UIPanel_RequestLoading {
    mainGroup: card
    beside: beside
    loadingIcon: card.hourglass
    loadingText: card.text
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    TouchItem { // no dark mask: most answers come at once, and it would only flash
        id: beside
        anchors.fill: parent
    }
    HourglassCard { id: card }
}
