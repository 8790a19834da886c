import QtQuick
import Vantorel
import "."

CollectionsFrame {
    frameTitle: title
    picture: picture
    bar: bar
    itemParentTF: cells
    cat: cat
    width: 916

    ChainLeaf { anchors.fill: parent }
    Picture {
        id: picture
        x: 62
        y: -14
        width: 104
        height: 104
    }
    UiTitle {
        id: title
        x: 180
        y: 8
        width: 360
        height: 66
        px: 46
        alignment: Qt.AlignLeft | Qt.AlignVCenter
        shrinks: true
        edge: UiPalette.bark
    }
    UiBar {
        id: bar
        x: 560
        y: 18
        width: 284
        height: 46
    }
    Item {
        id: cells
        x: 18
        y: 112
        width: 880
        height: parent.height - 134
    }
    Item { // sits in the last row, if that has room
        id: cat
        visible: false
        x: 540
        y: parent.height - 302
        width: 290
        height: 290
        UiShadow {
            y: 236
            width: 290
            height: 56
        }
        Picture {
            anchors.fill: parent
            source: "1f408"
        }
    }
}
