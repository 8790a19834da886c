import QtQuick
import Vantorel
import "."

// Tells that something takes its time: an hourglass, and a text that says what.
UiFrame {
    property alias hourglass: hourglass
    property alias text: text
    anchors.centerIn: parent
    width: 620
    height: 400

    Picture {
        id: hourglass
        anchors.horizontalCenter: parent.horizontalCenter
        y: 70
        width: 180
        height: 180
        source: "231b"
    }
    UiText {
        id: text
        x: 40
        y: 280
        width: parent.width - 80
        px: 42
        alignment: Text.AlignHCenter
    }
}
