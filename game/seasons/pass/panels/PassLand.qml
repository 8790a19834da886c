import QtQuick
import Vantorel
import "."

// What lies behind the panels of the month's pass: the month's land and the lamps over it. Two neighbours have come along.
TouchItem {
    id: land
    property alias look: sky.look
    anchors.fill: parent

    component Neighbour: Picture {
        y: land.height - ScreenInsets.foot - 284
        width: 220
        height: 220
        UiShadow { x: 24; y: 190; z: -1; width: 170; height: 40 }
    }

    MonthSky { id: sky; anchors.fill: parent }
    PassLights { y: ScreenInsets.notch + 116; width: parent.width }
    Neighbour { x: 6; source: "1f427" }
    Neighbour { x: parent.width - 226; source: "1f408" }
}
