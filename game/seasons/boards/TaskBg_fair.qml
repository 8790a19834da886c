import QtQuick
import Vantorel
import "."

// Behind the host of a fair's board, down to its table.
Item {
    property int board

    FairPlace {
        id: place
        width: parent.width
        height: parent.height - 20
        board: parent.board
    }
    UiAwning {
        visible: place.isStall
        width: parent.width
        height: 176 + ScreenInsets.notch
        color: place.ramp.base
    }
}
