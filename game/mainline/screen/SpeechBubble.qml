import QtQuick
import Vantorel

// A bubble with what a figure says or thinks. Its tip points to the figure.
Item {
    id: bubble
    property bool isLeft // the bubble is to the left of the figure
    property bool isUnder // the bubble is below the figure, not beside it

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
        radius: 1 // not 0: in software, one sharp corner gives a closing popup a black ground
        color: UiPalette.cardTop
    }
}
