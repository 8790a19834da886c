import QtQuick
import Vantorel
import "."

GrowthLeaf {
    property alias golden: face.golden
    property alias isTree: face.isTree
    face: face
    prizes: prizes
    tick: tick
    lock: lock
    width: 452
    height: 238
    transformOrigin: golden ? Item.Left : Item.Right

    VineLeaf { id: face }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.horizontalCenterOffset: face.golden ? 8 : -8
        y: 16
        spacing: -10
        PrizeRow { id: prizes; cell: 132 }
    }
    UiDot {
        id: tick
        x: 248
        y: 104
        height: 70
        ramp: UiPalette.green
        icon: "tick"
    }
    Picture {
        id: lock
        x: 362
        y: 122
        width: 88
        height: 88
        source: "1f512"
    }
}
