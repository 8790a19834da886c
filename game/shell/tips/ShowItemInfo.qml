import QtQuick
import Vantorel
import "."

// The info button lies over the whole cell: the dot alone would be a small target.
ShowItemInfo {
    icon_Lightning: bolt
    anchors.fill: parent

    UiDot {
        anchors {
            right: parent.right
            top: parent.top
            margins: -12
        }
        height: 52
        ramp: UiPalette.blue
        text: "i"
    }
    UiDot {
        id: bolt
        anchors { // the foot of a cell is for its count or level
            left: parent.left
            verticalCenter: parent.verticalCenter
        }
        height: 48
        ramp: UiPalette.berry
        icon: "26a1"
    }
}
