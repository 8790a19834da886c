import QtQuick
import Vantorel
import "."

Item {
    property int board

    FairTable { // its edge lies higher than that of the main board's table
        y: -10
        width: parent.width
        height: parent.height + 10
        board: parent.board
    }
}
