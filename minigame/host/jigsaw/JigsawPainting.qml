import QtQuick
import Vantorel
import "."

JigsawPainting {
    BG: picture

    Picture {
        id: picture
        anchors.fill: parent
    }
}
