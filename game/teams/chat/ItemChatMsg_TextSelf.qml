import QtQuick
import Vantorel
import "."

ItemChatMsg_Text {
    bubble: paper
    img_Avatar: face
    txtCountDown: age
    txtTip: words
    width: 1080
    transformOrigin: Item.TopRight

    Portrait {
        id: face
        x: 948
        width: 108
        height: 108
    }
    UiText {
        id: age
        x: 24
        y: paper.y
        width: paper.x - x - 16
        height: paper.height
        px: 30
        weight: Font.DemiBold
        alignment: Qt.AlignRight | Qt.AlignVCenter
        color: UiPalette.ink2
    }
    ChatBubble {
        id: paper
        own: true
        ramp: UiPalette.green
        x: 928 - width
        y: 12
        height: words.implicitHeight + 38
        ChatWords {
            id: words
            y: 16
        }
    }
}
