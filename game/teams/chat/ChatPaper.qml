import QtQuick
import Vantorel
import "."

// A message that asks for something or gives it: what it is about stands on the left, a button on the right.
Item {
    id: message
    property bool own
    property real indent: 186  // where the words begin
    property real end: 610     // where the words end
    property real headEnd: end // where the first line ends, with the sender's name
    property alias ramp: paper.ramp
    property alias light: paper.light
    property alias icon: paper.icon
    property alias face: face
    property alias who: said.who
    property alias age: said.age
    property alias words: words
    property alias bar: bar
    default property alias content: paper.data
    width: 1080
    height: 212

    Portrait {
        id: face
        x: message.own ? 948 : 24
        y: 6
        width: 108
        height: 108
    }
    ChatBubble {
        id: paper
        own: message.own
        x: message.own ? 24 : 156
        width: 900
        height: message.height

        ChatSaid {
            id: said
            room: message.headEnd - message.indent
            x: message.indent
            y: 20
        }
        UiText {
            id: words
            x: message.indent
            y: 70
            width: message.end - x
            height: (bar.visible ? bar.y - 6 : message.height - 24) - y
            px: 38
            alignment: Qt.AlignLeft | Qt.AlignVCenter
        }
        UiBar {
            id: bar
            x: message.indent
            y: message.height - 80
            width: message.end - x - 32
            ramp: message.ramp
        }
    }
}
