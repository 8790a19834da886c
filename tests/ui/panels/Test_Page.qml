import QtQuick
import Vantorel
import "."

// A page that is there at once, and fades only when it closes.
UIPanelBase {
    mainGroup: page
    maskGroup: mask
    anchors.fill: parent

    UiMask { id: mask }
    UiCard {
        id: page
        anchors.centerIn: parent
        UI_Base { outActionDescription_: "Popup goes" }
        UiButton {
            objectName: "front"
            width: 500
            text: "Page"
        }
    }
}
