import QtQuick
import Vantorel

// A ShelfSign with a clock at its other end, which only shows once it is set.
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
