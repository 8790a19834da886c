import QtQuick
import Vantorel

Item {
    property alias look: land.look
    property alias fair: land.fair

    MonthLand {
        id: land
        anchors.fill: parent
    }
    MonthFall {
        width: parent.width
        height: land.fair ? 470 : parent.height // what covers the ground covers them, too
        clip: land.fair
        look: land.look
    }
}
