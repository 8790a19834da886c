import QtQuick
import Vantorel
import "."

Page_League {
    trans_Content: views
    door: door
    doorLeaf: leaf
    clip: true // a door comes close, and he may turn to the next page meanwhile

    Rectangle { // between two views
        anchors.fill: parent
        color: UiPalette.stoneTop
    }
    Item {
        id: views
        anchors.fill: parent
    }
    ClubPart { // of the house that he goes into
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
