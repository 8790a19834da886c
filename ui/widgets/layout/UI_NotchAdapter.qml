import QtQuick
import Vantorel

// Its parent without what the notch takes from it.
Item {
    anchors {
        fill: parent
        topMargin: ScreenInsets.notch
    }
}
