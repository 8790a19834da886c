import QtQuick
import Vantorel
import "."

// The town with its market stall. What is put into it stands on the usual canvas, at the foot of the screen.
TownScene {
    default property alias things: square.data
    anchors.fill: parent

    Item {
        id: square
        x: (parent.width - width) / 2
        y: parent.height - height
        width: 1080
        height: 2160
    }
}
