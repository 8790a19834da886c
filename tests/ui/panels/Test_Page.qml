import QtQuick
import Vantorel
import "."

UIPanelBase {
    mainGroup: frame
    maskGroup: mask
    uiType: UIPanelBase.BASE
    anchors.fill: parent

    UiMask { id: mask }
    UiPopupFrame {
        id: frame
        title: "Page"
        UiButton {
            objectName: "front"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 500
            text: "Stay"
        }
    }
}
