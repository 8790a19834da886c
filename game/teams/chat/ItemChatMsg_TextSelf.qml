import QtQuick
import Vantorel
import "."

ItemChatMsg_Text {
    bubble: paper
    img_Avatar: face
    txtName: said.who
    txtCountDown: said.age
    txtTip: words
    width: 1080
    transformOrigin: Item.TopRight

    Portrait {
        id: face
        x: 948
        y: 4
        width: 108
        height: 108
    }
    ChatBubble {
        id: paper
        own: true
        ramp: UiPalette.green
        x: 928 - width
        height: words.implicitHeight + 82
        ChatSaid {
            id: said
            x: 28
            y: 14
        }
        ChatWords {
            id: words
            y: 62
        }
    }
}
