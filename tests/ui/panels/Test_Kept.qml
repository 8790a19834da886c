import QtQuick
import Vantorel
import "."

UIPanelBase {
    mainGroup: frame
    maskGroup: mask
    uiType: UIPanelBase.Popup
    needCycle: true
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        title: "Kept"
        UiButton {
            objectName: "front"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 500
            text: "Again"
        }
    }
}
