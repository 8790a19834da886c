import QtQuick
import Vantorel
import "."

// It stands there at once, and only its leaving is a motion.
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
