import QtQuick
import Vantorel
import "."

// Behind the host of a fair's board, down to its table.
Item {
    id: bg
    property int board
    property bool isAlone // nobody is left who asks for something

    FairPlace {
        id: place
        width: parent.width
        height: parent.height - 20
        board: bg.board
    }
    FairPlace {
        anchors.fill: place
        board: bg.board
        isAlone: true
        visible: opacity > 0
        opacity: bg.isAlone ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: 500 } }
    }
    UiAwning {
        visible: place.isStall
        width: parent.width
        height: 176 + ScreenInsets.notch
        color: place.ramp.base
    }
}
