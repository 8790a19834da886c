import QtQuick
import Vantorel

// A line in the chat: somebody has joined the team, or left it.
Rectangle {
    property alias icon: sign.source
    property alias words: words
    anchors.horizontalCenter: parent.horizontalCenter
    width: Math.max(600, Math.min(1000, words.implicitWidth + 120))
    height: 70
    radius: 35
    color: UiPalette.lamp
    border {
        width: 3
        color: UiPalette.wood
    }

    Picture {
        id: sign
        x: 22
        y: 6
        width: 56
        height: 56
    }
    UiText {
        id: words
        x: 86
        width: parent.width - 110
        height: 64
        px: 36
        weight: Font.DemiBold
        lines: 1
        shrinks: true
        alignment: Qt.AlignLeft | Qt.AlignVCenter
    }
}
