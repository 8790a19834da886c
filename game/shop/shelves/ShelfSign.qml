import QtQuick
import Vantorel

// With the clock at its other end, for whoever sets it.
ShelfSign {
    property alias clock: clock
    anchors.horizontalCenter: parent.horizontalCenter
    width: Math.min(parent.width, 1080) - 40

    ShelfClock {
        id: clock
        visible: text
        anchors {
            right: parent.right
            verticalCenter: parent.verticalCenter
        }
    }
}
