import QtQuick
import Vantorel

// A stall of the fair, the look of all cards on the events page: a scene with whoever keeps the stall, the prizes on
// the counter, and the way in.
Item {
    id: stall
    default property alias scene: scene.data // what is seen behind whoever keeps the stall
    // The StallItem whose look this is.
    property var of: ({ closed: "", look: { ramp: UiPalette.honey, picture: "", things: [] } })
    property bool isMine                     // an expedition: beams and rock in place of the awning
    readonly property var ramp: of.closed ? UiPalette.grey : of.look.ramp
    readonly property color light: of.closed ? UiPalette.clubShade : "white" // tints all that stands in the stall
    property alias awning: awning
    property alias title: title
    property alias host: host
    property alias speech: speech
    property alias clock: plate.clock
    property alias prizes: prizes
    property alias btn_desc: info
    property alias btn_enter: enter
    width: 1040
    height: 494

    FairWood {
        y: 16
        width: 1040
        height: 478
    }
    Item {
        id: scene
        x: 12
        y: 40
        width: 1016
        height: 306
    }
    Rectangle { // a closed stall is dark
        visible: stall.of.closed
        anchors.fill: scene
        color: UiPalette.night
        opacity: .5
    }
    Picture {
        visible: !stall.of.closed
        x: 690
        y: 66
        width: 300
        height: 300
        source: "glow"
    }
    Picture {
        x: 652
        y: 102
        width: 100
        height: 100
        rotation: -8
        tint: stall.light
        source: stall.of.look.things[0] ?? ""
    }
    Picture {
        x: 738
        y: 136
        width: 190
        height: 190
        tint: stall.light
        source: stall.of.look.picture
    }
    Picture {
        x: 908
        y: 226
        width: 106
        height: 106
        tint: stall.light
        source: stall.of.look.things[1] ?? ""
    }
    FairWood {
        piece: FairWood.Shade
        x: 12
        y: 96
        width: 1016
        height: 50
    }
    Picture {
        id: host
        x: 46
        y: 88
        width: 260
        height: 260
        tint: stall.light
    }
    SpeechBubble {
        visible: !stall.of.closed
        x: 316
        y: 140
        width: 386
        height: 148
        UiText {
            id: speech
            anchors {
                fill: parent
                leftMargin: 24
                rightMargin: 20
                topMargin: 8
                bottomMargin: 12
            }
            px: 34
            weight: Font.DemiBold
            alignment: Qt.AlignLeft | Qt.AlignVCenter
        }
    }
    FairWood {
        piece: stall.isMine ? FairWood.Ledge : FairWood.Counter
        y: 342
        width: 1040
        height: 152
    }
    Item {
        id: prizes
        visible: !stall.of.closed
        x: 26
        y: 358
        width: 672
        height: 116
    }
    UiButton {
        id: enter
        objectName: "enter"
        visible: !stall.of.closed
        x: 716
        y: 356
        width: 300
        height: 122
        radius: 48
        px: 58
    }
    Rectangle {
        visible: stall.of.closed
        x: 230
        y: 362
        width: 580
        height: 112
        radius: 56
        color: UiPalette.clubShade
        Picture {
            x: 24
            y: 8
            width: 96
            height: 96
            source: "1f512"
        }
        UiTitle {
            x: 128
            width: 420
            height: 108
            px: 50
            lines: 1
            alignment: Qt.AlignCenter
            text: stall.of.closed
        }
    }
    FairWood {
        visible: stall.isMine
        piece: FairWood.Beam
        x: -8
        y: 4
        width: 1056
        height: 92
    }
    UiAwning {
        id: awning
        visible: !stall.isMine
        x: -14
        y: -4
        width: 1068
        height: 112
        color: stall.ramp.base
        stripes: 14
    }
    FairWood {
        piece: FairWood.Sign
        ramp: stall.ramp
        x: 230
        y: -22
        width: 580
        height: 104
        UiTitle {
            id: title
            x: 16
            y: 6
            width: 548
            height: 84
            px: 58
            outline: 5
            edge: stall.ramp.edge
            alignment: Qt.AlignCenter
        }
    }
    ClockPlate {
        id: plate
        visible: !stall.isMine && !stall.of.closed
        x: 782
        y: 96
    }
    UiButton {
        id: info
        objectName: "info"
        x: 26
        y: 104
        width: 76
        height: 76
        radius: 38
        ramp: UiPalette.blue
        text: "i"
    }
}
