import QtQuick
import Vantorel
import "."

// The dark behind a panel. It keeps touches from what lies below.
TouchItem {
    property alias closes: mask.visible // a tap on it closes the panel
    property alias rays: dark.rays
    property alias glow: dark.glow
    property alias lightY: dark.lightY
    anchors.fill: parent

    UiBackdrop {
        id: dark
        anchors.fill: parent
        veil: true
    }
    TouchItem {
        id: mask
        objectName: "Mask"
        anchors.fill: parent
    }
}
