import QtQuick
import Vantorel
import "."

// The time that is left, on a dark plate. `clock` is told until when.
Rectangle {
    property alias clock: clock
    width: 240
    height: 66
    radius: height / 2
    color: UiPalette.bark

    Picture {
        x: 10
        y: 4
        width: parent.height - 8
        height: width
        source: "23f0"
    }
    UiText {
        x: parent.height + 4
        width: parent.width - x - 10
        height: parent.height
        px: 38
        lines: 1
        shrinks: true
        weight: Font.Bold
        alignment: Qt.AlignLeft | Qt.AlignVCenter
        color: UiPalette.lamp
        text: clock.text
        ClockItem { id: clock }
    }
}
