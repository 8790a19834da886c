import QtQuick
import Vantorel
import "."

TailorWindow {
    id: window
    default property alias inside: stage.data // what is shown on the stage
    property bool isInside // seen from inside the shop
    width: 1000
    height: 570

    Item {
        id: room
        anchors.fill: parent
        anchors.margins: 18 // the room's corners are behind the frame
        clip: true

        TailorStage {
            anchors.fill: parent
            inside: window.isInside
        }
        Item {
            id: stage
            anchors.fill: parent
        }
        TailorCurtain {
            width: parent.width / 2 + 4
            height: parent.height
            transform: Scale { xScale: 1 - .86 * window.drawn }
        }
        TailorCurtain {
            x: parent.width - width
            width: parent.width / 2 + 4
            height: parent.height
            transform: Scale { origin.x: room.width / 2 + 4; xScale: 1 - .86 * window.drawn }
        }
        TailorCurtain {
            height: parent.height
            tied: true
        }
        TailorCurtain {
            x: parent.width - width
            height: parent.height
            tied: true
            transform: Scale { origin.x: 125; xScale: -1 }
        }
    }
    TailorFrame {
        anchors.fill: parent
        glass: !window.isInside
    }
}
