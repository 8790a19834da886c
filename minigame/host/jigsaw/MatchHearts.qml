import QtQuick
import Vantorel
import "."

MatchHearts {
    id: root
    plate: plate
    time: time
    width: 688
    height: 98

    Rectangle {
        anchors.fill: parent
        radius: 49
        color: UiPalette.shelf
    }
    Rectangle {
        anchors {
            fill: parent
            margins: 3
            topMargin: 6
        }
        radius: 46
        color: UiPalette.grooveFoot
    }
    Row {
        anchors.centerIn: parent
        spacing: 14

        Row {
            anchors.verticalCenter: parent.verticalCenter
            spacing: 4
            Repeater {
                model: root.endless ? 1 : root.places
                Picture {
                    width: root.places > 5 && !root.endless ? 60 : 84
                    height: width
                    source: "2764-fe0f"
                    grey: !root.endless && index >= root.lives
                    opacity: grey ? .4 : 1
                }
            }
            UiText {
                visible: root.endless
                height: 84
                px: 84
                weight: Font.Bold
                alignment: Qt.AlignVCenter
                text: "∞"
            }
        }
        Rectangle {
            id: plate
            anchors.verticalCenter: parent.verticalCenter
            width: root.endless ? 290 : 192 // endless lives can last for hours, which take longer words
            height: 72
            radius: 36
            color: UiPalette.bark
            Picture {
                x: 8
                y: 6
                width: 58
                height: 58
                source: root.lives > root.places && !root.endless ? "2764-fe0f" : "23f0"
            }
            UiText {
                id: time
                x: 68
                width: parent.width - 80
                height: 70
                px: 42
                lines: 1
                shrinks: true
                weight: Font.Bold
                alignment: Qt.AlignCenter
                color: UiPalette.lamp
            }
        }
    }
}
