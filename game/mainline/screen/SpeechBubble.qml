import QtQuick
import Vantorel

// What somebody beside it says or thinks of.
Item {
    id: bubble
    property bool isLeft // of whoever speaks
    property bool isUnder // him, else at his side

    Rectangle {
        x: bubble.isUnder ? 84 : bubble.isLeft ? parent.width - 13 : -11
        y: bubble.isUnder ? -11 : parent.height - 40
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
        x: bubble.isUnder ? 86 : bubble.isLeft ? parent.width - 15 : 3
        y: bubble.isUnder ? 3 : parent.height - 38
        width: bubble.isUnder ? 20 : 12
        height: bubble.isUnder ? 12 : 20
        radius: 1 // drawn in software, a popup that goes has a black ground where one corner is sharp
        color: UiPalette.cardTop
    }
}
