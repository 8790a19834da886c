import QtQuick
import Vantorel
import "."

// The town in its meadow (TownScene). Children, like the market stall, are placed on a canvas of 1080 x 2160 at the
// foot of the screen.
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
