import QtQuick
import Vantorel
import "."

Item_OpenPackageCard {
    id: card
    back: back
    face: face
    rays: rays
    visible: false
    width: 380
    height: width * 1.36

    Picture {
        id: rays
        visible: false
        anchors.centerIn: parent
        width: 820
        height: 820
        source: "rays"
        tint: UiPalette.honey.light
    }
    Item {
        anchors.fill: parent
        transform: Rotation {
            origin {
                x: card.width / 2
                y: card.height / 2
            }
            axis {
                x: 0
                y: 1
                z: 0
            }
            angle: card.angle
        }
        CardFace {
            id: back
            visible: !card.isOpen
            anchors.fill: parent
        }
        CardFace {
            id: face
            opacity: card.isOpen ? 1 : 0 // not hidden, so that the face is painted before it is seen
            anchors.fill: parent
            CardNewTag {}
        }
    }
}
