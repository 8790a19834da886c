import QtQuick
import Vantorel

// The time that is left, on a dark plate.
Rectangle {
    property alias words: time
    width: 240
    height: 66
    radius: 33
    color: UiPalette.bark

    Picture {
        x: 8
        y: 2
        width: 62
        height: 62
        source: "23f0"
    }
    UiText {
        id: time
        x: 72
        width: parent.width - 84
        height: parent.height
        px: 38
        weight: Font.Bold
        lines: 1
        shrinks: true
        alignment: Qt.AlignCenter
        color: UiPalette.lamp
    }
}
