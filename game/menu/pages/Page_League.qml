import QtQuick
import Vantorel
import "."

Page_League {
    trans_Content: views
    door: door
    doorLeaf: leaf
    clip: true // a door that comes close must not cover the next page

    Rectangle { // seen while one view follows another
        anchors.fill: parent
        color: UiPalette.stoneTop
    }
    Item {
        id: views
        anchors.fill: parent
    }
    ClubPart { // the door of the house that the player enters
        id: door
        visible: false
        width: 146
        height: 208
        piece: ClubPart.Doorway
        ClubPart {
            anchors.fill: parent
            piece: ClubPart.Door
            transform: Scale { id: leaf }
        }
    }
}
