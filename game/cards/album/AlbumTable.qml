import QtQuick
import Vantorel

// The table on which the album lies. It keeps touches from what is below, and nothing there is drawn any more.
TouchItem {
    property alias look: look // to fade it alone
    anchors.fill: parent

    Item {
        id: look
        anchors.fill: parent

        Rectangle {
            anchors.fill: parent
            color: UiPalette.bark
        }
        UiBackdrop {
            anchors.fill: parent
            color: UiPalette.woodLight
            foot: UiPalette.bark
            pattern: 0
        }
        Repeater { // its boards
            model: Math.ceil(look.height / 250)
            Rectangle {
                y: 60 + index * 250
                width: look.width
                height: 5
                color: UiPalette.bark
                opacity: .3
            }
        }
    }
}
