import QtQuick
import Vantorel
import "."

UIPanel_LoadingAD {
    mainGroup: card
    maskGroup: mask
    loadingIcon: hourglass
    loadingText: text
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    UiMask {
        id: mask
        closes: false
    }
    UiFrame {
        id: card
        anchors.centerIn: parent
        width: 620
        height: 400
        Picture {
            id: hourglass
            anchors.horizontalCenter: parent.horizontalCenter
            y: 70
            width: 180
            height: 180
            source: "231b"
        }
        UiText {
            id: text
            x: 40
            y: 280
            width: parent.width - 80
            px: 42
            alignment: Text.AlignHCenter
        }
    }
}
