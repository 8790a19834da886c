import QtQuick
import Vantorel
import "."

UIPanel_PhoneWaiting {
    hourglass: hourglass
    anchors.fill: parent

    UiBackdrop {
        anchors.fill: parent
        veil: true
        opacity: .6
    }
    Picture {
        id: hourglass
        anchors.centerIn: parent
        width: 200
        height: 200
        source: "231b"
    }
}
