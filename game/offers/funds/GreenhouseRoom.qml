import QtQuick
import Vantorel
import "."

// The room of both growth funds: the greenhouse with its sign, and at its foot the window box with the price. What a
// panel puts inside lies between sign and box.
Item {
    id: room
    default property alias inside: bench.data
    property alias title: title
    property alias offer: offer // what is sold; `levels` says for which levels
    property alias levels: levels
    property alias buy: buy
    property alias bought: bought // shown in place of the price; `yours` is its text
    property alias yours: yours
    property alias box: box // a TapShield: what the box sells may change under the finger
    readonly property real head: 150 + ScreenInsets.notch // the counters stay in sight, and prizes fly there
    readonly property real foot: box.y
    anchors.fill: parent

    UI_Base {
        enterActionDescription_: "Popup comes"
        outActionDescription_: "Popup goes"
    }
    Item {
        id: bench
        anchors.horizontalCenter: parent.horizontalCenter
        width: 1080
        height: parent.height
    }
    TapShield {
        id: box
        y: parent.height - height
        width: parent.width
        height: 216 + ScreenInsets.foot

        WindowBox { anchors.fill: parent }
        TouchItem { anchors.fill: parent }
        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 1080

            UiTitle {
                id: offer
                x: 40
                y: 40
                width: 480
                height: 72
                px: 56
                alignment: Qt.AlignLeft | Qt.AlignVCenter
                edge: UiPalette.bark
                shrinks: true
            }
            UiText {
                id: levels
                x: 40
                y: 116
                width: 480
                height: 60
                px: 42
                color: UiPalette.lamp
                shrinks: true
            }
            PayButton {
                id: buy
                objectName: "buy"
                x: 540
                y: 22
                width: 500
                height: 170
                radius: 70
                px: 82
                pulse: true
            }
            Item {
                id: bought
                x: 540
                y: 40
                width: 500
                height: 130

                UiDot {
                    x: 60
                    y: 20
                    height: 90
                    ramp: UiPalette.green
                    icon: "tick"
                }
                UiTitle {
                    id: yours
                    x: 170
                    width: 320
                    height: parent.height
                    px: 72
                    alignment: Qt.AlignLeft | Qt.AlignVCenter
                    edge: UiPalette.bark
                    shrinks: true
                }
            }
        }
    }
    UiRibbon {
        id: title
        x: bench.x + 170
        y: room.head
        width: 740
        height: 124
        px: 68
        ramp: UiPalette.green
    }
    UiButton {
        objectName: "close"
        x: bench.x + 948
        y: room.head + 6
        width: 112
        height: 112
        radius: 56
        ramp: UiPalette.coral
        icon: "cross"
    }
}
