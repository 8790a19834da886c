import QtQuick
import Vantorel
import "."

JigsawCloseUp {
    id: view
    painting: painting
    paper: paper
    spot: spot
    flash: flash
    brush: brush
    sparks: sparks
    width: 916
    height: 912

    Item {
        anchors.fill: parent
        clip: true

        Rectangle { // the mat
            anchors.fill: parent
            color: UiPalette.cardFoot
        }
        JigsawPainting { // as large as on the easel: both share what is painted
            id: painting
            width: 876
            height: 1102
            transformOrigin: Item.TopLeft
            Rectangle { // the picture's dark edge on the mat
                z: -1
                anchors.fill: parent
                anchors.margins: -7
                radius: 8
                color: UiPalette.bark
            }
        }
        BrushStrokes {
            id: paper
            wipes: true
        }
        PieceSpot {
            id: spot
            anchors.fill: parent
        }
        PuzzlePiece {
            id: flash
            kind: PuzzlePiece.Flash
            opacity: 0
        }
    }
    Burst {
        id: sparks
        anchors.centerIn: parent
        source: "2728"
        size: 84
        ring: 210
        speed: 320
        pull: 300
        life: .9
    }
    Item {
        id: brush
        Picture { // turned so that the brush's tip is at the upper left
            x: -44
            y: -44
            width: 300
            height: 300
            rotation: 96
            source: "1f58c-fe0f"
        }
    }
}
