import QtQuick
import Vantorel
import "."

PassGrandPrize {
    id: grand
    t_title: title
    prizes: prizes
    btn_claim: claim
    tick: tick
    go_GrandPizeLock: lock
    go_GrandPizeLVMask: goal
    readonly property bool hasFoot: claim.visible || goal.visible // the prizes stand higher then
    width: 960
    height: 400

    UiCard {
        anchors.fill: parent
        ramp: UiPalette.honey
        radius: 60
        bright: true
    }
    Picture {
        x: 30
        y: 8
        width: 100
        height: 100
        source: "1f3c6"
    }
    Picture {
        x: parent.width - 130
        y: 8
        width: 100
        height: 100
        source: "1f3c6"
    }
    UiTitle {
        id: title
        x: 140
        y: 8
        width: parent.width - 2 * x
        height: 80
        px: 62
        outline: 5
        edge: UiPalette.honey.edge
        alignment: Qt.AlignCenter
        shrinks: true
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: grand.hasFoot ? 100 : 136
        spacing: 70
        PrizeRow {
            id: prizes
            cell: 210
        }
    }
    Repeater {
        model: 2
        UiSign {
            x: 310 + 280 * index
            y: grand.hasFoot ? 175 : 211
            width: 60
            height: 60
            sign: "plus"
            outline: 4
            edge: UiPalette.honey.edge
        }
    }
    UiButton {
        id: claim
        objectName: "claim"
        enabled: false // the whole card takes the tap
        anchors.horizontalCenter: parent.horizontalCenter
        y: 304
        width: 420
        height: 116
        px: 58
        radius: 50
    }
    UiTag {
        id: goal
        anchors.horizontalCenter: parent.horizontalCenter
        y: 318
        height: 62
        turn: 0
        ramp: UiPalette.grey
    }
    UiDot {
        id: tick
        x: parent.width - 104
        y: 296
        height: 90
        ramp: UiPalette.green
        icon: "tick"
    }
    Picture {
        id: lock
        x: parent.width - 116
        y: 290
        width: 110
        height: 110
        source: "1f512"
    }
}
