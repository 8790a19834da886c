import QtQuick
import Vantorel
import "."

TaskSpeech {
    id: speech
    t_Speech: words
    visible: false
    transformOrigin: isLeft ? Item.BottomRight : Item.BottomLeft
    width: words.width + 48
    height: Math.max(76, words.height + 28)

    SpeechBubble {
        anchors.fill: parent
        isLeft: speech.isLeft
    }
    UiText {
        id: words
        anchors.centerIn: parent
        width: Math.min(speech.room, implicitWidth)
        alignment: Qt.AlignCenter
        px: 30
    }
}
