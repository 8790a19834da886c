import QtQuick
import Vantorel

// Somebody on the stage of the tailor's window.
Picture {
    anchors {
        horizontalCenter: parent.horizontalCenter
        bottom: parent.bottom
        bottomMargin: 84
    }
    width: Math.min(580, parent.height - 184) // below the ribbon
    height: width
}
