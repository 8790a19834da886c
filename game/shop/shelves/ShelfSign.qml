import QtQuick
import Vantorel

// With the clock at its other end, for whoever sets it.
ShelfSign {
    property alias clock: clock
    width: parent.width

    ShelfClock {
        id: clock
        visible: text
        anchors {
            right: parent.right
            verticalCenter: parent.verticalCenter
        }
    }
}
