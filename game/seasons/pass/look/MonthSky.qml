import QtQuick
import Vantorel

Item {
    property alias look: land.look
    property alias fair: land.fair
    property alias above: land.above

    MonthLand {
        id: land
        anchors.fill: parent
    }
    MonthFall {
        width: parent.width
        height: land.fair ? land.above + 470 : parent.height - 560
        look: land.look
    }
}
