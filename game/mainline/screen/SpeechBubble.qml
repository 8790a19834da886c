import QtQuick
import Vantorel

// What somebody beside it says or thinks of.
Item {
    id: bubble
    property bool isLeft // of whoever speaks

    Rectangle {
        x: bubble.isLeft ? parent.width - 13 : -11
        y: parent.height - 40
        width: 24
        height: 24
        rotation: 45
        radius: 4
        color: UiPalette.cardTop
        border.color: UiPalette.line
        border.width: 3
    }
    Rectangle {
        anchors.fill: parent
        radius: 26
        color: UiPalette.cardTop
        border.color: UiPalette.line
        border.width: 3
    }
    Rectangle {
        x: bubble.isLeft ? parent.width - 15 : 3
        y: parent.height - 38
        width: 12
        height: 20
        radius: 1 // drawn in software, a popup that goes has a black ground where one corner is sharp
        color: UiPalette.cardTop
    }
}
