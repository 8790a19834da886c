import QtQuick
import Vantorel

// Andrew's oven, at the foot of the screen: his belt begins in it.
Item {
    UiShadow {
        anchors.fill: parent
        radius: 40
        offset: 8
        strength: .8
    }
    Rectangle {
        anchors.fill: parent
        radius: 40
        color: UiPalette.coral.edge
    }
    Rectangle {
        anchors {
            fill: parent
            margins: 4
        }
        radius: 37
        gradient: Gradient {
            GradientStop { position: 0; color: UiPalette.coral.light }
            GradientStop { position: .3; color: UiPalette.coral.base }
            GradientStop { position: 1; color: UiPalette.coral.lip }
        }
    }
    Rectangle {
        x: 34
        y: 26
        width: 148
        height: 74
        radius: 26
        color: UiPalette.coral.edge
    }
    Rectangle {
        x: 40
        y: 34
        width: 136
        height: 66
        radius: 22
        gradient: Gradient {
            GradientStop { position: 0; color: UiPalette.honey.base }
            GradientStop { position: 1; color: UiPalette.honey.light }
        }
    }
    Picture {
        x: 56
        y: 10
        width: 100
        height: 100
        source: "1f525"
    }
    Rectangle {
        x: 30
        y: 124
        width: 156
        height: 16
        radius: 8
        color: UiPalette.lamp
    }
    Repeater {
        model: 3
        Rectangle {
            x: 42 + index * 50
            y: 290
            width: 34
            height: 34
            radius: 17
            color: UiPalette.lamp
            border {
                width: 5
                color: UiPalette.coral.edge
            }
        }
    }
}
