import QtQuick
import Vantorel
import "."

// The info button lies over the whole cell: the dot alone would be a small target.
ShowItemInfo {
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
}
