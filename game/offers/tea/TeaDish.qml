import QtQuick
import Vantorel
import "."

TeaDish {
    property alias ramp: plate.ramp
    plate: plate
    prizes: prizes
    height: 112

    TeaPlate {
        id: plate
        width: parent.width
    }
    Row {
        anchors {
            horizontalCenter: parent.horizontalCenter
            bottom: parent.bottom
            bottomMargin: 44
        }
        PrizeRow {
            id: prizes
            cell: 172
        }
    }
}
