import QtQuick
import Vantorel
import "."

UIPanel_LoadingAD {
    mainGroup: card
    maskGroup: mask
    loadingIcon: card.hourglass
    loadingText: card.text
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    UiMask {
        id: mask
        closes: false
    }
    HourglassCard { id: card }
}
