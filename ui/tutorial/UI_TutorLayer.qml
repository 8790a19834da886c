import QtQuick
import Vantorel
import "."

UI_TutorLayer {
    id: root
    night: night
    maskLayer: sheet
    rings: rings
    hand: hand
    dialog: dialog
    anchors.fill: parent
    visible: false

    Item {
        id: night
        anchors.fill: parent
        Dimmer {
            id: sheet
            objectName: "dark"
            anchors.fill: parent
            color: Qt.rgba(UiPalette.night.r, UiPalette.night.g, UiPalette.night.b, .72)
        }
        Item {
            id: rings
            Repeater {
                model: root.ringCount
                Rectangle {
                    color: "transparent"
                    border {
                        width: 7
                        color: UiPalette.sunTop
                    }
                }
            }
        }
    }
    UI_TutorDialog { id: dialog }
    Picture {
        id: hand
        width: 170
        height: 170
        transformOrigin: Item.Top
        source: "1f446"
    }
}
