import QtQuick
import Vantorel

// A line of the exercise sheet. It hides the lines that pass behind it.
Item {
    width: 1000

    Rectangle {
        x: 74
        width: 920
        height: parent.height
        color: UiPalette.cardTop
    }
    Rectangle {
        y: parent.height - 2
        width: 1000
        height: 3
        color: UiPalette.blue.light
        opacity: .6
    }
}
