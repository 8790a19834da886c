import QtQuick
import Vantorel
import "."

HomeButton {
    id: button
    face: face
    news: news
    width: 130
    height: 130
    radius: 44
    ramp: UiPalette.cream

    Picture {
        id: face
        x: 10
        y: 4
        width: 110
        height: 110
    }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 114
        width: Math.min(Math.max(116, words.width + 30), 172)
        height: 46
        radius: 23
        color: button.hasEnd ? UiPalette.ink : UiPalette.cream.light
        border {
            color: button.hasEnd ? UiPalette.honey.light : UiPalette.bark
            width: 3
        }
        Row {
            id: words
            anchors.centerIn: parent
            spacing: 4
            Picture {
                visible: button.hasEnd
                anchors.verticalCenter: parent.verticalCenter
                width: 30
                height: 30
                source: "23f0"
            }
            UiText {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, button.hasEnd ? 116 : 150)
                lines: 1
                shrinks: true
                px: 28
                weight: Font.Bold
                color: button.hasEnd ? UiPalette.cream.light : UiPalette.ink
                text: button.label
            }
        }
    }
    UiDot {
        id: news
        x: 100
        y: -12
        height: 48
    }
}
