import QtQuick
import Vantorel
import "."

TeaDish {
    property alias ramp: plate.ramp
    property alias button: buy
    property alias things: things
    prizes: prizes
    buy: buy
    height: 320

    TeaPlate {
        id: plate
        y: 130
        width: parent.width
    }
    Row {
        id: things
        anchors.horizontalCenter: parent.horizontalCenter
        y: 6
        spacing: 22
        transformOrigin: Item.Bottom
        PrizeRow {
            id: prizes
            cell: 190
        }
    }
    PayButton {
        id: buy
        objectName: "buy"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 206
        width: 288
        height: 110
        radius: 44
        px: 56
    }
}
