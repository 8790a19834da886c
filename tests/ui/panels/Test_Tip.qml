import QtQuick
import Vantorel
import "."

UIPanelBase {
    mainGroup: frame
    maskGroup: mask
    uiType: UIPanelBase.Tip
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        title: "Tip"
        UiButton {
            objectName: "front"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 500
            text: "I see"
        }
    }
}
