import QtQuick
import Vantorel

// A place in its parent that the notch leaves free. No screen uses it yet.
Item {
    anchors {
        fill: parent
        topMargin: ScreenInsets.notch
    }
}
