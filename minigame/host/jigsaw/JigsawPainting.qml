import QtQuick
import Vantorel
import "."

JigsawPainting {
    bg: picture
    select: outline

    Picture {
        id: picture
        anchors.fill: parent
    }
    PuzzlePiece {
        id: outline
        z: 1
        kind: PuzzlePiece.Chosen
        visible: false
    }
}
