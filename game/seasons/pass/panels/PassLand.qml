import QtQuick
import Vantorel
import "."

// What lies behind the panels of the month's pass: the month's land and the lamps over it. Two animals have come along.
TouchItem {
    id: land
    property alias look: sky.look
    anchors.fill: parent

    component Pet: Picture {
        y: land.height - ScreenInsets.foot - 284
        width: 220
        height: 220
        UiShadow { x: 24; y: 190; z: -1; width: 170; height: 40 }
    }

    MonthSky { id: sky; anchors.fill: parent }
    PassLights { y: ScreenInsets.notch + 116; width: parent.width }
    Pet { x: 6; source: land.look.pets[0] || "" }
    Pet { x: parent.width - 226; source: land.look.pets[1] || "" }
}
