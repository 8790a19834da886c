import QtQuick
import Vantorel

// The golden frame around the leaves that are sold together.
Item {
    Rectangle {
        y: 2
        width: parent.width
        height: parent.height
        radius: 50
        color: UiPalette.honey.edge
    }
    Rectangle {
        x: 5
        y: 6
        width: parent.width - 10
        height: parent.height - 8
        radius: 46
        color: UiPalette.honey.light
    }
    Rectangle {
        x: 16
        y: 17
        width: parent.width - 32
        height: parent.height - 30
        radius: 38
        color: UiPalette.honey.lip
    }
    Rectangle {
        x: 20
        y: 21
        width: parent.width - 40
        height: parent.height - 38
        radius: 35
        color: UiPalette.milk
    }
}
