import QtQuick
import Vantorel
import "."

Item_ChooseCard {
    id: cell
    face: face
    lackOne: last
    width: 292
    height: 392

    CardFace {
        id: face
        anchors.fill: parent
        CardNumber {}
        CardNewTag {}
    }
    UiTag {
        id: last
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * .12 // below "New"
        scale: parent.width / 292
        ramp: UiPalette.green
    }
}
