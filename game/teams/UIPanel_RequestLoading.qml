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

    TouchItem { // no dark: most answers are there at once, and a panel below keeps its own
        id: beside
        anchors.fill: parent
    }
    HourglassCard { id: card }
}
