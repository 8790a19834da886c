import QtQuick
import Vantorel

// The table that the album lies on. It catches taps, and hides what is below, so that nothing there is drawn.
TouchItem {
    property alias look: look // lets a panel fade the table, which still catches taps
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
        Repeater { // the gaps between the table's boards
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
