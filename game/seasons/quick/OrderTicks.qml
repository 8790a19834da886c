import QtQuick
import Vantorel

// A dot for each order: ticked once it is served, golden while it is its turn.
Row {
    id: ticks
    property int orders
    property int served
    spacing: 14
    Repeater {
        model: ticks.orders
        Rectangle {
            width: 42
            height: 42
            radius: 21
            color: index < ticks.served ? UiPalette.green.lip : index === ticks.served ? UiPalette.honey.edge : UiPalette.line
            Rectangle {
                anchors {
                    fill: parent
                    margins: 4
                }
                radius: 17
                color: index < ticks.served ? UiPalette.green.base : index === ticks.served ? UiPalette.sunFoot : UiPalette.paper
            }
            UiSign {
                visible: index < ticks.served
                x: 9
                y: 9
                width: 24
                height: 24
            }
        }
    }
}
