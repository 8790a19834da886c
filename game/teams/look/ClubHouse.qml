import QtQuick
import Vantorel
import "."

// A team's house, seen from the lane. Items that are put into a ClubHouse stand in front of its door.
Item {
    id: house
    default property alias things: front.data
    property alias sign: sign // over the door; empty: the house has no sign
    property bool isOpen: true // false: the shutters are closed
    property bool isLit: true
    width: 1080
    height: 920

    ClubPart {
        x: 760
        width: 92
        height: 170
        piece: ClubPart.Chimney
    }
    UiShadow {
        x: 40
        y: 240
        width: 1000
        height: 640
        radius: 20
        offset: 18
        spread: 30
    }
    ClubWall {
        x: 36
        y: 220
        width: 1008
        height: 660
        boards: 11
    }
    ClubRoof {
        x: 6
        y: 32
        width: 1068
        height: 214
        slope: 130
        size: 68
    }
    Repeater {
        model: [86, 754]
        Item {
            x: modelData
            y: 430
            ClubPart {
                width: 240
                height: 230
                piece: house.isOpen ? ClubPart.Window : ClubPart.Shutters
                isLit: house.isLit
            }
            ClubPart {
                x: -30
                y: 270
                width: 300
                height: 150
                piece: ClubPart.FlowerBox
            }
        }
    }
    ClubPart {
        visible: sign.text
        x: 290
        y: 268
        width: 500
        height: 108
        piece: ClubPart.Sign
    }
    UiTitle {
        id: sign
        x: 310
        y: 280
        width: 460
        px: 62
        alignment: Qt.AlignHCenter
        color: UiPalette.lamp
        edge: UiPalette.bark
    }
    ClubPart {
        x: 425
        y: 500
        width: 230
        height: 384
        piece: ClubPart.Door
    }
    ClubPart {
        x: 492
        y: 384
        width: 96
        height: 104
        piece: ClubPart.Lamp
        isLit: house.isLit
    }
    ClubPart {
        x: 20
        y: 872
        width: 1040
        height: 48
        piece: ClubPart.Doorstep
    }
    Item {
        id: front
        anchors.fill: parent
    }
}
