import QtQuick
import Vantorel
import "."

UI_Match_JigsawGroup {
    frame: frame
    painting: painting
    jigsawItem: pieces
    firstItem: first
    obj_Lock: lock
    width: 940
    height: 1170

    UiGoldFrame {
        id: frame
        width: 940
        height: 1166
        band: 32
        anchors.horizontalCenter: parent.horizontalCenter
    }
    JigsawPainting {
        id: painting
        x: frame.x + frame.band
        y: frame.band
        width: 876
        height: 1102
    }
    TouchItem {
        id: pieces
        anchors.fill: painting
    }
    TouchItem { // the nine pieces at the upper left
        id: first
        objectName: "pieces"
        x: painting.x
        y: painting.y
        width: painting.width * 3 / 5
        height: painting.height * 3 / 5
    }
    TouchItem {
        id: lock
        objectName: "lock"
        anchors.fill: painting

        Rectangle {
            anchors.fill: parent
            color: UiPalette.night
            opacity: .62
        }
        Picture {
            anchors.centerIn: parent
            width: 300
            height: 300
            source: "1f512"
        }
    }
}
